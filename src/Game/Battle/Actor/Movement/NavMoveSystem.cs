/*
 * Walks a unit over the navigation ground through its NavAgent, at the bidding of
 * ActorPhysicsSystem. MoveToDestination tries the goal itself, then a walkable spot near it, and
 * keeps the goal in _dest only in the second case. Stop and Warp on the ground clear _dest, and so
 * does each call of PauseSystem, which also switches the agent on or off.
 */
using Quarnel.Engine.Space;

namespace Quarnel;

/// <summary>Moves a unit over the ground. Off the ground it does nothing.</summary>
public class NavMoveSystem(NavAgent navMeshAgent, IActionActor actor) : IMoveSystem
{
    private const float FarthestGround = 5f;

    private readonly NavAgent _navMeshAgent = navMeshAgent;
    private readonly IActionActor _actor = actor;

    /// <summary>Where it was told to go, when it could only go near it.</summary>
    private Vector3? _dest;

    private static Navigation Ground => FrameLoop.Current.Navigation;

    public void Move(Vector3 offset)
    {
        // A push that would end off walkable ground is dropped whole, not shortened.
        if (!_navMeshAgent.IsOnGround || !Ground.IsWalkable(_actor.Position + offset))
            return;
        _navMeshAgent.Stop();
        _navMeshAgent.Move(offset);
    }

    public void MoveToDestination(Vector3 destination, float speed)
    {
        if (!_navMeshAgent.IsOnGround || _dest == destination)
            return;
        _dest = null;
        _navMeshAgent.Speed = speed;
        // Keeps the gap between agent and actor: with the actor at x 1, the agent at x 3 and a
        // destination of x 5, the agent is sent to x 7.
        var goal = destination + _navMeshAgent.Transform.Position - _actor.Position;
        if (_navMeshAgent.TryGoTo(goal))
            return;
        if (Ground.TrySample(goal, FarthestGround, out var near) && _navMeshAgent.TryGoTo(near))
            _dest = goal;
        else
            Log.Error($"Cannot find a valid destination near {goal}");
    }

    public void Stop() => CancelMove();

    public void CancelMove()
    {
        if (!_navMeshAgent.IsOnGround)
            return;
        _navMeshAgent.Stop();
        _dest = null;
    }

    public void Warp(Vector3 warpPosition)
    {
        if (!_navMeshAgent.IsOnGround)
            return;
        _navMeshAgent.Warp(warpPosition);
        _dest = null;
    }

    public void PauseSystem(bool isPause)
    {
        _navMeshAgent.Enabled = !isPause;
        _dest = null;
    }
}
