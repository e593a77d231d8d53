namespace Quarnel;

/// <summary>Whether the actor has to run, as in fear.</summary>
public sealed class UnitNode_HasForceMoveDirection : UnitNode_Base
{
    /// <summary>Gets where to.</summary>
    public SharedVector3? Direction { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (Actor.ForceMoveDirection is not { } away)
            return NodeStatus.Failure;
        Direction?.Value = away;
        return NodeStatus.Success;
    }
}
