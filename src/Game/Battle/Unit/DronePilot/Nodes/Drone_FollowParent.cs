namespace Quarnel;

/// <summary>Brings a drone back to its pilot, and there keeps it on its place of his circle.</summary>
public sealed class Drone_FollowParent : UnitNode_Base<DroneUnit>
{
    protected override NodeStatus OnUpdate()
    {
        if (Actor.Parent is not { } pilot)
            return NodeStatus.Failure;

        var physics = Actor.ActorSystems.PhysicsSystem;
        if (Actor.Position.GroundDistance(pilot.Position) > DronePilot.RotateDistance + Actor.SizeRadius)
        {
            ActorHelper.Action.LookPosition(Actor, pilot.Position);
            physics.MoveToDestination(pilot.Position);
        }
        else
        {
            ActorHelper.Action.LookDirection(Actor, ActorHelper.GetInfo.GetActorDirection(pilot, ActorDirection.Front));
            physics.MoveToDestination(pilot.GetRotatePosition(Actor), DronePilot.RotateSpeed);
        }
        return NodeStatus.Success;
    }
}
