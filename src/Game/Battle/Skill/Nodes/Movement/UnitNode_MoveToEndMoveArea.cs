namespace Quarnel;

/// <summary>
/// Sets off where enemies go when they see nobody: to the squad's end of the field, in the rift to the machine. One that has
/// passed the rover turns back to it, or it would stand in a far corner for ever once the troops are dead.
/// </summary>
public sealed class UnitNode_MoveToEndMoveArea : UnitNode_Base<Unit>
{
    protected override NodeStatus OnUpdate()
    {
        if (System.InGameModeBase is not { Map: { GroundBoxCollider: { } ground } map } mode)
            return NodeStatus.Failure;
        var rover = map.SpawnRcrPoint.Position;
        var destination = mode.ModeType == ModeType.Rift || Actor.Position.X <= rover.X
            ? rover
            : Actor.Position with { X = ground.WorldCenter.X - (ground.Size.X * ground.Transform.WorldScale.X / 2f) + ground.Center.X };
        Actor.ActorSystems.PhysicsSystem.MoveToDestination(destination, Actor.Info.MoveSpeed * Actor.View.GetAnimationSpeedRatio());
        ActorHelper.Action.LookPosition(Actor, destination);
        return NodeStatus.Success;
    }
}
