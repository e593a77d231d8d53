/*
 * Two modules of the nano drone hive. The first releases a swarm on a timer, with one wait before
 * the first swarm and another between the later ones. The second lends the pilot a squad module
 * for as long as the weapon module lasts.
 */
namespace InGame;

/// <summary>Now and then a swarm comes out by itself, and stays with the pilot.</summary>
[ModuleFor(WeaponModuleType.NanoDroneHiveSpawn)]
public sealed class NanoDroneHiveSpawn(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    private double _nextSpawnTime;

    private float CoolTime => EffectValues[0];

    private float StartCoolTime => EffectValues[1];

    private float Duration => EffectValues[2];

    protected override void OnStart() => _nextSpawnTime = Time.Now + StartCoolTime;

    protected override void OnUpdate()
    {
        if (Time.Now < _nextSpawnTime)
            return;
        _nextSpawnTime = Time.Now + CoolTime;
        ((DronePilot)Actor).SpawnNanoDroneHive(isFollowOwner: true, Duration);
    }

    /// <summary>
    /// A new stage begins with the start wait again, whatever was left of the old one.
    /// </summary>
    protected override void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.StartStage)
            _nextSpawnTime = Time.Now + StartCoolTime;
    }
}

/// <summary>The weapon brings a level of a squad module along.</summary>
[ModuleFor(WeaponModuleType.NanoDroneHiveGetHostIntake)]
public sealed class NanoDroneHiveGetHostIntake(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    /// <summary>
    /// Remembered from the start, so that the level is taken back from the same system that it was
    /// lent to. Without a system, neither happens.
    /// </summary>
    private SquadModuleSystem? _squadModuleSystem;

    protected override void OnStart() => (_squadModuleSystem = Actor.SquadModuleSystem)?.Lend(SquadModuleType.HostIntake);

    protected override void OnKill() => _squadModuleSystem?.TakeBack(SquadModuleType.HostIntake);
}
