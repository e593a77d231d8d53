namespace Quarnel;

/// <summary>Those of one kind that are still there, in a new list.</summary>
public sealed class Node_FilterActorIds : ActionNode
{
    public required SharedIntList ActorIds { get; init; }

    public required SharedIntList FilteredActorIds { get; init; }

    /// <summary>Their row of <c>Table.Actors</c>.</summary>
    public required SharedInt DataId { get; init; }

    internal static List<int> Filter(List<int>? ids, int dataId) =>
        ids?.FindAll(id => GameSystem.Instance.ActionActorContainer.Get(id)?.DataId == dataId) ?? [];

    protected override void OnStart() => FilteredActorIds.Value = Filter(ActorIds.Value, DataId.Value);
}
