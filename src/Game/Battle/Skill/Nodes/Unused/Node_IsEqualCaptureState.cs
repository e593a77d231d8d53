/*
 * Succeeds when two shared capture states are equal by `==`, reading both afresh at each update.
 */
namespace Quarnel;

public sealed class Node_IsEqualCaptureState : ActionNode
{
    public required SharedCaptureState ACaptureState { get; init; }

    public required SharedCaptureState BCaptureState { get; init; }

    protected override NodeStatus OnUpdate() => SuccessIf(ACaptureState.Value == BCaptureState.Value);
}
