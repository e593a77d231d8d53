namespace Quarnel;

/// <summary>Tells who belongs to the actor, and to whom it belongs.</summary>
public sealed class UnitNode_SetSharedFamilyIds : UnitNode_Base
{
    public SharedIntList? ChildrenIdList { get; init; }

    /// <summary>0 without a parent.</summary>
    public SharedInt? ParentId { get; init; }

    protected override NodeStatus OnUpdate()
    {
        var family = Actor.ActorSystems.FamilySystem;
        ChildrenIdList?.Value = family.GetChildren().ConvertAll(static child => child.Id);
        ParentId?.Value = family.GetParent()?.Id ?? 0;
        return NodeStatus.Success;
    }
}
