using View;

namespace Quarnel;

/// <summary>A battle that is a series of stages, each played under a rule of its own.</summary>
public abstract partial class InGameModeStage : InGameModeBase
{
    protected RuleBase? _rule;
    protected int _currentStageNum = 1;
    protected ModeDefenseStageGroupData2? _currentStageGroupData;
    protected ModeDefenseStageData2? _currentStageData;

    /// <summary>The current stage's; none before the first.</summary>
    public RuleBase? Rule => _rule;

    public int CurrentStageNum => _currentStageNum;

    public int KillPointToSquareModuleCount { get; set; }

    public int MaxKillPoint => throw new NotImplementedException();

    public bool SubUnitAllDie => CurrentMyUnitCount == 0;

    public StageSequenceComponent Sequence { get; protected set; } = null!;

    public InGameCurrencyComponent Currency { get; } = new();

    public StageRewardComponent Reward { get; private set; } = null!;

    public DefenseDropComponent Drop { get; private set; } = null!;

    public InGameBulletTimeComponent BulletTime { get; private set; } = null!;

    public CancellationToken SceneExitToken { get; private set; }

    public CancellationTokenSource CTSOnBeforeClearStage { get; private set; } = new();

    public CancellationTokenSource CTSOnClearStage { get; private set; } = new();

    public virtual InGameInfoView? InfoView => null;

    public Engine.World.Camera MainCamera => InGameScene.MainCamera;

    public abstract Transform GetVoidFactorTrans();

    public abstract Task OnGameOver(bool isCheckRevival);

    public void OnChangeStage(int stageNum) => throw new NotImplementedException();

    public void SetStartMovementPos(List<Vector3> positions) => throw new NotImplementedException();

    public virtual IActionActor SpawnMyTroop(TroopSettings settings, int spawnIndex, Vector3? position = null, bool isReconnect = false) =>
        throw new NotImplementedException();
}
