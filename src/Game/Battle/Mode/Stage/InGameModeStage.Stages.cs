using static InGame.StageSequenceComponent;

namespace Quarnel;

// From one stage to the next: the steps that the modes put together.
public abstract partial class InGameModeStage
{
    /// <summary>Lets what was set off by the last kill reach the rewards.</summary>
    private const int SettleFrames = 3;

    /// <summary>The map's places for the troops.</summary>
    protected List<Vector3> _defaultStartMovement = [];

    /// <summary>Where the player deployed them last.</summary>
    protected List<Vector3>? _recordedStartMovementPos;

    /// <summary>Nothing is being given, about to be offered or asked.</summary>
    protected virtual bool IsSettled =>
        !Reward.IsRewarding && _disposableKillPointAddTo == null && GameSystem.Popup.GetPopupCount() == 0 && !IsPause;

    public void SetStartMovementPos(List<Vector3> positions) => _recordedStartMovementPos = positions;

    /// <summary>For developers: goes on with that stage.</summary>
    public void OnChangeStage(int stageNum)
    {
        SetState(InGameModeState.Idle);
        _rule?.Release();
        DestroyActor<IActionActor>(EnemyPlayerId);
        DestroyActor<IActionActor>(NeutralPlayerId);
        _currentStageNum = stageNum - 1;
        OnNextStage(SceneExitToken).Forget();
    }

    protected virtual void RefreshStage(int stageNum) => _currentStageNum = stageNum;

    /// <summary>The modes make the rule; this tells everybody of it.</summary>
    protected virtual Task RefreshRule()
    {
        RefreshTotalKillPoint();
        Announce(InGameEventType.InitRule, _rule!);
        return Task.CompletedTask;
    }

    /// <summary>Lets the rule place what stands on the field, and makes it the current one.</summary>
    protected async Task InstallRule(RuleBase rule, int level)
    {
        using (SceneExitToken.Register(rule.Release))
            await rule.Initialize(level, _currentStageGroupData?.LevelList ?? [0]);
        _rule?.Release();
        _rule = rule;
    }

    protected virtual Task OnReadyStage(CancellationToken ended)
    {
        Announce(InGameEventType.BeforeStartStage);
        OnResetMyUnit();
        _absorbing.Clear();
        return Task.CompletedTask;
    }

    protected virtual void HandleStartStage(object[] args) => OnStartStage(SceneExitToken).Forget();

    /// <summary>Lets the rule play.</summary>
    protected abstract Task OnStartStage(CancellationToken ended);

    /// <summary>The modes end the stage and choose the next; this readies it.</summary>
    protected virtual async Task OnNextStage(CancellationToken ended)
    {
        _stageDieMonsterCount = 0;
        _stageDropItemDic.Clear();
        await RefreshRule();
        if (!IsOver)
            await OnReadyStage(ended);
    }

    /// <summary>The first step after a stage: the player's hands are taken off, and he is given all that is due.</summary>
    protected async Task SettleStage(CancellationToken ended)
    {
        SetState(InGameModeState.Idle);
        TakeControlAway();
        CTSOnBeforeClearStage = Utility.CancelAndRefresh(CTSOnBeforeClearStage);
        await Wait.Frames(SettleFrames, ended).Quietly();
        await WaitUntilSettled(ended);
        await Reward.OnGiveReward(RewardData);
        RewardData.Clear();
        await WaitUntilSettled(ended);
        TakeControlAway();
    }

    /// <summary>The second step: the squad leaves, and all that belonged to the stage goes.</summary>
    protected async Task ClearStageAway(CancellationToken ended)
    {
        await Sequence.OnSequence(SequenceState.NextStage, ended);
        if (IsOver)
            return;
        PauseModulesBetweenStages();
        Announce(InGameEventType.ClearStage);

        // Some of those who are met speak only now, and must still be there to be answered.
        await WaitUntilSettled(ended);
        if (IsOver)
            return;
        CTSOnClearStage = Utility.CancelAndRefresh(CTSOnClearStage);
        TryBetweenStages("DestroyActor<IActionActor>(EnemyPlayerId)", () => DestroyActor<IActionActor>(EnemyPlayerId));
        TryBetweenStages("DestroyActor<IActionActor>(NeutralPlayerId)", () => DestroyActor<IActionActor>(NeutralPlayerId));
        TryBetweenStages("DestroyActor(ActorType.Object)", () => DestroyActor(ActorType.Object));
        await Wait.NextFrame(ended).Quietly(); // the next stage's making fills a frame of its own
    }

    protected virtual void PauseModulesBetweenStages()
    {
        foreach (var unit in SubUnits)
            PauseModules(unit, true, nameof(OnNextStage));
    }

    /// <summary>Whatever fails here, the next stage must come.</summary>
    protected static void TryBetweenStages(string name, Action step)
    {
        try
        {
            step();
            Log.Info(name);
        }
        catch (Exception failure)
        {
            Log.Error($"OnNextStage {failure}");
        }
    }

    protected void TakeControlAway()
    {
        BulletTime.BulletTimeEnd();
        SetInputAllActive(false);
    }

    private async Task WaitUntilSettled(CancellationToken ended) => await Wait.Until(() => IsOver || IsSettled, ended).Quietly();
}
