using Quarnel.Engine.Space;

namespace InGame.Actor.System;

/// <summary>
/// Everything that moves a unit goes through here: walking, stepping, being pushed, making itself thin among others. Also
/// counts how long it must rest before the player may move it again.
/// </summary>
public partial class ActorPhysicsSystem : GameSystemClass
{
    private Unit? _actor;
    private NavAgent? _navMeshAgent;
    private NavMoveSystem? _navMoveSystem;
    private TransformMoveSystem? _transformMoveSystem;
    private IMoveSystem? _moveSystem;
    private FrameSubscription _steps;
    private Action? _step;
    private bool _isPause;
    private bool _isPlayable;

    public MoveType MoveType { get; private set; }

    /// <summary>Held by whatever forbids it to move. Nothing here asks for it; it only counts in <see cref="CanMove"/>.</summary>
    public ObjectLock LockCanMove { get; } = new();

    /// <summary>The agent's own radius, to which it grows back.</summary>
    public float OriginRadius { get; private set; }

    public float OriginAcceleration { get; private set; }

    /// <summary>Ends when the present move is given up.</summary>
    public CancellationTokenSource CTSMove { get; private set; } = new();

    public bool CanMove => Actor.CanAct && !LockCanMove.IsLock;

    private Unit Actor => _actor ?? throw new InvalidOperationException("The unit has not begun its life");

    private NavAgent Agent => _navMeshAgent!;

    private IMoveSystem Mover => _moveSystem!;

    public void Initialize(Unit actor)
    {
        _actor = actor;
        _navMeshAgent = actor.NavMeshAgent;
        OriginRadius = Agent.Radius;
        OriginAcceleration = Agent.Acceleration;
        _navMoveSystem ??= new NavMoveSystem(Agent, actor);
        _transformMoveSystem ??= new TransformMoveSystem(actor);
        _transformMoveSystem.Stop();
        (_isPause, _isPlayable, _maxMoveCoolTime) = (false, actor.Info.IsPlayable, actor.Info.MaxMoveCoolTime);
        SetMoveSystem(actor.Info.Layer);
        CTSMove = new CancellationTokenSource();
        EndSizeChange();
        _isFullMoveCoolTime = true; // it comes rested, which is no news
        LockCanMove.Reset();
        _steps.Dispose();
        _steps = FrameLoop.Current.Streams.EveryFixedStep.Subscribe(_step ??= FixedUpdate);
    }

    public void Release()
    {
        ClearMoveForce();
        _steps.Dispose();
        _moveSystem?.PauseSystem(true);
        CTSMove.CancelSafe();
        EndSizeChange();
        Agent.Radius = OriginRadius;
    }

    /// <summary>On the ground it walks around things, anywhere else it flies straight.</summary>
    public void SetMoveSystem(Layer layer) => SetMoveSystem(layer == Layer.Ground ? MoveType.NavMeshAgent : MoveType.Transform);

    public void SetMoveSystem(MoveType moveType)
    {
        MoveType = moveType;
        IMoveSystem other;
        (_moveSystem, other) = moveType == MoveType.NavMeshAgent
            ? ((IMoveSystem)_navMoveSystem!, (IMoveSystem)_transformMoveSystem!)
            : (_transformMoveSystem!, _navMoveSystem!);
        other.PauseSystem(true);
        _moveSystem.PauseSystem(false);
    }

    /// <summary>While paused it ignores whatever it is asked.</summary>
    public void PauseSystem(bool isPause)
    {
        _isPause = isPause;
        if (isPause)
            Mover.Stop();
        Mover.PauseSystem(isPause);
    }

    public void Move(Vector3 offset)
    {
        if (!_isPause)
            Mover.Move(offset);
    }

    /// <param name="speed">its own unless given</param>
    public void MoveToDestination(Vector3 destination, float? speed = null)
    {
        if (!_isPause && !IsForceMove)
            Mover.MoveToDestination(destination, speed ?? Actor.Info.MoveSpeed);
    }

    public void Stop()
    {
        if (!_isPause)
            Mover.Stop();
    }

    public void Warp(Vector3 warpPosition)
    {
        if (_isPause)
            return;
        CancelMove();
        Mover.Warp(warpPosition);
    }

    /// <summary>Tells whoever walks it that the way is given up. It doesn't stop by that.</summary>
    public void CancelMove() => CTSMove = Utility.CancelAndRefresh(CTSMove);

    private void FixedUpdate()
    {
        if (IsForceMove)
            ApplyForce();
        // Off the ground it could never walk again, and from out there it would keep its wave from ending.
        if (!_isPlayable && Agent is { IsOn: true, IsOnGround: false })
            Agent.Move(Vector3.Zero);
        ChargeMoveCoolTime();
    }
}
