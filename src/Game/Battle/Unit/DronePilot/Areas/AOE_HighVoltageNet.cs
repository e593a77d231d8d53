/*
 * A damaging area that may stagger its victims and, if told to, creeps over the ground. OnUpdate
 * holds on to one target until it dies and then looks for the nearest again; FindNearest gives
 * Target.Empty, not null, when nobody passes the filter.
 */
namespace InGame.AOE;

public record AoeHighVoltageNet : BaseAoeTickDamageInfo
{
    /// <summary>In percent, for each victim of each action.</summary>
    public float StaggerChance { get; set; }

    public bool IsTrackingTarget { get; set; }

    /// <summary>
    /// Distance a second: at 2, a frame of 0.05 seconds moves the net by at most 0.1.
    /// </summary>
    public float TrackingSpeed { get; set; }
}

/// <summary>What a discharge leaves on the ground. It can creep after the nearest enemy.</summary>
public sealed class AOE_HighVoltageNet : AOE_TickDamage
{
    private Target _trackingTarget = Target.Empty;

    public AoeHighVoltageNet Info => (AoeHighVoltageNet)_info;

    [Template("aoe_highvoltagenet")]
    private static void Build(GameObject area) => area.Add(new AOE_HighVoltageNet { Look = "effect_area_highvoltagenet" });

    protected override void OnAfterInit()
    {
        _trackingTarget = Target.Empty;
        PlayLoop("drone_highvoltagenet");
    }

    protected override void OnUpdate()
    {
        if (!Info.IsTrackingTarget)
            return;
        // A living target is kept even if another comes nearer. The search takes up this update,
        // and the creeping begins with the next.
        if (_trackingTarget.IsDie)
        {
            _trackingTarget = FindNearest();
            return;
        }
        var way = (_trackingTarget.Position - Position).XOZ();
        // The step is cut to the distance left, so the net doesn't overshoot and tremble: with
        // 0.03 to go and a step of 0.1 it moves 0.03. Height is left out.
        Transform.Position += way.Normalized() * MathF.Min(Info.TrackingSpeed * Time.Delta, way.Length());
    }

    protected override void OnDoDamage(IActionActor target)
    {
        if (Utility.IsPassProbability(Info.StaggerChance))
            target.ActorSystems.BuffSystem.AddBuff(_info.AttackerId, BuffInfoFactory.Stagger());
    }

    private Target FindNearest()
    {
        using var enemies = Candidates.Rent();
        GameSystem.ActionActorContainer.Collect(enemies);
        // Uses the filter of the damage, so the net creeps only after those it may hurt.
        enemies.Keep(_info.CastFilter, static (actor, filter) => filter.IsPass(actor))
            .OrderBy(Position, static (actor, from) => Vector3.DistanceSquared(actor.Position, from));
        return enemies.Count > 0 ? enemies[0].Self : Target.Empty;
    }
}
