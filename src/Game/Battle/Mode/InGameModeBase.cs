namespace Quarnel;

/// <summary>The rules of the running battle.</summary>
public abstract class InGameModeBase : GameSystemComponent
{
    public const int EnemyTeam = 1000;
    public const int NeutralityTeam = 2000;

    protected InGameModeState _currentState;

    /// <summary>Everybody who takes part.</summary>
    public List<BaseModePlayerState> PlayerStates { get; } = [];

    public Map? Map { get; protected set; }

    public virtual ModeType ModeType => ModeType.Defense;

    public virtual bool IsPlay => _currentState == InGameModeState.Play;

    public bool IsPlayAndPause => _currentState is InGameModeState.Play or InGameModeState.Pause;

    public virtual bool IsContinue => _currentState == InGameModeState.Continue;

    public virtual bool IsEnd => _currentState is InGameModeState.GameOver or InGameModeState.GameClear;

    /// <summary>Builds the battle; its data is the first argument.</summary>
    public abstract Task Initialize(params object[] args);

    public BaseModePlayerState? GetPlayerState(int playerId) => PlayerStates.Find(state => state.PlayerId == playerId);

    /// <summary>Takes an actor from the pool and lets its life begin.</summary>
    /// <param name="onAfterInit">before the others hear of it</param>
    public IActionActor SpawnActor(ActorSpawnInfo spawnInfo, Vector3 spawnPosition, Action<IActionActor>? onAfterInit = null)
    {
        var template = GetTemplate(spawnInfo);
        var actor = PoolService.SpawnGameObject<IActionActor>(template, spawnPosition)
            ?? throw new InvalidOperationException($"The template '{template}' of actor {spawnInfo.DataId} is no actor");
        ActorInitialize(actor, spawnInfo, onAfterInit);
        return actor;
    }

    public void ActorInitialize(IActionActor actor, ActorSpawnInfo spawnInfo, Action<IActionActor>? onAfterInit)
    {
        actor.Initialize(spawnInfo);
        onAfterInit?.Invoke(actor);
        GameSystem.InGameEvent.DispatchEvent(InGameEventType.ActorSpawn, new InGameEventActorSpawn(actor.Id));
    }

    /// <summary>What an actor is made of.</summary>
    protected virtual string GetTemplate(ActorSpawnInfo spawnInfo) => spawnInfo.TableData.UnitPrefab;

    protected override void OnCreate() => GameSystem.InGameEvent.AddListener(HandleEvent);

    protected override void OnDestroy() => GameSystem.InGameEvent.RemoveListener(HandleEvent);

    protected virtual void HandleEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.RequestActorDestroy && args is [InGameEventRequestActorDestroy request])
            OnRequestDestroy(request.ActorId);
    }

    /// <summary>Destroys who has died, unless its owner sees to that.</summary>
    protected virtual void OnRequestDestroy(int actorId)
    {
        if (!GameSystem.ActionActorContainer.TryGet(actorId, out var actor))
            Log.Error($"{actorId}는 {nameof(ActionActorContainer)}에 존재하지 않는 아이디입니다.");
        else if (!actor.IsSelfDestroy)
            actor.Destroy();
    }
}
