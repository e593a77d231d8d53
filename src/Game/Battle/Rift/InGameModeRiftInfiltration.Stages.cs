using static InGame.StageSequenceComponent;

namespace Quarnel;

// Each stage is drawn by chance, and is longer and harder than the last. Before each of the first ones the squad grows.
public partial class InGameModeRiftInfiltration
{
    private const int RememberedStages = 2;
    private const int LevelsPerSquaredStage = 25;
    private const int ModulesForNewcomer = 5;
    private const float MachineLandingSeconds = 2.8f;
    private const float PodFallSeconds = 2f;
    private const float ZoomSeconds = 1f;
    private const float MountingSeconds = 1.5f;

    private List<int> _recordStageIndexList = [];

    /// <summary>Lets the player watch a new weapon being mounted.</summary>
    private float _expansionWaitTimeS;

    /// <summary>The stage groups that were drawn last, the oldest first.</summary>
    public IReadOnlyList<int> RecordStageIndexList => [.. _recordStageIndexList];

    private bool CanAddTroop =>
        SubUnits.Count < Math.Min(_riftInfiltrationTableData.MaxTroopCount, GameSystem.UserData.Troops.TroopDataList.Count);

    public static int GetWaveCount(int stageNum) => stageNum + 2;

    /// <summary>The waves that lie behind the squad: those of all earlier stages, and those before the one of the latest kill.</summary>
    public int GetTotalWave() =>
        Enumerable.Range(1, Math.Max(_currentStageNum - 1, 0)).Sum(GetWaveCount) + Math.Max(GetWaveOfLatestKill() - 1, 0);

    public override IActionActor SpawnMyTroop(TroopSettings settings, int spawnIndex, Vector3? position = null, bool isReconnect = false)
    {
        var troop = base.SpawnMyTroop(settings, spawnIndex, position, isReconnect);
        if (!isReconnect)
            PodLanding.Play(troop, this, null, SceneExitToken).Forget();
        return troop;
    }

    public void HandleRewardExpansionEquipped(Expansion id)
    {
        if (Table.Expansions.ItemMap[id].IsLinkedMiningMachineWeapon)
            _expansionWaitTimeS = MountingSeconds;
    }

    protected override void RefreshStage(int stageNum)
    {
        base.RefreshStage(stageNum);
        var groups = _riftInfiltrationData!.StageGroupDataList;
        var fresh = Enumerable.Range(0, groups.Count).Except(_recordStageIndexList.TakeLast(groups.Count - 1)).ToList();
        var index = fresh[Dice.Range(0, fresh.Count)];
        _recordStageIndexList = [.. _recordStageIndexList.Append(index).TakeLast(RememberedStages)];
        _currentStageGroupData = groups[index];
        _currentStageData = _currentStageGroupData.StageDataList;
        Log.Info($"RefreshStage : {index} ignore : {string.Join(", ", _recordStageIndexList)}");
        Announce(InGameEventType.InitStage, LocalizationManager.L("rift_infiltration"), stageNum, -1);
    }

    protected override async Task RefreshRule()
    {
        var stage = _currentStageNum;
        var rule = new RiftInfiltrationRule(this, (ModeDefenseWaveStageData)_currentStageData!, GetWaveCount(stage));
        await InstallRule(rule, _currentStageGroupData!.Level + (LevelsPerSquaredStage * ((stage * stage) - 1)));
        await base.RefreshRule();
    }

    protected override async Task OnReadyStage(CancellationToken ended)
    {
        if (IsOver)
            return;

        var range = _riftInfiltrationTableData.VoidFactorCount;
        for (var left = Dice.Range(range[0], range[1]); left > 0; left--)
            PlanDrop(VoidFactorItem.Id);

        await base.OnReadyStage(ended);
        if (_currentStageNum == 1)
            await Wait.Seconds(MachineLandingSeconds, ended);
        if (!IsOver)
            await Sequence.OnSequence(SequenceState.ReadyStage, ended);
        if (!IsOver && CanAddTroop)
            await WelcomeTroop(ended);
        if (IsOver)
            return;

        OnResetMyUnit();
        if (_currentStageNum <= _riftInfiltrationTableData.MaxTroopCount)
        {
            await Offer(EventRewardType.Expansion_Choice, 0, ended);
            await Wait.Seconds(_expansionWaitTimeS, ended);
            _expansionWaitTimeS = 0f;
        }

        if (!IsOver)
            Announce(InGameEventType.ReadStage, _rule!);
    }

    /// <summary>Who fell away from his post is revived where he fell.</summary>
    protected override void OnResetMyUnit()
    {
        base.OnResetMyUnit();
        MoveStageTroop();
    }

    protected override async Task OnStartStage(CancellationToken ended)
    {
        await Sequence.OnSequence(SequenceState.StartStage, SceneExitToken);
        if (RiftScene.IsCameraZoomIn)
        {
            RiftScene.OnCameraZoomOut(ZoomSeconds);
            await Wait.Seconds(ZoomSeconds, ended);
        }

        if (IsOver)
            return;

        _rule?.OnPlayRule();
        SetState(InGameModeState.Play);
        SetInputAllActive(true);
        OnStartMyUnit(isContinue: false);
    }

    protected override async Task OnNextStage(CancellationToken ended)
    {
        var next = _currentStageNum + 1;
        await SettleStage(ended);
        if (!IsOver)
            await ClearStageAway(ended);
        if (IsOver)
            return;

        RefreshStage(next);
        _stageDieMonsterCount = 0; // or the waves of the last stage would count once more, as those of the new one

        // Before the offers of the new stage: a resumed run is made them again, and has nothing twice.
        RiftModeSetting.Save(this);
        RiftRecords.CheckSaveJackpotBonusPer();
        RiftRecords.SetClearWave(_riftInfiltrationTableData.Id, GetTotalWave());
        await base.OnNextStage(ended);
    }

    /// <summary>By the number of kills. Those whom enemies have called count too, and would run ahead of the waves.</summary>
    private int GetWaveOfLatestKill() =>
        RuleWave is { } rule ? Math.Min(rule.GetWave(_stageDieMonsterCount), rule.CurrentWaveIndex + 1) : 0;

    private async Task WelcomeTroop(CancellationToken ended)
    {
        await Offer(EventRewardType.AddTroop_Choice, 0, ended);
        await Wait.Seconds(PodFallSeconds, ended);
        if (IsOver)
            return;

        RiftScene.OnCameraZoomIn(ZoomSeconds);
        await Wait.Seconds(ZoomSeconds, ended);
        await Offer(EventRewardType.Squadmodule_Choice, ModulesForNewcomer, ended);
    }

    /// <summary>Ends when it is answered, also if it had to queue behind another reward.</summary>
    private async Task Offer(EventRewardType type, int count, CancellationToken ended)
    {
        await Reward.GiveRewardAsync(new InGameRewardData.Data(type, Count: count));
        await Wait.Until(() => !Reward.IsRewarding, ended);
    }
}
