namespace Quarnel;

/// <summary>Whether an order brings what its skill needs.</summary>
public sealed class UnitNode_CheckCommandSkill : ActionNode
{
    public required SharedUserSkillCommandData UserSkillCommandData { get; init; }

    /// <summary>Every order has a target, if only an empty one.</summary>
    public bool CheckHasTarget { get; init; }

    /// <summary>Decides alone when both are asked for.</summary>
    public bool CheckHasMoveDestination { get; init; }

    public SharedBool? Result { get; init; }

    protected override NodeStatus OnUpdate()
    {
        var passes = CheckHasMoveDestination ? UserSkillCommandData.Value.Destination != null : CheckHasTarget;
        Result?.Value = passes;
        return SuccessIf(passes);
    }
}
