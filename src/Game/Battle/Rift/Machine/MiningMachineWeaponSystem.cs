namespace InGame.Actor.System;

/// <summary>
/// The turrets and the barrier that the mining machine carries. Each has a skill for its numbers and a module for its deeds.
/// </summary>
public class MiningMachineWeaponSystem
{
    public const int MaxTurretCount = 2;

    private MiningMachine _miningMachine = null!;
    private bool _isReconnect;

    public ActorModuleContainer<MiningMachineMainWeapon, MiningMachineWeaponMainModule> MainModuleContainer { get; private set; } = null!;

    public int TurretCount => Count(Table.MiningMachineMainWeaponType.Turret);

    public bool HasBarrier => Count(Table.MiningMachineMainWeaponType.Barrier) > 0;

    public void Initialize(MiningMachine miningMachine, bool isReconnect) =>
        (_miningMachine, _isReconnect, MainModuleContainer) = (miningMachine, isReconnect, new(miningMachine));

    /// <summary>One that is there already only takes the level.</summary>
    public void EquipWeapon(MiningMachineMainWeapon id, int level)
    {
        var (row, skills) = (Table.MiningMachineWeapons.ItemMap[id], _miningMachine.ActorSystems.SkillSystem);
        if (!skills.HasSkill(row.SkillKey))
            skills.AddSkill(row.SkillId, row.SkillKey, level);
        skills.GetSkillStatusByKey(row.SkillKey)!.Level = level;
        if (!MainModuleContainer.Has(id))
            MainModuleContainer.Add(id, MiningMachineWeaponMainModuleFactory.Create(this, id, level), _isReconnect);
    }

    public void ReleaseWeapon(MiningMachineMainWeapon id) => MainModuleContainer.RemoveModuleGroup(id);

    public void Release() => MainModuleContainer.RemoveAll();

    private int Count(Table.MiningMachineMainWeaponType type) =>
        MainModuleContainer.EquippedModuleMap.Keys.Count(id => Table.MiningMachineWeapons.ItemMap[id].WeaponType == type);
}
