namespace Quarnel;

/// <summary>The first of a list. Fails when that is empty.</summary>
public sealed class Node_FirstIntList : ActionNode
{
    public required SharedIntList List { get; init; }

    public required SharedInt Result { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (List.Value is not [var first, ..])
            return NodeStatus.Failure;
        Result.Value = first;
        return NodeStatus.Success;
    }
}
