namespace InGame.Actor;

/// <summary>A drone's laser, from the pilot's order until its time is up.</summary>
public sealed partial class InterceptionLaserModule(InterceptionLaserModule.ModuleInfo info)
    : ActorModule<InterceptionLaserModule.ModuleInfo>(info)
{
    private readonly List<InterceptionLaserRunner> _laserList = [];

    private DroneUnit Drone => (DroneUnit)Actor;

    private StatContainer<ExternalStatType> DroneStats =>
        Drone.Info.DroneExternalStatGroup.GetOrCreateStatContainer(nameof(InterceptionLaserModule));

    public void InternalKill() => System.RemoveModule(this);

    protected override void OnStart()
    {
        DroneStats.AddValue(ExternalStatType.PerNormalSkillDamage, Drone.GetValue(WeaponModuleType.InterceptionLaserNormalATKDamageUp));
        for (var left = 1 + (int)Drone.GetValue(SquadModuleType.DivisionLaser); left > 0; left--)
            _laserList.Add(new InterceptionLaserRunner(this));
    }

    protected override void OnUpdate()
    {
        if (Time.Now > Info.GearGauge.EndTime)
            InternalKill();
        for (var i = 0; i < _laserList.Count; i++) // thorns can end the drone, and so the list, in the middle
            _laserList[i].Update();
    }

    protected override void OnDie() => InternalKill();

    protected override void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.ClearStage)
            InternalKill();
    }

    /// <summary>A drone that was taken from its pilot leaves his gauge to the others.</summary>
    protected override void OnKill()
    {
        DroneStats.Reset();
        _laserList.ForEach(static laser => laser.Kill());
        _laserList.Clear();
        if (Drone.Parent?.FindSkill(DronePilot.SkillIdInterceptionLaser) is AutoSkillStatus skill)
            skill.EndOverride();
    }

    /// <summary>One for all drones of a pilot.</summary>
    public sealed record ModuleInfo(DronePilot_InterceptionLaser.InterceptionLaserGearGauge GearGauge) : IActorModuleInfo;
}
