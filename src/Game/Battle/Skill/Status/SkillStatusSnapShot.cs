namespace Quarnel;

/// <summary>The numbers of a skill as they were at one moment.</summary>
public readonly struct SkillStatusSnapShot(IActionActor actor, ISkillStatus skillStatus)
{
    public string Id { get; } = skillStatus.Data.Id;

    /// <summary>In seconds, at normal speed.</summary>
    public float ActionLength { get; } = skillStatus.Data.ActionLength;

    public float AttackRange { get; } = skillStatus.ATKRange;

    public float Radius => Extent / 2f;

    /// <summary>The first of its extents; 0 when it has none.</summary>
    public float Extent => Extents is [var first, ..] ? first : 0f;

    public IReadOnlyList<float> Extents { get; } = skillStatus.Extent;

    /// <summary>Zero unless it has two extents.</summary>
    public Vector2 ExtentVector2 => Extents is [var first, var second, ..] ? new Vector2(first, second) : Vector2.Zero;

    public float Damage { get; } = skillStatus.Damage;

    public float CriticalProbability { get; } = InGameStatCalculator.GetCriticalChance(actor);

    public List<float> EffectValues { get; } = skillStatus.EffectValues;

    public Target Target { get; } = actor.Target;

    /// <summary>The actor's level, not the skill's.</summary>
    public int Level { get; } = actor.Info.Level;

    /// <summary>Where those stand whom it can reach.</summary>
    public Layer Layer { get; } = skillStatus.Data.TargetLayers;

    public int MaxATKCount { get; } = actor.Info.MaxATKCount;
}
