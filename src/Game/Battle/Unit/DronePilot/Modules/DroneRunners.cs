namespace InGame;

/// <summary>One module on each drone of a pilot, on those that he has and on those that come, until it is disposed.</summary>
public sealed class DroneRunners<TRunner> : IDisposable where TRunner : class, IActorModule
{
    private readonly Dictionary<int, TRunner> _byDroneId = [];
    private readonly DronePilot _pilot;
    private readonly Func<TRunner> _create;

    public DroneRunners(DronePilot pilot, Func<TRunner> create)
    {
        (_pilot, _create) = (pilot, create);
        foreach (var drone in pilot.Drones)
            OnSpawnDrone(drone);
        pilot.OnSpawnDrone += OnSpawnDrone;
    }

    /// <summary>Not those of drones that are gone: their objects may fly for somebody else by now.</summary>
    public IEnumerable<TRunner> All => _byDroneId.Where(static entry => Actors.IsValid(entry.Key)).Select(static entry => entry.Value);

    private static ActionActorContainer Actors => GameSystem.Instance.ActionActorContainer;

    public TRunner? Find(int droneId) => _byDroneId.GetValueOrDefault(droneId);

    public void Dispose()
    {
        _pilot.OnSpawnDrone -= OnSpawnDrone;

        // By id, not through the pilot: when he is destroyed he forgets his drones before his modules end.
        foreach (var (droneId, runner) in _byDroneId)
            Actors.Get(droneId)?.ActorSystems.ModuleSystem.RemoveModule(runner);
        _byDroneId.Clear();
    }

    private void OnSpawnDrone(DroneUnit drone) =>
        drone.ActorSystems.ModuleSystem.AddModule(_byDroneId[drone.Id] = _create(), isReconnect: false);
}
