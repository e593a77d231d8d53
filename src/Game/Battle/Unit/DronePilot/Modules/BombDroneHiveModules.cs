/*
 * Two modules of the bomb drone hive: one launches drones when the pilot reloads, the other
 * shortens a cooldown through a stat.
 */
namespace InGame;

/// <summary>A reload sends out bomb drones. He reloads whenever one of his drones does.</summary>
[ModuleFor(WeaponModuleType.BombDroneHiveSpawnBombDroneOnReload)]
public sealed class BombDroneHiveSpawnBombDroneOnReload(WeaponModuleInfo info) : BaseWeaponModuleWithCoolTime(info)
{
    private int DroneCount => (int)EffectValues[1];

    protected override void OnReload()
    {
        // A reload during the cool time launches nothing and isn't made up for later.
        if (TryUse())
            ((DronePilot)Actor).LaunchSuicideDronesAtRandom(DroneCount);
    }
}

[ModuleFor(WeaponModuleType.BombDroneHiveCDDown)]
public sealed class BombDroneHiveCDDown(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    /// <summary>
    /// Negative because the stat is added to the cooldown: a value of 5 goes in as -5.
    /// </summary>
    protected override void OnStart() => OwnStats.SetValue(ExternalStatType.AddCoolTimeActionSkill, -EffectValues[0]);

    protected override void OnKill() => OwnStats.Reset();
}
