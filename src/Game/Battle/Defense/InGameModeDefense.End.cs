using InGame.Actor.FieldItem;
using static InGame.StageSequenceComponent;

namespace Quarnel;

// Victory, defeat and revival. Only who brings the battle to a final state books its result, so that happens once.
public partial class InGameModeDefense
{
    private bool _isReviving;

    /// <summary>The stage as a revival begins it again.</summary>
    private DefenseModeSettings? _lostStage;

    /// <summary>How much of it is won, from 0 to 1.</summary>
    public float StageProgress => _rule?.Progress ?? 0f;

    public override bool IsFoughtOut => _rule is RuleWave wave && wave.CanClearRule() && GetNextStageNum(_currentStageNum) == NoStage;

    public override bool CanGameClear() => _rule is { IsSuccess: true } && !HasNextStage;

    public void RehearseClear() => GameSystem.UserData.RehearseClear(_settings.Index, GetLastingDrops());

    public override async Task OnGameClear()
    {
        if (!TryEnd(InGameModeState.GameClear))
            return;
        Guard.Run(TakeMetalHome);
        var oldExp = GetSquadExp();
        Book(() =>
        {
            if (SquadModuleGuide is { } guide)
                GameSystem.UserData.UserGuide.SetFinishSquadModuleGroupId(guide.Id);
            ReportMutations();
            GameSystem.UserData.ClearDefenseWorldRegion(_settings.Index, TroopIds, MetalBonus, GetLastingDrops());
            EventLog.SendEvent($"clear_game_{CurrentWorldId}_{RegionIndex}");
        });
        Announce(InGameEventType.GameClear);
        await ShowResultAndLeave(() => GameSystem.Popup.Spawn<PopupGameComplete>()!.Show(new PopupGameComplete.Argument(
            ModeType, LocalizationManager.L("game_clear_title"), InGameInfo.Name, InGameModePlayTime, BaseWave: 0, CurrentWave: 0,
            KillCount, TotalBattlePoint: 0, [.. SubUnits.Zip(oldExp, DescribeTroop)])));
    }

    public override async Task OnGameOver(bool isCheckRevival)
    {
        if (isCheckRevival)
        {
            if (!SetState(InGameModeState.Continue))
                return;
            TakeControlAway();
            await Sequence.OnSequence(SequenceState.GameOver, SceneExitToken);
            if (await OfferRevival())
                await OnGameContinue();
        }
        if (_isReviving || !TryEnd(InGameModeState.GameOver))
            return;
        Book(() =>
        {
            ReportMutations();
            GameSystem.UserData.FailDefenseWorldRegion(
                _settings.Index, TroopIds, StageProgress, _currentStageNum - 1, LastStageNumber, MetalBonus, GetLastingDrops());
        });
        Announce(InGameEventType.GameOver);
        EventLog.SendEvent($"fail_game_{CurrentWorldId}_{RegionIndex}_{_currentStageNum}");
        await ShowResultAndLeave(() =>
            GameSystem.Popup.Spawn<PopupGameOver>()!.Show(new PopupGameOver.Argument(InGameInfo.Name, InGameModePlayTime, KillCount)));
    }

    /// <summary>The popup's answer leads here, and so does its event: whichever comes first counts the revival.</summary>
    protected override async Task OnGameContinue()
    {
        if (!IsContinue || _isReviving)
            return;
        _isReviving = true;
        SaveRevival();
        MyPlayerState.Ads.RevivalCount++;

        var settings = ModeSetting.CopyData;
        settings.IsReconnect = true;
        settings.MyPlayerState.Rcr.HpRatio = 1f;
        settings.MyPlayerState.Ads.RevivalCount = RevivalCount; // even if the disk has refused it
        _rule?.Release();
        _rule = null;
        GameSystem.Popup.AllClear();
        Log.Info(nameof(OnGameContinue));
        await GameSystem.Scene.ChangeScene<InGameDefenseScene, InGameDefenseScene.Data>(
            new() { EnterInGameData = new UserData.EnterInGameDefenseData(settings) });
    }

    /// <summary>What has fallen since the last enemy did. After any other stage it counts as well.</summary>
    private void TakeMetalHome()
    {
        foreach (var metal in GameSystem.FieldItemContainer.GetAll<FieldItemMetal>().ToList())
            metal.OnAcquireItemInField(null);
    }

    private async Task<bool> OfferRevival()
    {
        // A pause that was asked for during the retreat comes first: the player may be giving up.
        await Wait.Until(() => !IsPause, SceneExitToken).Quietly();
        if (IsEnd || SceneExitToken.IsCancellationRequested || RevivalCount >= Table.Config.GetIntData("RevivalMaxCount"))
            return false;

        // Closing the game must not be a revival for nothing, nor cost what the run has earned.
        _lostStage = ModeSetting.CopyData;
        ModeSetting.SaveDefeat(this);
        if (GameSystem.Popup.Spawn<PopupInGameRevival>() is not { } popup)
            return false;
        popup.Bought = SaveRevival;
        return (await popup.Show(0)).Result;
    }

    private void SaveRevival()
    {
        if (!IsContinue)
            return;
        if (_lostStage != null)
            ModeSetting.Save(_lostStage);
        ModeSetting.SaveModeState(ModeState.Playing);
        ModeSetting.SaveRevivalCount(RevivalCount + 1);
    }

    /// <summary>Each has counted when it was taken. Those that the squad has brought to the end count again.</summary>
    private void ReportMutations()
    {
        foreach (var troop in SubUnits)
            GameSystem.Mission.SetMission(MissionType.ObtainMutation, troop.DataId, CountMutations(troop));
    }

    /// <summary>Whatever fails in it, the run is over and must not be settled a second time.</summary>
    private void Book(Action result)
    {
        Guard.Run(result);
        Guard.Run(ResultProcess);
    }
}
