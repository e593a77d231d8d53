namespace Quarnel;

/// <summary>Marks that the actor's death has begun.</summary>
public sealed class UnitNode_SetDying : UnitNode_Base
{
    protected override NodeStatus OnUpdate()
    {
        Actor.IsDyingOnBt = true;
        return NodeStatus.Success;
    }
}
