/*
 * Gives the actor the weapon linked to the module and takes it away again when the module is
 * killed. The weapon's info comes from the player's pool, so it must be there before OnStart runs.
 */
using static Quarnel.SquadModuleType;

namespace InGame;

/// <summary>A squad module that is a weapon: the troop takes it up at the level at which the player owns it.</summary>
[ModuleFor(
    HandGrenade, ShieldGenerator, OverfireSystem, GravityShellLauncher,
    ShieldThruster, DrugDustingKit, PortableEnergyShield, FlyingExplosiveArmor,
    EMPEmitter, SquadModuleType.InterceptionLaser, BombDroneHive, NanoDroneHive,
    CyberneticsLeash, SquadModuleType.DogTurret, HighDensityBullet, ParasiticBurstShot)]
public sealed class EquipWeapon : BaseSquadModuleRunner
{
    /// <summary>
    /// Stays None if no weapon was found, and OnKill then releases None.
    /// </summary>
    private Weapon _equippedWeapon = Weapon.None;

    public EquipWeapon(SquadModuleInfo info) : base(info)
    {
        if (!info.IsLinkedWeapon)
            Log.Error("SquadModuleType.EquipWeapon must have linked weapon");
    }

    protected override void OnStart()
    {
        // Also fails when the actor has no SquadModuleSystem; the module then stays on without a
        // weapon.
        if (Actor.SquadModuleSystem?.PlayerState.WeaponPool.Find(owned => owned.Id == Info.LinkedWeapon) is not { } weapon)
        {
            Log.Error($"WeaponInfo not found in pool : {Info.LinkedWeapon}");
            return;
        }
        _equippedWeapon = weapon.Id;
        Actor.WeaponSystem.EquipWeapon(weapon);
    }

    protected override void OnKill() => Actor.WeaponSystem.ReleaseWeapon(_equippedWeapon);
}
