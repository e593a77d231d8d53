namespace Quarnel;

/// <summary>Copies one of a row's effect values into a variable.</summary>
public abstract class UnitNode_SetSharedEffectValue : UnitNode_Base
{
    public int Index { get; init; }

    public SharedFloat Multiplier { get; init; } = 1f;

    public SharedFloat? EffectValue { get; init; }

    /// <summary>Gets it without its fraction.</summary>
    public SharedInt? EffectValueInt { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (FindValues() is not { } values)
            return NodeStatus.Failure;
        var value = values[Index] * Multiplier.Value;
        EffectValue?.Value = value;
        EffectValueInt?.Value = (int)value;
        return NodeStatus.Success;
    }

    protected abstract IReadOnlyList<float>? FindValues();
}

/// <summary>Of the actor's own row, at its level.</summary>
public sealed class UnitNode_SetSharedActorEffectValue : UnitNode_SetSharedEffectValue
{
    protected override IReadOnlyList<float> FindValues() => Actor.Info.EffectValues;
}

/// <summary>Of the skill, as they are now.</summary>
public sealed class UnitNode_SetSharedSkillEffectValue : UnitNode_SetSharedEffectValue
{
    protected override IReadOnlyList<float>? FindValues() => TryGetSkill(out var skill) ? skill.EffectValues : null;
}
