/*
 * Carries the battle from one stage to the next. RefreshStage picks the data of a stage and
 * RefreshRule builds the rule from it, so the data must be chosen first. OnReadyStage,
 * HandleStartStage and OnStartStage then take the squad from deployment into play. OnNextStage
 * closes the stage, finds the next number, loads it and saves before it hands over to the base.
 * Stage numbers start at 1, while the list of stage groups starts at 0.
 */
using static InGame.StageSequenceComponent;

namespace Quarnel;

public partial class InGameModeDefense
{
    private const int NoStage = -1;

    /// <summary>
    /// Asks the rule and not the stage data, so it is false as long as there is no rule.
    /// </summary>
    private bool IsWaveStage => _rule?.StageType == DefenseStageType.Wave;

    /// <summary>The first one after it that is meant for this player; -1 when there is none.</summary>
    public int GetNextStageNum(int stageNum)
    {
        for (var next = stageNum + 1; next <= LastStageNumber; next++)
        {
            // Stage 1 is entry 0 of the list, hence the minus one.
            var trigger = _worldData!.StageGroupDataList[next - 1].StageTriggerType;
            // The trigger is checked against the stage the squad is in now, not against the
            // candidate.
            if (WorldRecords.CanStageTrigger(trigger, CurrentWorldId, RegionIndex, _currentStageNum))
                return next;
        }
        return NoStage;
    }

    protected override void RefreshStage(int stageNum)
    {
        base.RefreshStage(stageNum);
        var world = _worldData!;
        var group = _currentStageGroupData = world.StageGroupDataList[stageNum - 1];
        // On a group without a stage, the group is already the new one, but stage data, shown
        // numbers and map stay as they were.
        if (group.StageDataList is not { } stage)
        {
            Log.Error("RefreshStage Error");
            return;
        }
        _currentStageData = stage is ModeDefenseMeetStageData meeting ? ChooseMeeting(group, meeting) : stage;

        // One trigger serves both numbers, so that the stage shown and the total count the same
        // set of stages.
        var trigger = WorldRecords.GetTrigger(InGameInfo);
        CurrentBattleStageNum = world.GetStageViewNum(stageNum, trigger);
        TotalBattleStageNum = world.TotalBattleStageCount(trigger);
        Announce(InGameEventType.InitStage, InGameInfo.Name, CurrentBattleStageNum, TotalBattleStageNum);
        RefreshMap(world.MapOf(group), world.HourOf(group));
    }

    /// <summary>
    /// Whatever isn't a meeting must be wave data, or the cast throws. A missing group counts as
    /// level 0.
    /// </summary>
    protected override async Task RefreshRule()
    {
        RuleBase rule = _currentStageData is ModeDefenseMeetStageData meeting
            ? new DefenseRuleMeet(this, meeting) { SceneExitToken = SceneExitToken }
            : new DefenseRuleWave(this, (ModeDefenseWaveStageData)_currentStageData!);
        await InstallRule(rule, _currentStageGroupData?.Level ?? 0);
        await base.RefreshRule();
    }

    protected override async Task OnReadyStage(CancellationToken ended)
    {
        await base.OnReadyStage(ended);
        if (ReadyLesson(ended) is { } lesson)
        {
            // A lesson runs the ready sequence and makes the announcement itself; going on from
            // here would do both twice.
            await lesson;
            return;
        }
        await Sequence.OnSequence(SequenceState.ReadyStage, ended);
        if (!ended.IsCancellationRequested)
            AnnounceReady();
    }

    /// <summary>A fight waits for the player to deploy; a meeting begins at once.</summary>
    protected void AnnounceReady()
    {
        if (IsOver || _rule == null)
            return;
        if (IsWaveStage)
            SetInputActiveMove(true);
        Announce(IsWaveStage ? InGameEventType.ReadStage : InGameEventType.StartStage, _rule);
    }

    /// <param name="args">a second one that is true leaves the squad where it stands</param>
    protected override void HandleStartStage(object[] args)
    {
        base.HandleStartStage(args);
        if (IsWaveStage && !GameSystem.UserData.Tutorial.IsPlayingTutorial)
            SetInputAllActive(true);
        // Only a second argument that is exactly true counts: with one argument, or false in that
        // place, this is a fresh start.
        var isContinue = args is [_, true, ..];
        // Must come before OnStartMyUnit, which warps each troop to the recorded place; otherwise
        // they would jump back to the deployment before this one.
        if (IsWaveStage && !isContinue)
            RecordFormation();
        OnStartMyUnit(isContinue);
    }

    protected override async Task OnStartStage(CancellationToken ended)
    {
        await Sequence.OnSequence(SequenceState.StartStage, SceneExitToken);
        _rule?.OnPlayRule();
        SetState(InGameModeState.Play);
        // The number shown to the player is compared, so a meeting ahead of the first fight
        // doesn't use up the gift.
        if (IsWaveStage && CurrentBattleStageNum == 1 && MyPlayerState.FindTechnology(Technology.PreSquadModUnlock) != null)
        {
            // One pick, plus one for each count of the second technology: a count of 2 gives 3
            // picks.
            var picks = 1 + (MyPlayerState.FindTechnology(Technology.PreSquadModLimitUp)?.Count ?? 0);
            Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.Squadmodule_Choice, Count: picks));
        }
    }

    protected override async Task OnNextStage(CancellationToken ended)
    {
        PoolService.PoolClearIfHasNoRefCnt();
        var next = GetNextStageNum(_currentStageNum);
        if (next == NoStage)
        {
            OnGameClear().Forget();
            return;
        }
        // The battle can end during these awaits, so IsOver is asked before the field is cleared
        // and again before the next stage is loaded.
        await SettleStage(ended);
        EndLessonsOfStage();
        await TeachWeapons(ended);
        if (!IsOver)
            await ClearStageAway(ended);
        if (IsOver)
            return;
        TryBetweenStages(nameof(RefreshStage), () => RefreshStage(next));

        // With the new number, but before anything of the new stage has happened: that is where a resumed battle begins.
        RecordEntry();
        ModeSetting.Save(this);
        await base.OnNextStage(ended);
    }

    /// <summary>
    /// The rover's modules stay paused until OnStartMyUnit lets them run again.
    /// </summary>
    protected override void PauseModulesBetweenStages()
    {
        base.PauseModulesBetweenStages();
        MyRcr?.ActorSystems.ModuleSystem.Pause(true);
    }

    /// <summary>
    /// Draws one of the group's meetings that hasn't been had yet. With ids 7, 8 and 9 and 7
    /// already noted, the dice choose between 8 and 9.
    /// </summary>
    private ModeDefenseMeetStageData ChooseMeeting(ModeDefenseStageGroupData2 group, ModeDefenseMeetStageData own)
    {
        List<ModeDefenseMeetStageData> all = [.. group.MeetStageDataList.Prepend(own).OfType<ModeDefenseMeetStageData>()];

        // A resumed battle begins in the stage that was saved last, with whoever had been chosen for it then.
        if (_rule == null && _notOverlapMeetIdList is [.., var last] && all.Find(meeting => meeting.FirstObjectId == last) is { } same)
            return same;
        // A meeting without an id can't be noted, so it stays in the draw.
        var unmet = all.FindAll(meeting => meeting.FirstObjectId is not { } id || !_notOverlapMeetIdList.Contains(id));
        // When all have been met, the stage's own meeting is repeated, so the stage is never left
        // without one.
        if (unmet.Count == 0)
            return own;
        var chosen = unmet[Dice.Range(0, unmet.Count)];
        if (!group.IsOverlap && chosen.FirstObjectId is { } met)
            _notOverlapMeetIdList.Add(met);
        return chosen;
    }
}
