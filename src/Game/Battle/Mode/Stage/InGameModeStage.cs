using UserData;

namespace Quarnel;

/// <summary>
/// A battle that is a series of stages, each played under a rule of its own: readied, started, played until the rule ends,
/// cleared away, and on to the next.
/// </summary>
public abstract partial class InGameModeStage : InGameModeBase
{
    /// <summary>The lock of the sounds that fall silent when the battle is over.</summary>
    public const string SoundGroup = "InGame";

    protected RuleBase? _rule;
    protected int _currentStageNum = 1;
    protected ModeDefenseStageGroupData2? _currentStageGroupData;
    protected ModeDefenseStageData2? _currentStageData;

    /// <summary>The current stage's; none before the first.</summary>
    public RuleBase? Rule => _rule;

    public int CurrentStageNum => _currentStageNum;

    public bool SubUnitAllDie => CurrentMyUnitCount == 0;

    /// <summary>Ended, lost or left: whatever was under way must not go on to a next step.</summary>
    public bool IsOver => IsEnd || IsContinue || SceneExitToken.IsCancellationRequested;

    public StageSequenceComponent Sequence { get; protected set; } = null!;

    public InGameCurrencyComponent Currency { get; } = new();

    public StageRewardComponent Reward { get; private set; } = null!;

    public DefenseDropComponent Drop { get; private set; } = null!;

    public InGameBulletTimeComponent BulletTime { get; private set; } = null!;

    public BurningTimeComponent BurningTime { get; private set; } = null!;

    public CancellationToken SceneExitToken { get; private set; }

    /// <summary>Ends when the squad has won the stage, before it leaves. Each stage has a new one.</summary>
    public CancellationTokenSource CTSOnBeforeClearStage { get; private set; } = new();

    /// <summary>Ends when the stage is cleared away: for all that lasts one stage. Each stage has a new one.</summary>
    public CancellationTokenSource CTSOnClearStage { get; private set; } = new();

    public virtual InGameInfoView? InfoView => null;

    public virtual string MapName => Table.Config.GetStringData("DefaultMap");

    public Camera MainCamera => InGameScene.MainCamera;

    public override async Task Initialize(params object[] args)
    {
        if (args is not [EnterInGameData entry, ..])
        {
            Log.Warning("DefenseWorldsData is null");
            return;
        }
        SceneExitToken = InGameScene.CTSOnExit?.Token ?? CancellationToken.None;
        SceneExitToken.Register(EndLifetimes);
        if (InGameInputSystem == null)
        {
            InGameInputSystem = new InGameInputSystem(MainCamera, SceneExitToken);
            InGameInputMoveSystem = new InGameInputMoveSystem(InGameInputSystem);
        }
        await base.Initialize(args);
        SoundPlayerManger.Instance.Unlock(SoundGroup);
        KillPointToSquareModuleCount = entry.ModeSettings.KillPointToSquareModuleCount;
        WatchKillPoints();
    }

    public override void Release()
    {
        base.Release();
        EndLifetimes();
        Currency.Release();
        BulletTime?.Release();
    }

    public override bool CanGameOver() => _rule is { IsFailed: true } && !IsEnd && !IsContinue;

    public virtual bool CanNextStage() => _rule is { IsEndRule: true };

    /// <summary>Those of a stage fight for the enemies, unless they are objects: these are neutral or say whose they are.</summary>
    public override ActorSpawnInfo GetSpawnInfo(int unitDataId, int level, int team)
    {
        var row = Table.Actors.ItemMap[unitDataId];
        var side = row.Type != ActorType.Object || row.Tags.Contains(ActorTag.EnemyTeam) ? EnemyTeam + team
            : row.Tags.Contains(ActorTag.MyTeam) ? MyTeam
            : NeutralityTeam;
        return base.GetSpawnInfo(unitDataId, level, side);
    }

    protected override async Task InitComponents()
    {
        Reward = Object.GetOrAdd<StageRewardComponent>();
        Drop = Object.GetOrAdd<DefenseDropComponent>();
        BulletTime = Object.GetOrAdd<InGameBulletTimeComponent>();
        BurningTime = Object.GetOrAdd<BurningTimeComponent>();
        Reward.Initialize(this);
        Drop.Initialize(this, Currency);
        BulletTime.Initialize(this);
        BurningTime.Initialize(InfoView);
        await Currency.Initialize(MyPlayerState.DropItem);
    }

    /// <summary>Each of the long steps leaves the state of play before its first wait, so none is begun twice.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (SceneExitToken.IsCancellationRequested || !IsPlay || _rule == null)
            return;
        _inGameModePlayTime += Time.Delta;
        if (CanGameOver())
            Lose().Forget();
        else if (CanGameClear())
            OnGameClear().Forget();
        else if (CanNextStage())
            OnNextStage(SceneExitToken).Forget();
        else
            OnPlayFrame(_rule);
    }

    /// <summary>A frame of a stage that is neither won nor lost.</summary>
    protected virtual void OnPlayFrame(RuleBase rule)
    {
        rule.Update(Time.Delta);
        if (CanStartWaveBurningTime())
            (_waveBurningTask = StartWaveBurningTime(CTSOnClearStage.Token)).Forget();
        LimitPlayableUnitPosition();
    }

    protected override void HandleEvent(InGameEventType type, object[] args)
    {
        base.HandleEvent(type, args);
        switch (type)
        {
            case InGameEventType.GamePause:
                HandleGamePause(args);
                break;
            case InGameEventType.StartStage when !IsOver:
                HandleStartStage(args);
                break;
            case InGameEventType.NextWave:
                HandleNextWave((int)args[0], (int)args[1], (bool)args[2]);
                break;
            case InGameEventType.GameContinue:
                HandleGameContinue(args);
                break;
            case InGameEventType.CollectFieldItem:
                HandleCollectFieldItem(args);
                break;
            case InGameEventType.VoidFactorActive:
                HandleVoidFactorActive(args);
                break;
        }
    }

    protected override void HandleEvent(ActorEventParam param, object[] args)
    {
        base.HandleEvent(param, args);
        if (param is ActorEventAttack attack)
            CountKills(attack);
    }

    protected virtual void HandleNextWave(int waveIndex, int waveCount, bool hasFieldMonster) { }

    protected override void OnReceiveModeMissionEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.BeforeClearStage && _rule is RuleWave) // a talk on the road is no fight
            BattleMissions.CountSurvivors(this);
    }

    protected override void OnReceiveModeMissionEvent(ActorEventParam param, object[] args) => BattleMissions.Count(this, param);

    /// <summary>A listener's failure is logged: it must not cut the course of the battle short.</summary>
    protected void Announce(InGameEventType type, params object[] args) =>
        Guard.Run(() => GameSystem.InGameEvent.DispatchEvent(type, args));

    private void EndLifetimes()
    {
        _rule?.Release();
        CTSOnBeforeClearStage.CancelSafe();
        CTSOnClearStage.CancelSafe();
        DropKillPointOffer();
    }
}
