/*
 * Sets fire to enemies that step into a circle on the ground. The spawner fills BaseAoeBurningSea;
 * OnAfterInit turns it into a filter and a collider, and the trap base reports those who enter
 * through OnStepIn, which gives them a burning buff in the owner's name.
 */
namespace InGame.AOE;

public record BaseAoeBurningSea : BaseAOEInfo
{
    public int OwnerId { get; set; }

    public int Team { get; set; }

    public Layer TargetLayer { get; set; }

    public float Damage { get; set; }

    public float BurningDuration { get; set; }

    /// <summary>Percent of the damage.</summary>
    public float BurningDamageRatio { get; set; }

    public float Radius { get; set; }
}

/// <summary>Burning ground: every enemy catches fire each time he walks into it.</summary>
public sealed class AOE_BurningSea : AOE_Trap<BaseAoeBurningSea>
{
    public BaseAoeBurningSea Info => _info;

    protected override float Diameter => 2f * _info.Radius;

    [Template("aoe_burningsea")]
    private static void Build(GameObject area) => area.Add(new AOE_BurningSea { Look = "effect_area_burningsea" });

    protected override void OnAfterInit()
    {
        // The filter is set before the collider is switched on, so that nobody is judged by an old
        // one.
        _filter = new Physics2D.CastFilter { MyTeam = _info.Team, TargetLayer = _info.TargetLayer };
        (_collider.Radius, _collider.Enabled) = (_info.Radius, true);
    }

    protected override void OnStepIn(IActionActor actor) => Burning(actor);

    private void Burning(IActionActor actor)
    {
        // The ratio is a percent: damage of 200 at 25 gives the buff 50.
        var burning = BuffInfoFactory.Burning(_info.Damage * _info.BurningDamageRatio / 100f, _info.BurningDuration);
        actor.ActorSystems.BuffSystem.AddBuff(_info.OwnerId, burning, 0);
    }
}
