namespace Quarnel;

/// <summary>Lets the actor count as on the ground or in the air.</summary>
public sealed class UnitNode_SetLayer : UnitNode_Base
{
    public required SharedLayer TargetLayer { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (Actor.Info.Layer != TargetLayer.Value)
            Actor.SetLayer(TargetLayer.Value);
        return NodeStatus.Success;
    }
}
