namespace Quarnel;

/// <summary>Leaves those of one kind that are still there, in a new list.</summary>
public sealed class UnitNode_SetSharedFilterByUnitId : UnitNode_Base
{
    /// <summary>Their row of <c>Table.Actors</c>.</summary>
    public required int UnitId { get; init; }

    public required SharedIntList FilteredIdList { get; init; }

    protected override NodeStatus OnUpdate()
    {
        FilteredIdList.Value = Node_FilterActorIds.Filter(FilteredIdList.Value, UnitId);
        return NodeStatus.Success;
    }
}
