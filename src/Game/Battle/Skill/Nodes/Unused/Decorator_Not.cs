namespace Quarnel;

/// <summary>Succeeds when its child fails, and the other way round.</summary>
public sealed class Decorator_Not : Decorator
{
    private NodeStatus executionStatus;

    protected override void OnChildExecuted(NodeStatus status) => executionStatus = status;

    protected override NodeStatus OverrideStatus(NodeStatus status) => executionStatus switch
    {
        NodeStatus.Success => NodeStatus.Failure,
        NodeStatus.Failure => NodeStatus.Success,
        _ => NodeStatus.Running,
    };
}
