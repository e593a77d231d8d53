/*
 * Hands the physics system a goal and succeeds at once, without waiting for arrival.
 */
namespace Quarnel;

/// <summary>Sets off for the unit's target.</summary>
public sealed class UnitNode_FollowTarget : UnitNode_Base<Unit>
{
    protected override NodeStatus OnUpdate()
    {
        var (from, goal) = (Actor.Position, Actor.Target.Position);
        // Only X counts: at range 5, a goal 8 away along X is approached at the unit's own Y.
        var isFar = MathF.Abs(goal.X - from.X) > Actor.Info.SearchRange;
        Actor.ActorSystems.PhysicsSystem.MoveToDestination(isFar ? goal with { Y = from.Y } : goal);
        ActorHelper.Action.LookTarget(Actor);
        return NodeStatus.Success;
    }
}
