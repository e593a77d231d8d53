/*
 * Succeeds when the flag differs from `Not`: with `Not` set, a false flag succeeds.
 */
namespace Quarnel;

public sealed class Node_SharedBoolIsTrue : ActionNode
{
    public required SharedBool SharedBool { get; init; }

    public bool Not { get; init; }

    protected override NodeStatus OnUpdate() => SuccessIf(SharedBool.Value != Not);
}
