namespace Quarnel;

/// <summary>The distance between two places, their heights included.</summary>
public sealed class Node_SetSharedDistance : ActionNode
{
    public required SharedVector3 A { get; init; }

    public required SharedVector3 B { get; init; }

    public required SharedFloat Distance { get; init; }

    protected override void OnStart() => Distance.Value = Vector3.Distance(A.Value, B.Value);
}
