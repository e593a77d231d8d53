using InGame.Effect;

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

    protected ISkillStatus Skill => field ??= Actor.ActorSystems.SkillSystem.GetSkillStatusByKey(Info.SkillTableData.Id)!;

    /// <summary>What it keeps across a resumed battle, under the name of its class.</summary>
    protected SaveValues SaveValues =>
        GameSystem.Instance.InGameModeBase!.GetPlayerState(Actor.OwnerPlayerId)!.SaveValueContainer.GetValuesOrCreate(GetType().Name);

    /// <summary>Until their bearer dies.</summary>
    protected static AddressableHolder ShowThorns(IActionActor bearer) => GameSystem.Instance.EffectService.SpawnWithHolder(
        "effect_thorns", bearer, ViewLocation.Middle, isAttachToUnit: true, onSpawn: it =>
            it.GetFunction<DestroyByCancellationToken>().Set(bearer.CTSOnDie.Token));

    /// <summary>Null while that upgrade is locked.</summary>
    protected IReadOnlyList<float>? FindValues(RcrWeaponModuleType upgrade) => SubModuleMap.GetValueOrDefault(upgrade)?.EffectValues;

    /// <summary>Its first value; 0 while it is locked.</summary>
    protected float GetValue(RcrWeaponModuleType upgrade) => FindValues(upgrade)?[0] ?? 0f;
}
