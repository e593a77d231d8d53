/*
 * Describes the machine's weapon modules and creates the right one for a weapon id. The info
 * record leads from the id to the table rows, and the base class gives each module its machine and
 * the machine's expansions. MiningMachineWeaponSystem calls the factory for a weapon that is not
 * mounted yet.
 */
namespace InGame.Actor;

/// <param name="Level">with which it was mounted; its skill knows the present one</param>
public record MiningMachineWeaponMainModuleInfo(MiningMachineMainWeapon Id, int Level) : IActorModuleInfo
{
    public Table.MiningMachineWeapons WeaponTableData => Table.MiningMachineWeapons.ItemMap[Id];

    /// <summary>
    /// Found in two steps: the id gives the weapon's row, and that row's SkillId gives the skill.
    /// </summary>
    public Table.UnitSkills SkillTableData => Table.UnitSkills.ItemMap[WeaponTableData.SkillId];
}

/// <summary>A weapon of the mining machine.</summary>
public abstract class MiningMachineWeaponMainModule(MiningMachineWeaponMainModuleInfo info)
    : ActorModule<MiningMachineWeaponMainModuleInfo>(info)
{
    public new MiningMachine Actor => (MiningMachine)base.Actor;

    protected ExpansionSystem? ExpansionSys => Actor.ExpansionSystem;
}

public static class MiningMachineWeaponMainModuleFactory
{
    /// <summary>The first turret takes the left mount.</summary>
    public static MiningMachineWeaponMainModule Create(MiningMachineWeaponSystem system, MiningMachineMainWeapon weaponId, int level)
    {
        // The count is read before the new module joins the container: 0 means left, 1 means
        // right. Barriers are not counted, so a turret mounted after a barrier still goes left.
        var (info, isLeft) = (new MiningMachineWeaponMainModuleInfo(weaponId, level), system.TurretCount == 0);
        // A new weapon id needs its own arm here, or mounting it throws. Barriers get no side, as
        // they use no turret mount.
        return weaponId switch
        {
            MiningMachineMainWeapon.MachineGunTurret => new MachineGunTurret(info, isLeft),
            MiningMachineMainWeapon.HEShellLauncher => new HEShellLauncher(info, isLeft),
            MiningMachineMainWeapon.AntiMaterialRound => new AntiMaterialRound(info, isLeft),
            MiningMachineMainWeapon.FlameBarrier => new FlameBarrierSpawner(info),
            MiningMachineMainWeapon.RepulsiveBarrier => new RepulsiveBarrierSpawner(info),
            _ => throw new ArgumentOutOfRangeException(nameof(weaponId), weaponId, null),
        };
    }
}
