namespace Quarnel;

/// <summary>The direction from the actor to somebody. Fails when he is gone.</summary>
public sealed class UnitNode_SetSharedDirection : UnitNode_UseTargetBase
{
    public required SharedVector3 Direction { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (!TryGetTargetActor(out var target))
            return NodeStatus.Failure;
        Direction.Value = (target.Position - Actor.Position).Normalized();
        return NodeStatus.Success;
    }
}
