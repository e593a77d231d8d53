namespace InGame.AOE;

public record BaseAoeBloodBath : BaseAOEInfo
{
    public int OwnerId { get; set; }

    /// <summary>Its allies are healed, on whatever layer they are.</summary>
    public int Team { get; set; }

    public Layer TargetLayer { get; set; }

    /// <summary>Percent of their maximum HP, at each action.</summary>
    public float HealRatio { get; set; }

    public float Radius { get; set; }
}

/// <summary>A pool that heals the allies who stand in it.</summary>
public sealed class AOE_BloodBath : AOE<BaseAoeBloodBath>
{
    protected override float Diameter => 2f * _info.Radius;

    [Template("aoe_bloodbath")]
    private static void Build(GameObject area) => area.Add(new AOE_BloodBath { Look = "effect_area_bloodbath" });

    protected override void OnAfterInit() => PlayLoop("bloodsucker_bloodbath");

    protected override void OnAction()
    {
        foreach (var ally in GetTargets())
            ally.HealRatio(_info.HealRatio / 100f);
    }

    private List<IActionActor> GetTargets() =>
        Physics2D.FindInCircle(Position, _info.Radius, new Physics2D.CastFilter { MyTeam = _info.Team }.SetOnlyFindAlly());
}
