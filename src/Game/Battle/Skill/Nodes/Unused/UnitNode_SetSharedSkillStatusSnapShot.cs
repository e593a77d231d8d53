/*
 * Takes one SkillStatusSnapShot of the actor and its skill, then spreads its numbers over those
 * variables that are set. When the skill isn't found the node fails before writing anything, so
 * the variables keep what they held.
 */
namespace Quarnel;

/// <summary>Copies the skill's present numbers into variables, so that one use of it keeps them.</summary>
public sealed class UnitNode_SetSharedSkillStatusSnapShot : UnitNode_Base
{
    public SharedSkillStatusSnapShot? ResultSkillStatusSnapShot { get; init; }

    /// <summary>Gets the action's length.</summary>
    public SharedFloat? ActionSpeed { get; init; }

    public SharedFloat? AttackRange { get; init; }

    /// <summary>
    /// Half of the first extent: an extent of 3 gives 1.5, and a skill without extents gives 0.
    /// </summary>
    public SharedFloat? Radius { get; init; }

    public SharedFloat? Extent { get; init; }

    public SharedVector2? ExtentVector2 { get; init; }

    public SharedFloat? Damage { get; init; }

    public SharedFloat? CriticalProbability { get; init; }

    /// <summary>Keeps its value when the actor has no target.</summary>
    public SharedInt? TargetId { get; init; }

    public SharedInt? MaxATKCount { get; init; }

    /// <summary>
    /// The actor's level, which can differ from the level of the skill.
    /// </summary>
    public SharedInt? Level { get; init; }

    public SharedFloatList? EffectValues { get; init; }

    public SharedLayer? Layer { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (!TryGetSkill(out var skill))
            return NodeStatus.Failure;
        // The skill computes its numbers anew at each read, so they are read once here and the
        // variables agree with each other.
        var numbers = new SkillStatusSnapShot(Actor, skill);
        ResultSkillStatusSnapShot?.Value = numbers;
        ActionSpeed?.Value = numbers.ActionLength;
        AttackRange?.Value = numbers.AttackRange;
        Radius?.Value = numbers.Radius;
        Extent?.Value = numbers.Extent;
        ExtentVector2?.Value = numbers.ExtentVector2;
        Damage?.Value = numbers.Damage;
        CriticalProbability?.Value = numbers.CriticalProbability;
        MaxATKCount?.Value = numbers.MaxATKCount;
        Level?.Value = numbers.Level;
        EffectValues?.Value = numbers.EffectValues;
        Layer?.Value = numbers.Layer;
        if (numbers.Target.HasActor)
            TargetId?.Value = numbers.Target.Id;
        return NodeStatus.Success;
    }
}
