/*
 * Carries the jumper along an arc to Destination in a fixed time, whatever the distance. The
 * ground movement goes through the physics system, while the height is given only to the view's
 * AirRoot. OnStart takes him off the nav mesh agent and OnEnd puts him back, so the two must stay
 * a pair.
 */
namespace Quarnel;

/// <summary>An arc on burning jets, over friends, enemies and covers. Fails when something pins him down.</summary>
public sealed class AssaultJumper_Fly : UnitNode_Base<AssaultJumper>
{
    private Vector3 _start;
    private float _elapsedTime;

    public required SharedVector3 Destination { get; init; }
    public required float Seconds { get; init; }
    public required float Height { get; init; }

    private ActorPhysicsSystem Physics => Actor.ActorSystems.PhysicsSystem;

    protected override void OnStart()
    {
        base.OnStart();
        (_start, _elapsedTime) = (Actor.Position, 0f);
        Physics.SetMoveSystem(MoveType.Transform);
        Actor.LightJets();
    }

    protected override NodeStatus OnUpdate()
    {
        if (!Physics.CanMove)
            return NodeStatus.Failure;

        var share = MathF.Min((_elapsedTime += Time.Delta) / Seconds, 1f);
        // Move takes a step, not a place, hence the difference from where he is now.
        Physics.Move((Vector3.Lerp(_start, Destination.Value, share) - Actor.Position).XOZ());
        // A parabola: 0 at both ends, three quarters of Height at a share of 0.25, and the full
        // Height at 0.5.
        Actor.View.AirRoot!.LocalPosition = Vector3.UnitY * Height * 4f * share * (1f - share);
        return RunningWhile(share < 1f);
    }

    protected override void OnEnd()
    {
        Actor.CutJets();
        Actor.View.AirRoot!.LocalPosition = Vector3.Zero;
        // Warped to reachable ground before the agent takes over again.
        Physics.Warp(NavigationHelper.GetClosestReachablePosition(Actor.Position)); // shot down over a cover
        Physics.SetMoveSystem(MoveType.NavMeshAgent);
    }
}
