namespace InGame;

public class RcrWeaponMainModuleInfo : IActorModuleInfo
{
    public RcrWeaponMainModuleInfo(string id, Dictionary<RcrWeaponModuleType, RcrWeaponModule>? subModuleMap, int level)
    {
        (Id, Level, SubModuleMap) = (id, level, subModuleMap ?? []);
        WeaponTableData = Table.RcrWeapons.ItemMap[id];
        SkillTableData = Table.UnitSkills.ItemMap[WeaponTableData.SkillId];
    }

    public string Id { get; }

    public Table.RcrWeapons WeaponTableData { get; }

    public Table.UnitSkills SkillTableData { get; }

    public int Level { get; }

    /// <summary>The upgrades that its level has unlocked.</summary>
    public Dictionary<RcrWeaponModuleType, RcrWeaponModule> SubModuleMap { get; }
}

/// <summary>Does the work of one of the rover's weapons.</summary>
public class RcrWeaponMainModule(RcrWeaponMainModuleInfo info) : ActorModule<RcrWeaponMainModuleInfo>(info)
{
    public new Rcr Actor => (Rcr)base.Actor;

    public Dictionary<RcrWeaponModuleType, RcrWeaponModule> SubModuleMap => Info.SubModuleMap;
}
