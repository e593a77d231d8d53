/*
 * Turns expansions with a linked weapon into EquipMiningMachineWeapon modules, one under each
 * expansion's id. The follower's base class calls Equip, Remove and ChangeLevel, first for the
 * expansions already held and then on each event of the same player. A module mounts its weapon
 * when it starts, mounts it again at a new level, and releases it when it is killed.
 */
namespace InGame.Actor.System;

/// <summary>Runs the expansions that mount a weapon on the mining machine.</summary>
public class MiningMachineExpansionRunnerSystem : ExpansionFollower, IExpansionRunnerSystem
{
    public ActorModuleContainer<Expansion, EquipMiningMachineWeapon> RunnerContainer { get; private set; } = null!;

    public void Initialize(IActionActor actor, ExpansionSystem? expansionSystem)
    {
        // Made even without an expansion system, since Release uses it in either case.
        RunnerContainer = new(actor);
        if (expansionSystem != null)
            Follow(expansionSystem);
    }

    public override void Release()
    {
        RunnerContainer.RemoveAll();
        base.Release();
    }

    protected override bool Equip(ExpansionInfo info)
    {
        // Without a linked weapon no module is made; only ids from MachineGunTurret upwards count
        // that as an error, lower ones are passed by.
        if (info.LinkedMiningMachineWeapon is { } weapon)
            RunnerContainer.Add(info.Id, new EquipMiningMachineWeapon(info, weapon), isReconnect: false);
        else if (info.Id >= Expansion.MachineGunTurret)
            Log.Error("Not linked mining machine weapon");
        return info.IsLinkedMiningMachineWeapon;
    }

    protected override bool Remove(ExpansionInfo info)
    {
        RunnerContainer.RemoveModuleGroup(info.Id);
        return info.IsLinkedMiningMachineWeapon;
    }

    protected override bool ChangeLevel(ExpansionInfo info)
    {
        RunnerContainer.Get(info.Id)?.ChangeLevel();
        return info.IsLinkedMiningMachineWeapon;
    }
}

/// <summary>Keeps a weapon mounted, at the level of its expansion.</summary>
public class EquipMiningMachineWeapon(ExpansionInfo info, MiningMachineMainWeapon weapon) : ActorModule<ExpansionInfo>(info)
{
    private MiningMachineWeaponSystem WeaponSystem => ((MiningMachine)Actor).ActorSystems.MiningMachineWeaponSystem;

    /// <summary>
    /// Info is the very object whose Level the ExpansionSystem has just set, so no level needs to
    /// be handed over.
    /// </summary>
    public void ChangeLevel() => WeaponSystem.EquipWeapon(weapon, Info.Level);

    protected override void OnStart() => ChangeLevel();

    protected override void OnKill() => WeaponSystem.ReleaseWeapon(weapon);
}
