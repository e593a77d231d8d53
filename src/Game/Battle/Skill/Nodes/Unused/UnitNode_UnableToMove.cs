namespace Quarnel;

/// <summary>Keeps the unit from walking until this tree ends.</summary>
public sealed class UnitNode_UnableToMove : UnitNode_Base<Unit>
{
    protected override NodeStatus OnUpdate()
    {
        Actor.ActorSystems.PhysicsSystem.LockCanMove.Lock(this);
        return NodeStatus.Success;
    }

    protected override void OnBehaviorCompleteAfterStart() => Actor.ActorSystems.PhysicsSystem.LockCanMove.Unlock(this);
}
