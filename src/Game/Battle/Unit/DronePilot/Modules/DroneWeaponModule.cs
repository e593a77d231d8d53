namespace InGame;

/// <summary>A pilot's weapon module that works through a runner on each of his drones.</summary>
public abstract class DroneWeaponModule<TRunner>(WeaponModuleInfo info) : BaseWeaponModule(info) where TRunner : BaseWeaponModule
{
    private DroneRunners<TRunner>? _droneRunners;

    public new DronePilot Actor => (DronePilot)base.Actor;

    public TRunner? GetRunner(int droneId) => _droneRunners?.Find(droneId);

    protected abstract TRunner CreateDroneRunner(WeaponModuleInfo info);

    protected override void OnStart() => _droneRunners = new(Actor, () => CreateDroneRunner(Info));

    protected override void OnKill() => _droneRunners?.Dispose();
}
