/*
 * Ties the life of the drones' runners to the pilot's module: they are made at its start, follow
 * its level and are removed at its end.
 */
namespace InGame;

/// <summary>A pilot's squad module that works through a runner on each of his drones.</summary>
public abstract class DroneSquadModuleRunner<TRunner>(SquadModuleInfo info) : BaseSquadModuleRunner(info)
    where TRunner : BaseSquadModuleRunner
{
    private DroneRunners<TRunner>? _droneRunners;

    public new DronePilot Actor => (DronePilot)base.Actor;

    protected abstract TRunner CreateDroneRunner(SquadModuleInfo info);

    /// <summary>
    /// The delegate is kept and called again for each drone that comes later.
    /// </summary>
    protected override void OnStart() => _droneRunners = new(Actor, () => CreateDroneRunner(Info));

    protected override void OnChangeLevel(int level)
    {
        foreach (var runner in _droneRunners?.All ?? [])
            runner.ChangeLevel(level);
    }

    protected override void OnKill() => _droneRunners?.Dispose();
}
