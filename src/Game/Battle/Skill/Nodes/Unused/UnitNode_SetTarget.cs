namespace Quarnel;

/// <summary>Makes somebody the actor's target, or nobody.</summary>
public sealed class UnitNode_SetTarget : UnitNode_Base
{
    /// <summary>Without any it fails, also when it is only to clear the target.</summary>
    public SharedInt? TargetId { get; init; }

    public bool SetEmptyTarget { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (TargetId == null)
            return NodeStatus.Failure;
        Actor.Target = SetEmptyTarget ? Target.Empty : new Target(TargetId.Value);
        return NodeStatus.Success;
    }
}
