using EnterInGameData = UserData.EnterInGameData;

namespace Quarnel;

/// <summary>
/// The running battle: its state, its players, its map and its actors. It has no course of its own; the modes build theirs
/// on its hooks.
/// </summary>
public abstract partial class InGameModeBase : GameSystemComponent
{
    public const int EnemyTeam = 1000;
    public const int NeutralityTeam = 2000;

    /// <summary>Fights the squad and its enemies alike.</summary>
    public const int RivalTeam = EnemyTeam + 1;

    /// <summary>The tag of the input bridges that move troops.</summary>
    public const string MoveInput = "InGameCharacter";

    /// <summary>The tag of the input bridges that aim skills and the tactical weapon.</summary>
    public const string SkillInput = "InGameUI";

    protected InGameModeState _oldState;
    protected InGameModeState _currentState;
    protected float _inGameModePlayTime;

    private string? _currentMapName;

    /// <summary>The enemies, the neutral side, the player.</summary>
    public List<BaseModePlayerState> PlayerStates { get; } = [];

    /// <summary>The battle's own copy of what it was entered with; an empty one until then.</summary>
    public BaseModePlayerState MyPlayerState { get; set; } = new DefenseModePlayerState();

    public BaseModePlayerState? NeutralPlayerState { get; set; }

    /// <summary>What is given when the stage is over.</summary>
    public InGameRewardData RewardData { get; } = new();

    public Map? Map { get; protected set; }

    public InGameInputSystem? InGameInputSystem { get; protected set; }

    public InGameInputMoveSystem? InGameInputMoveSystem { get; protected set; }

    public virtual ModeType ModeType => ModeType.Defense;

    public virtual int MyTeam => MyPlayerState.Team;

    public virtual int EnemyPlayerId => EnemyTeam;

    public virtual int NeutralPlayerId => NeutralityTeam;

    public InGameModeState State => _currentState;

    public virtual bool IsPlay => _currentState == InGameModeState.Play;

    public bool IsPause => _currentState == InGameModeState.Pause;

    /// <summary>The fight goes on, or stands still in a pause. One that began between two fights is none.</summary>
    public bool IsPlayAndPause => (IsPause ? _oldState : _currentState) == InGameModeState.Play;

    public virtual bool IsContinue => _currentState == InGameModeState.Continue;

    public virtual bool IsEnd => _currentState is InGameModeState.GameOver or InGameModeState.GameClear;

    /// <summary>Seconds of game time, those before an interruption among them.</summary>
    public float InGameModePlayTime => _inGameModePlayTime;

    public SquadModuleSystem? MySquadModuleSystem => MyPlayerState.SquadModuleSystem;

    public IInGameScene InGameScene => GameSystem.InGameScene ?? throw new InvalidOperationException("The current scene is no battle");

    public InGameView View => InGameScene.View;

    public virtual GameObject MapRoot => InGameScene.MapRoot;

    public virtual GameObject UIRoot => InGameScene.UIRoot_1;

    public ActionActorContainer ActionActorContainer => GameSystem.ActionActorContainer;

    /// <summary>Builds the battle; the first argument is its <see cref="EnterInGameData"/>.</summary>
    public virtual async Task Initialize(params object[] args)
    {
        var settings = ((EnterInGameData)args[0]).ModeSettings;
        _inGameModePlayTime = settings.PlayTime;

        // What it was entered with may be the stored record itself, which a revival goes back to.
        var state = settings.BaseMyPlayerState.CopyForBattle();
        state.SquadModuleSystem = new SquadModuleSystem(state);
        InitPlayerInfos(state);
        await InitComponents();
        SetState(InGameModeState.Init);
        GameSystem.InGameEvent.AddListener(HandleEvent);
    }

    public virtual void Release() => GameSystem.InGameEvent.RemoveListener(HandleEvent);

    public BaseModePlayerState? GetPlayerState(int playerId)
    {
        foreach (var state in PlayerStates)
        {
            if (state.PlayerId == playerId)
                return state;
        }
        return null;
    }

    public void InitPlayerInfos(BaseModePlayerState myPlayerState)
    {
        OnInitPlayerInfos(myPlayerState);
        foreach (var state in PlayerStates)
            GameSystem.Alliance.AddTeam(state.Team);

        // Or the waves would fight those who stood on the field before them, and break the squad's crates.
        const int FieldEnemyTeam = EnemyTeam + RuleBase.FieldTeam;
        GameSystem.Alliance.AddAlliance(FieldEnemyTeam, EnemyTeam);
        GameSystem.Alliance.AddAlliance(EnemyTeam, FieldEnemyTeam);
    }

    /// <returns>false when it is in that state already, or has ended</returns>
    public virtual bool SetState(InGameModeState state)
    {
        Log.Info($"SetState : {_currentState} -> {state}");
        if (IsEnd || state == _currentState)
            return false;
        (_oldState, _currentState) = (_currentState, state);
        Log.Info($"SetState : {state}");
        return true;
    }

    public virtual Task OnStartGame() => Task.CompletedTask;

    /// <summary>Leaves the battle.</summary>
    public virtual Task OnEndGame() => Task.CompletedTask;

    /// <param name="duration">real seconds in which time comes to rest, or to life again</param>
    public virtual void OnPauseGame(bool isPause, float duration) { }

    public virtual bool CanGameClear() => false;

    public virtual bool CanGameOver() => false;

    /// <param name="hour">of the day, whose light lies on the map; none leaves it in its own</param>
    public void RefreshMap(string? mapName, string? hour = null)
    {
        if (!string.IsNullOrEmpty(mapName) && mapName != _currentMapName)
        {
            _currentMapName = mapName;
            PoolService.PushToPool(Map?.Object);
            Map = null;
            Map = SpawnMap(mapName);
        }
        Map?.SetHour(hour);
    }

    public Map SpawnMap(string mapName) => PoolService.SpawnGameObject<Map>(mapName, parent: MapRoot)
        ?? throw new InvalidOperationException($"There is no map '{mapName}'");

    public virtual void SetInputAllActive(bool isActive)
    {
        Log.Info($"SetInputAllActive : {isActive}");
        SetInputActive(MoveInput, isActive);
        SetInputActive(SkillInput, isActive);
    }

    public virtual void SetInputActiveMove(bool isActive)
    {
        Log.Info($"SetInputActiveMove : {isActive}");
        SetInputActive(MoveInput, isActive);
    }

    public virtual void SetInputActiveSkill(bool isActive) => SetInputActive(SkillInput, isActive);

    protected override void OnCreate()
    {
        GameSystem.InGameEvent.AddListener(HandleEvent);
        GameSystem.ActorEvent.AddListener(HandleEvent);
    }

    protected override void OnUpdate() => InGameInputMoveSystem?.CheckUnitDie();

    protected override void OnDestroy() => Release();

    protected virtual Task InitComponents() => Task.CompletedTask;

    protected virtual void OnInitPlayerInfos(BaseModePlayerState myPlayerState)
    {
        MyPlayerState = myPlayerState;
        NeutralPlayerState = MakeOtherPlayer(NeutralPlayerId, NeutralityTeam);
        PlayerStates.Clear();
        PlayerStates.AddRange([MakeOtherPlayer(EnemyPlayerId, EnemyTeam), NeutralPlayerState, myPlayerState]);
    }

    /// <summary>The enemies or the neutral side, who bring nothing along.</summary>
    protected virtual BaseModePlayerState MakeOtherPlayer(int playerId, int team) =>
        new DefenseModePlayerState { PlayerId = playerId, Team = team };

    /// <summary>Switching off also ends a drag that is going on.</summary>
    protected void SetInputActive(string tag, bool isActive)
    {
        if (isActive)
            GameSystem.InputManager.ResumeInputBridges(tag);
        else
            GameSystem.InputManager.PauseInputBridges(tag, isCancel: true);
    }

    protected virtual void HandleEvent(InGameEventType type, object[] args)
    {
        OnReceiveModeMissionEvent(type, args);
        switch (type, args)
        {
            case (InGameEventType.RequestDropItem, [InGameEventRequestDropItem request, ..]):
                OnReceiveRequestDropItem(request);
                break;
            case (InGameEventType.ActorSpawn, [InGameEventActorSpawn spawn, ..]) when FindOrComplain(spawn.ActorId) is { } actor:
                OnSpawnActionActor(actor);
                break;
            case (InGameEventType.RequestActorDestroy, [InGameEventRequestActorDestroy request, ..]):
                OnRequestDestroy(request.ActorId);
                break;
            case (InGameEventType.ActorDestroy, [InGameEventActorDestroy end, ..]) when FindOrComplain(end.ActorId) is { } actor:
                _subUnits.Remove(actor);
                OnDestroyActionActor(actor);
                break;
        }
    }

    protected virtual void HandleEvent(ActorEventParam param, object[] args)
    {
        OnReceiveModeMissionEvent(param, args);
        if (param is ActorEventDie && FindOrComplain(param.ActorId) is { } actor)
            OnDieActionActor(actor);
    }

    protected virtual void OnReceiveRequestDropItem(InGameEventRequestDropItem request) { }

    protected virtual void OnReceiveModeMissionEvent(ActorEventParam param, object[] args) { }

    protected virtual void OnReceiveModeMissionEvent(InGameEventType type, object[] args) { }
}
