namespace InGame.Actor;

/// <summary>Base of most modules: override the hooks that begin with "On".</summary>
public abstract class ActorModule<TActorModuleStats>(TActorModuleStats info) : IActorModule, IModuleEventLister
{
    private ModuleSystem? _system;
    private StatContainer<ExternalStatType>? _statContainer;
    private CancellationTokenSource? _untilKilled;
    private bool _isKilled;

    public TActorModuleStats Info { get; } = info;

    public ModuleSystem System => _system ?? throw new InvalidOperationException($"{GetType().Name} is used before its start");

    public bool IsPause { get; private set; }

    public IActionActor Actor => System.Actor;

    /// <summary>
    /// For every wait of a module: it ends when the module is taken off or its actor returns to the pool. The actor's
    /// <c>Id</c> and <c>IsAlive</c> can't tell that, they still hold there. A death that can be revived doesn't end it.
    /// </summary>
    protected CancellationToken KillToken => _isKilled ? new CancellationToken(canceled: true) : (_untilKilled ??= new()).Token;

    /// <summary>What it adds to its actor's stats, as a source named after its class. Who sets values resets them in the end.</summary>
    protected StatContainer<ExternalStatType> OwnStats =>
        _statContainer ??= Actor.Info.ExternalStatGroup.GetOrCreateStatContainer(GetType().Name);

    public virtual void Reload() => OnReload();

    public virtual void SetAnimationState(AnimationState animationState) => OnSetAnimationState(animationState);

    public virtual void Start(ModuleSystem system, bool isReconnect)
    {
        _system = system;
        IsPause = _isKilled = false;
        OnStart(isReconnect);
        OnStart();
    }

    public virtual void Pause(bool isPause)
    {
        if (IsPause == isPause)
            return;
        IsPause = isPause;
        OnPause(isPause);
    }

    public virtual bool NeedsFrames(IActionActor actor) => true;

    public virtual void Update() => OnUpdate();

    public virtual void Kill()
    {
        var untilKilled = _untilKilled;
        (_isKilled, _untilKilled) = (true, null);
        untilKilled?.Cancel();
        OnKill();
    }

    public virtual void ActorEvent(ActorEventParam param, object[] args) => OnActorEvent(param, args);

    public virtual void MyActorEvent(ActorEventParam param, object[] args) => OnMyActorEvent(param, args);

    public virtual void InGameEvent(InGameEventType type, object[] args) => OnInGameEvent(type, args);

    public virtual void TriggerEnter(GameObjectTriggerInfo triggerInfo) => OnTriggerEnter(triggerInfo);

    public virtual void Die() => OnDie();

    protected virtual void OnStart(bool isReconnect) { }

    protected virtual void OnStart() { }

    protected virtual void OnUpdate() { }

    protected virtual void OnPause(bool isPause) { }

    protected virtual void OnKill() { }

    protected virtual void OnActorEvent(ActorEventParam param, object[] args) { }

    protected virtual void OnMyActorEvent(ActorEventParam param, object[] args) { }

    protected virtual void OnInGameEvent(InGameEventType type, object[] args) { }

    protected virtual void OnTriggerEnter(GameObjectTriggerInfo triggerInfo) { }

    protected virtual void OnDie() { }

    protected virtual void OnReload() { }

    protected virtual void OnSetAnimationState(AnimationState animationState) { }
}
