using Quarnel.Engine.Trees;

namespace Quarnel;

/// <summary>Sets off where enemies go when they see nobody: to the squad's end of the field, in the rift to the machine.</summary>
public sealed class UnitNode_MoveToEndMoveArea : UnitNode_Base<Unit>
{
    protected override NodeStatus OnUpdate()
    {
        if (System.InGameModeBase is not { Map: { GroundBoxCollider: { } ground } map } mode)
            return NodeStatus.Failure;
        var destination = mode.ModeType == ModeType.Rift
            ? map.SpawnRcrPoint.Position
            : Actor.Position with { X = ground.WorldCenter.X - (ground.Size.X * ground.Transform.WorldScale.X / 2f) + ground.Center.X };
        Actor.ActorSystems.PhysicsSystem.MoveToDestination(destination, Actor.Info.MoveSpeed * Actor.View.GetAnimationSpeedRatio());
        ActorHelper.Action.LookPosition(Actor, destination);
        return NodeStatus.Success;
    }
}
