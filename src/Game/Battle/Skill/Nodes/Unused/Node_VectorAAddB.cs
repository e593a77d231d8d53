/*
 * Adds two vectors component by component: (1, 0, 2) and (0, 3, 1) give (1, 3, 3).
 */
namespace Quarnel;

public sealed class Node_VectorAAddB : ActionNode
{
    public required SharedVector3 A { get; init; }

    public required SharedVector3 B { get; init; }

    public required SharedVector3 Result { get; init; }

    protected override void OnStart() => Result.Value = A.Value + B.Value;
}
