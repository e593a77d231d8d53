namespace InGame;

public enum RulueState { None, Ready, Start, Stop, Success, Failed }

/// <summary>
/// How one stage is played, won and lost. It never drives the mode, the mode asks it. Its states change one at a time,
/// each behind a step that may take a while.
/// </summary>
public abstract class RuleBase(InGameModeBase mode, ModeDefenseStageData2 stageData)
{
    /// <summary>Of those who stand on the field before play, counted from the enemies' team.</summary>
    public const int FieldTeam = -1;

    protected readonly List<IActionActor> _fieldActors = [];
    protected readonly CancellationTokenSource _cts = new();
    protected IReadOnlyList<int> _waveLevelList = [];

    private readonly Queue<RulueState> _stateQueue = [];
    private readonly HashSet<int> _observedActorIdList = [];

    /// <summary>The state that it is on its way to.</summary>
    private RulueState _beforeState;

    public int Level { get; private set; }

    public RulueState State { get; private set; }

    public float PlayTime { get; private set; }

    /// <summary>Ends the spawning of those who are met.</summary>
    public CancellationToken SceneExitToken { get; set; }

    public bool IsPlaying => State == RulueState.Start || _beforeState == RulueState.Start;

    public bool IsEndRule => IsSuccess || IsFailed;

    public bool IsSuccess => State == RulueState.Success;

    public bool IsFailed => State == RulueState.Failed;

    public DefenseStageType StageType => stageData.StageType;

    public abstract int TotalActorCount { get; }

    /// <summary>How much of the stage lies behind, from 0 to 1.</summary>
    public virtual float Progress => 0f;

    /// <summary>The stage drags on.</summary>
    public virtual bool IsTimeOver => false;

    protected InGameModeBase InGameModeDefenseBase => mode;

    protected GameSystem System => mode.GameSystem;

    /// <summary>Ends when all that stands on the field before play is there.</summary>
    /// <param name="waveLevelList">added to the level: for the field's units, then for each wave</param>
    public Task Initialize(int level, IReadOnlyList<int> waveLevelList)
    {
        Level = level;
        _waveLevelList = waveLevelList;
        return SetState(RulueState.Ready);
    }

    public virtual void OnPlayRule()
    {
        SetState(RulueState.Start).Forget();
        foreach (var actor in _fieldActors)
            actor.SetCanAct(true, this, immediateCancelBt: false);
        _fieldActors.Clear();
    }

    public virtual void OnStopRule() => SetState(RulueState.Stop).Forget();

    public virtual void Update(float deltaTime)
    {
        if (IsPlaying)
            PlayTime += deltaTime;
    }

    /// <summary>Ends all its spawning and waiting.</summary>
    public void RuleCancel() => _cts.CancelSafe();

    public virtual void Release()
    {
        _observedActorIdList.Clear();
        RuleCancel();
    }

    /// <summary>While another change is under way, this one waits its turn, and the task ends at once.</summary>
    public Task SetState(RulueState state)
    {
        if (state == State || state == _beforeState)
            return Task.CompletedTask;
        if (_beforeState == RulueState.None)
            return ChangeState(state);
        if (!_stateQueue.Contains(state)) // it is asked for in every frame
            _stateQueue.Enqueue(state);
        return Task.CompletedTask;
    }

    protected virtual Task OnBeforeReady() => Task.CompletedTask;

    protected virtual Task OnBeforeStart() => Task.CompletedTask;

    protected virtual Task OnBeforeStop() => Task.CompletedTask;

    protected virtual Task OnBeforeClear()
    {
        // Whoever fails to take the news must not keep the stage from ending.
        Guard.Run(System, static system => system.InGameEvent.DispatchEvent(InGameEventType.BeforeClearStage));
        return Task.CompletedTask;
    }

    protected virtual Task OnBeforeFailed() => Task.CompletedTask;

    protected virtual void OnReady() { }

    protected virtual void OnStart() { }

    protected virtual void OnStop() { }

    protected virtual void OnClear() { }

    protected virtual void OnFailed() { }

    /// <summary>Places those who have points of their own, and holds them still until play begins.</summary>
    protected async Task OnSpawnFieldActorGroupAsync(ModeDefenseActorGroupData? group, CancellationToken ended)
    {
        if (group == null)
            return;
        Log.Info(nameof(OnSpawnFieldActorGroupAsync));
        _fieldActors.Clear();
        foreach (var (id, position) in GetFieldPlaces(group))
        {
            var actor = await SpawnActor(id, Level, position, FieldTeam, ended);
            if (ended.IsCancellationRequested)
                return;
            if (actor != null)
                HoldUntilPlay(actor);
        }
    }

    protected void HoldUntilPlay(IActionActor actor)
    {
        actor.SetCanAct(false, this, immediateCancelBt: false);
        _fieldActors.Add(actor);
    }

    protected static IEnumerable<(int Id, Vector3 Position)> GetFieldPlaces(ModeDefenseActorGroupData group) => group.ActorData
        .Where(static entry => entry.SpawnType == ActorSpawnType.Field)
        .SelectMany(static entry => (entry.FieldSpawnPoints ?? []).Take(entry.Count).Select(point => (entry.Id, point)));

    /// <summary>None when it was cut short, or can't be made: the stage goes on without it, or it would never end.</summary>
    protected async Task<IActionActor?> SpawnActor(int actorId, int level, Vector3 position, int team, CancellationToken ended)
    {
        try
        {
            var spawnInfo = mode.GetSpawnInfo(actorId, level, team);
            var actor = await mode.SpawnActorAsync(spawnInfo, position, ended);
            if (_observedActorIdList.Add(actorId))
                System.GameSystemEvent.DispatchEvent(GameSystemEventType.ObservedActor, actorId);
            return actor;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error($"Actor {actorId} of stage {stageData.StageName} can't be spawned: {failure}");
            return null;
        }
    }

    private async Task ChangeState(RulueState state)
    {
        _beforeState = state;
        try
        {
            await RunBeforeHook(state);
            (State, _beforeState) = (state, RulueState.None);
            RunHook(state);
        }
        finally
        {
            // After a failure too, or the rule would be on its way for ever.
            _beforeState = RulueState.None;
            while (_beforeState == RulueState.None && _stateQueue.TryDequeue(out var next))
                SetState(next).Forget();
        }
    }

    private Task RunBeforeHook(RulueState state) => state switch
    {
        RulueState.Ready => OnBeforeReady(),
        RulueState.Start => OnBeforeStart(),
        RulueState.Stop => OnBeforeStop(),
        RulueState.Success => OnBeforeClear(),
        RulueState.Failed => OnBeforeFailed(),
        _ => Task.CompletedTask,
    };

    private void RunHook(RulueState state)
    {
        Action? hook = state switch
        {
            RulueState.Ready => OnReady,
            RulueState.Start => OnStart,
            RulueState.Stop => OnStop,
            RulueState.Success => OnClear,
            RulueState.Failed => OnFailed,
            _ => null,
        };
        hook?.Invoke();
    }
}
