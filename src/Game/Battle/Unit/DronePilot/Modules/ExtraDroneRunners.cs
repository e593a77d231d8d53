namespace InGame;

/// <summary>More drones, as many as its first value says. For that all of them get worse, and the pilot's gauge longer.</summary>
public abstract class ExtraDroneRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    private int _addedDroneCount;

    /// <summary>In percent.</summary>
    protected abstract float PerGearGauge { get; }

    private DronePilot Pilot => (DronePilot)Actor;

    protected abstract void Weaken(DroneUnit drone);

    protected virtual void Restore(DroneUnit drone) => StatsOf(drone).Reset();

    protected StatContainer<ExternalStatType> StatsOf(DroneUnit drone) =>
        drone.Info.DroneExternalStatGroup.GetOrCreateStatContainer(GetType().Name);

    protected override void OnStart()
    {
        Pilot.OnSpawnDrone += Weaken;
        Apply();
    }

    protected override void OnChangeLevel(int level) => Apply();

    protected override void OnKill()
    {
        Pilot.OnSpawnDrone -= Weaken;
        SetAddedDroneCount(0);
        Pilot.Drones.ForEach(Restore);
        OwnStats.Reset();
    }

    private void Apply()
    {
        SetAddedDroneCount((int)EffectValues[0]);
        Pilot.Drones.ForEach(Weaken);
        OwnStats.SetValue(ExternalStatType.PerGearGauge, PerGearGauge);
    }

    private void SetAddedDroneCount(int count)
    {
        for (; _addedDroneCount < count; _addedDroneCount++)
            Pilot.SpawnDrone();
        for (; _addedDroneCount > count; _addedDroneCount--)
            Pilot.DestroyDrone();
    }
}

/// <summary>The drones shoot and fly more slowly.</summary>
[ModuleFor(SquadModuleType.TwoHeadSnake)]
public sealed class TwoHeadSnakeRunner(SquadModuleInfo info) : ExtraDroneRunner(info)
{
    protected override float PerGearGauge => EffectValues[3];

    private float AttackSpeedDownPercent => EffectValues[1];

    private float Slow => EffectValues[2];

    /// <summary>The shot has no wait of its own and fills its action, so a wait of this length slows it by just that much.</summary>
    protected override void Weaken(DroneUnit drone)
    {
        StatsOf(drone).SetValue(ExternalStatType.Slow, Slow);
        var shot = drone.FindSkill(DroneUnit.DroneShotMode)!;
        shot.WaitTime = shot.Data.WaitTime + (shot.Data.ActionLength / (1f - (AttackSpeedDownPercent / 100f)));
    }

    protected override void Restore(DroneUnit drone)
    {
        base.Restore(drone);
        var shot = drone.FindSkill(DroneUnit.DroneShotMode)!;
        shot.WaitTime = shot.Data.WaitTime;
    }
}

/// <summary>The drones hit less hard.</summary>
[ModuleFor(SquadModuleType.Cerberus)]
public sealed class CerberusRunner(SquadModuleInfo info) : ExtraDroneRunner(info)
{
    protected override float PerGearGauge => EffectValues[2];

    private float FinalDamagePer => -EffectValues[1];

    protected override void Weaken(DroneUnit drone) => StatsOf(drone).SetValue(ExternalStatType.FinalDamageUp, FinalDamagePer);
}
