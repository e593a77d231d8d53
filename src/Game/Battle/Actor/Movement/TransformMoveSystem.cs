using Quarnel.Engine.Space;

namespace Quarnel;

/// <summary>Moves a unit straight over the field, at its own height.</summary>
public class TransformMoveSystem(IActionActor actor) : IMoveSystem
{
    private const float ArrivalDistance = 0.1f;

    private readonly IActionActor _actor = actor;

    /// <summary>The walk under way.</summary>
    private IDisposable? _currentDisposable;
    private float _speed;
    private Vector3? _currentDestination;

    private static BoxCollider? Ground => GameSystem.Instance.InGameModeBase!.Map?.GroundBoxCollider;

    public void Move(Vector3 offset)
    {
        var position = _actor.Transform.Position;
        var goal = new Vector3(position.X + offset.X, offset.Y, position.Z + offset.Z);
        if (Ground is { } ground && _actor is not Unit { CanLeaveField: true })
        {
            // Who comes from beyond the ground flies in at his own pace, and no farther out.
            var beyond = Vector3.Abs(position - Map.ClampPositionToField(position, ground, Vector2.Zero, 0f, 0f));
            goal = Map.ClampPositionToField(goal, ground, beyond.XZO(), 0f, 0f);
        }
        _actor.Transform.Position = position with { X = goal.X, Z = goal.Z };
    }

    /// <summary>On the way already, it only turns to the new place.</summary>
    public void MoveToDestination(Vector3 destination, float speed)
    {
        _speed = speed;
        _currentDestination = destination.XOZ();
        _currentDisposable ??= FrameLoop.Current.Streams.EveryFrame.Subscribe(Walk);
    }

    public void Stop()
    {
        _currentDisposable?.Dispose();
        _currentDisposable = null;
        _currentDestination = null;
    }

    public void Warp(Vector3 warpPosition) => _actor.Transform.Position = warpPosition;

    public void PauseSystem(bool isPause)
    {
        if (isPause)
            Stop();
    }

    private void Walk()
    {
        if (!_actor.IsAlive())
        {
            Stop();
            return;
        }
        if (_actor.IsDie || _currentDestination is not { } destination)
            return;
        var way = (destination - _actor.Transform.Position).XOZ();
        var distance = way.Length();
        if (distance <= ArrivalDistance)
        {
            Move(way);
            Stop();
            return;
        }
        Move(way.Normalized() * MathF.Min(_speed * Time.Delta, distance)); // a stalled frame must not carry it past
    }
}
