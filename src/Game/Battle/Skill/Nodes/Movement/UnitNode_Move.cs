namespace Quarnel;

/// <summary>
/// Walks to a place, along a direction or up to somebody. Succeeds on arrival or when the stamina is spent; fails when the
/// unit can't move, is stuck, or is sent elsewhere.
/// </summary>
public sealed class UnitNode_Move : UnitNode_UseTargetBase
{
    private const float ArrivalSquared = 0.01f;
    private const float _stopMaxTime = 1f;
    private const float _stopRange = 0.75f;

    /// <summary>At the ground's edge a longer one would lead to where no way back to it is found.</summary>
    private const float LongestStep = 4f;

    private Squeeze? _squeeze;
    private CancellationToken _token;
    private Vector3 _startPosition;
    private Vector3 _oldPosition;
    private Vector3 _stopPosition;
    private float _elapsedTime;
    private float _stopRemainTime;
    private bool _spendsStamina;

    /// <summary>An order, whose goal stands in for <see cref="Position"/>. Counts only as a variable of the tree.</summary>
    public SharedMoveCommand? MoveCommand { get; init; }

    public SharedVector3? Position { get; init; }

    /// <summary>Goes to <see cref="Position"/>.</summary>
    public bool UsePosition { get; init; }

    /// <summary>Takes <see cref="Position"/> as a direction, and goes a step that way.</summary>
    public bool UsePositionToDirection { get; init; }

    /// <summary>Goes a step to the side of <see cref="Direction"/>.</summary>
    public bool UseDirection { get; init; }

    public Direction Direction { get; init; }

    /// <summary>Going up to somebody, it stops where the two touch.</summary>
    public bool UseActorSize { get; init; } = true;

    /// <summary>Added to any destination.</summary>
    public SharedVector3? Offset { get; init; }

    /// <summary>How near is near enough.</summary>
    public SharedFloat? MinDistance { get; init; }

    /// <summary>In place of the unit's own, if above 0.</summary>
    public SharedFloat? OverrideSpeed { get; init; }

    /// <summary>Goes straight, and arrives after <see cref="Duration"/>.</summary>
    public bool UseDuration { get; init; }

    public SharedFloat? Duration { get; init; }

    /// <summary>Runs until it is there. Otherwise it only sets off, and the unit walks on by itself.</summary>
    public bool UseUpdateUtillArrive { get; init; }

    /// <summary>Gives up when it is stuck.</summary>
    public bool UseStopTime { get; init; } = true;

    public bool UseStamina { get; init; } = true;

    /// <summary>Slips through between other units.</summary>
    public SharedBool? UseToBeSmall { get; init; }

    /// <summary>Keeps the unit's <c>LastMovePosition</c> where it is.</summary>
    public SharedBool? SavePosition { get; init; }

    public bool IsLookDestination { get; init; }

    public bool ForceRunAnimation { get; init; }

    private Unit Unit => (Unit)Actor;

    private ActorPhysicsSystem PhysicsSystem => Unit.ActorSystems.PhysicsSystem;

    private MoveCommand? Order => MoveCommand.IsNone() ? null : MoveCommand.Value;

    private bool HasOwnSpeed => OverrideSpeed is not { Value: > 0f };

    protected override void OnStart()
    {
        base.OnStart();
        _token = PhysicsSystem.CTSMove.Token;
        _startPosition = _oldPosition = _stopPosition = Actor.Position;
        _stopRemainTime = _stopMaxTime;
        _elapsedTime = 0f;
        _spendsStamina = (Order?.UseStamina ?? UseStamina) && System.InGameModeBase is { IsPlay: true };
        if (UseToBeSmall is { Value: true })
            _squeeze = new Squeeze(Unit);
    }

    protected override NodeStatus OnUpdate()
    {
        if (_token.IsCancellationRequested)
            return NodeStatus.Failure;
        if (SavePosition is { Value: true })
            Unit.LastMovePosition = Actor.Position;
        _elapsedTime += Time.Delta;
        UpdateTarget();
        if (!PhysicsSystem.CanMove || !TryGetDestination(out var destination))
            return NodeStatus.Failure;

        _squeeze?.OnUpdateSetTriggerUnitSmall();
        Animate();
        Walk(destination);
        if (IsLookDestination)
            ActorHelper.Action.LookPosition(Actor, destination);
        var isSpent = SpendStamina(destination);
        _oldPosition = Actor.Position;

        if (isSpent || !UseUpdateUtillArrive || HasArrived(destination))
            return NodeStatus.Success;
        return UseStopTime && IsStuck() ? NodeStatus.Failure : NodeStatus.Running;
    }

    protected override void OnEnd()
    {
        _squeeze?.SetOrigin();
        _squeeze = null;
    }

    private bool TryGetDestination(out Vector3 destination)
    {
        var from = destination = Actor.Position;
        var given = Order?.Destination ?? Position?.Value ?? Vector3.Zero;
        if (UsePosition)
            destination = given;
        else if (UsePositionToDirection)
            destination += given * MathF.Min(GetSpeed() + Actor.SizeRadius, LongestStep);
        else if (UseDirection)
            destination += Direction.ToVector();
        else if (TryGetTargetActor(out var target))
            destination = UseActorSize ? GetTouchingPlace(target) : target.Position;
        else
            return false;
        destination = (destination + (Offset?.Value ?? Vector3.Zero)) with { Y = from.Y };
        return true;
    }

    private Vector3 GetTouchingPlace(IActionActor target) =>
        target.Position - ((target.Position - Actor.Position).Normalized() * (Actor.SizeRadius + target.SizeRadius));

    private float GetSpeed() => HasOwnSpeed ? Actor.Info.MoveSpeed : OverrideSpeed!.Value;

    private void Animate()
    {
        var speed = HasOwnSpeed ? Actor.Info.MoveSpeedRatio : 1f;
        if (ForceRunAnimation)
            Actor.View.ActorAnimationPlayer?.SetAnimationState(AnimationState.Run, speed);
        else
            Actor.View.ActorAnimationPlayer?.SetAnimationSpeed(speed);
    }

    /// <summary>Anew in every frame, so that it follows whoever moves, and a change of speed shows at once.</summary>
    private void Walk(Vector3 destination)
    {
        if (UseDuration)
        {
            var share = Duration is { Value: > 0f } ? MathF.Min(_elapsedTime / Duration.Value, 1f) : 1f;
            PhysicsSystem.Move(Vector3.Lerp(_startPosition, destination, share) - _oldPosition);
        }
        else
        {
            PhysicsSystem.MoveToDestination(destination, GetSpeed() * Actor.View.GetAnimationSpeedRatio());
        }
    }

    /// <returns>whether none is left</returns>
    private bool SpendStamina(Vector3 destination)
    {
        if (!_spendsStamina || Actor.Info.MaxStamina <= 0f)
            return false;
        var stamina = Actor.ActorSystems.StaminaSystem;
        stamina.DecreaseStaminaByDistance(_startPosition.XZO(), destination.XZO(), Actor.Position.XZO(), _oldPosition.XZO());
        return Actor.Info.Stamina <= 0f;
    }

    private bool HasArrived(Vector3 destination)
    {
        var near = MinDistance?.Value ?? 0f;
        return Vector2.DistanceSquared(destination.XZO(), Actor.Position.XZO()) <= (near * near) + ArrivalSquared;
    }

    private bool IsStuck()
    {
        if (Vector3.Distance(Actor.Position, _stopPosition) <= _stopRange)
            return (_stopRemainTime -= Time.Delta) <= 0f;
        (_stopPosition, _stopRemainTime) = (Actor.Position, _stopMaxTime);
        return false;
    }
}
