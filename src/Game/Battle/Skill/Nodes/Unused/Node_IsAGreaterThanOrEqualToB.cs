/*
 * Succeeds when A is at least B, comparing only the pair that `UseFloat` picks.
 */
namespace Quarnel;

public sealed class Node_IsAGreaterThanOrEqualToB : Node_TwoNumbers
{
    public bool UseFloat { get; init; } = true;

    protected override NodeStatus OnUpdate() => SuccessIf(UseFloat ? FloatA.Value >= FloatB.Value : IntA.Value >= IntB.Value);
}
