/*
 * Takes a percentage of a value: 25 percent of 80 gives 25 * 80 / 100 = 20.
 */
namespace Quarnel;

public sealed class Node_SetSharedPercentValue : ActionNode
{
    public required SharedFloat Percent { get; init; }

    public required SharedFloat Value { get; init; }

    public required SharedFloat Result { get; init; }

    protected override void OnStart() => Result.Value = Percent.Value * Value.Value / 100f;
}
