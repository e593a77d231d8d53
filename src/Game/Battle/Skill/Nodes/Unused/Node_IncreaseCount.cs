/*
 * Adds a step, 1 unless another is given, to a shared counter at each start.
 */
namespace Quarnel;

public sealed class Node_IncreaseCount : ActionNode
{
    public required SharedInt Count { get; init; }

    public SharedInt IncreaseValue { get; init; } = 1;

    protected override void OnStart() => Count.Value += IncreaseValue.Value;
}
