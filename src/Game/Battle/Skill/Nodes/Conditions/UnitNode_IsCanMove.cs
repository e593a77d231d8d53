namespace Quarnel;

/// <summary>Whether nothing forbids it to walk.</summary>
public sealed class UnitNode_IsCanMove : UnitNode_Base
{
    protected override NodeStatus OnUpdate() => SuccessIf(Actor is not Unit { ActorSystems.PhysicsSystem.CanMove: false });
}
