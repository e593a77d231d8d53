/*
 * Carries out a drone's discharge. At the start it lays a net and throws lightning, each only if
 * the drone has the values for it; each action may then refill the pilot's skills, and whoever is
 * damaged is stunned. The two templates differ only in their look: what makes a second wave behave
 * differently is the flag in the info.
 */
using static Quarnel.SquadModuleType;

namespace InGame.AOE;

public record AoeDroneShock : BaseAoeTickDamageInfo
{
    public float StunDuration { get; set; }

    /// <summary>
    /// A second wave can't refill the pilot's skills.
    /// </summary>
    public bool IsSecondWave { get; set; }
}

/// <summary>A drone's discharge: it hurts and stuns once, and with modules leaves a net and throws lightning.</summary>
public sealed class AOE_DroneShock : AOE_TickDamage
{
    public AoeDroneShock Info => (AoeDroneShock)_info;

    [Template("aoe_droneshock")]
    private static void Build(GameObject area) => area.Add(new AOE_DroneShock { Look = "effect_area_droneshock" });

    [Template("aoe_droneshocksecondwave")]
    private static void BuildSecond(GameObject area) => area.Add(new AOE_DroneShock { Look = "effect_area_droneshocksecondwave" });

    protected override void OnStartAction()
    {
        if (Attacker is not DroneUnit drone)
            return;
        // The net comes first, because the next check returns early for a drone without Leakage.
        LeaveNet(drone);
        if (drone.FindValues(Leakage) is not [var diameter, var most, ..])
            return;
        // Victims are mixed before the cut, so chance decides who is struck when there are too
        // many. The cast drops fractions: 2.9 gives two bolts.
        foreach (var victim in Physics2D.FindInCircle(Position, diameter / 2f, _info.CastFilter).Mix().Take((int)most))
            drone.SpawnLeakage(drone.MiddlePosition, victim.Self);
    }

    /// <summary>With luck the pilot can order the next at once. More drones don't make that likelier.</summary>
    protected override void OnAction(bool hasTarget, Physics2D.IShape shape, List<IActionActor> targets)
    {
        // The chance grows with the victims and is shared among the drones: 10 for each of 6
        // victims with 3 drones gives 20, unless mostChance is lower. The pattern also ends this
        // when the pilot lacks the module or has fewer than two values for it.
        if (Info.IsSecondWave || Attacker is not DroneUnit { Parent: { } pilot }
            || pilot.FindValues(WeaponModuleType.EMPEmitterSPReturn) is not [var chancePerVictim, var mostChance, ..]
            || !Utility.IsPassProbability(MathF.Min(chancePerVictim * targets.Count / pilot.DroneCount, mostChance)))
            return;
        foreach (var skill in pilot.ActorSystems.SkillSystem.GetSkillStatusList<AutoSkillStatus>())
            skill.SetMaxGearGauge();
    }

    protected override void OnDoDamage(IActionActor target) =>
        target.ActorSystems.BuffSystem.AddBuff(_info.AttackerId, BuffInfoFactory.Stun(Info.StunDuration));

    private void LeaveNet(DroneUnit drone)
    {
        // All five values must be there; with fewer no net is laid.
        if (drone.FindValues(HighVoltageNet) is not [var interval, var seconds, var damagePercent, var staggerChance, var diameter, ..])
            return;
        // The net takes over this discharge's stats and filter, so it hits the same kinds of
        // target. A shock damage of 200 at 30 percent with a factor of 1.5 makes 90.
        AreaFactory.Spawn("aoe_highvoltagenet", drone.Position, new AoeHighVoltageNet
        {
            AttackerId = drone.Id,
            Damage = drone.GetDroneShockDamage() * damagePercent / 100f * drone.GetFactor(TrackingNet),
            Stats = _info.Stats,
            CastFilter = _info.CastFilter,
            Radius = diameter / 2f,
            Duration = seconds,
            Interval = interval,
            StaggerChance = staggerChance,
            IsTrackingTarget = drone.Has(TrackingNet),
            TrackingSpeed = drone.GetValue(TrackingNet, 1),
            CancellationToken = AreaFactory.StageToken,
        });
    }
}
