/*
 * Launches bomb drones at random on a timer, the first after a full interval.
 */
namespace InGame;

/// <summary>Builds bomb drones all the time, and sends them off unasked.</summary>
[ModuleFor(SquadModuleType.PortableDroneFactory)]
public sealed class PortableDroneFactoryRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    private double _nextSpawnTime;

    private int SpawnCount => (int)EffectValues[0];

    /// <summary>
    /// With 10 seconds and a FastProductionLine value of 30 it is 7 seconds. It is read when a wait
    /// begins, so a change doesn't shorten the wait that is running.
    /// </summary>
    private float SpawnInterval => EffectValues[1] * (1f - (Actor.GetValue(SquadModuleType.FastProductionLine) / 100f));

    protected override void OnStart() => _nextSpawnTime = Time.Now + SpawnInterval;

    protected override void OnUpdate()
    {
        if (Time.Now < _nextSpawnTime)
            return;
        _nextSpawnTime = Time.Now + SpawnInterval;
        ((DronePilot)Actor).LaunchSuicideDronesAtRandom(SpawnCount);
    }
}
