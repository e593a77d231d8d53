/*
 * Shows the target the player is on with its missions and reward, or the main region once the last
 * reward is collected. OnBeforeShow wires the click that opens the full list, and OnAfterShow runs
 * Refresh, which can also be called later with new data. Refresh picks one of the two faces, and
 * each face's method hides the other.
 */
using UserData;

namespace View.Lobby;

/// <summary>The lobby's panel of what to do next. It also keeps the list of all targets current while that is open.</summary>
public partial class StrategicTargetPreView : View<StrategicTargetUserDataController>
{
    public async Task Refresh(StrategicTargetUserDataController targets)
    {
        // The open list is updated first and for both faces, so it also follows the step to all
        // clear.
        if (GameSystem.Popup.Get<PopupStrategicTarget>() is { } list)
            await list.Refresh(targets.Data);
        if (targets.IsRewardReceived)
            RefreshAllClear();
        else
            await RefreshProgress(targets);
    }

    public async Task RefreshProgress(StrategicTargetUserDataController targets)
    {
        _progressRoot.SetActive(true);
        _allClearRoot.SetActive(false);
        _titleText.Text = TargetTexts.Title(targets.CurrentIndex);
        await _strategicTargetView.Show(new IndicatorProgressView.Argument(targets.CurrentIndex, targets.StrategicTargetCount));
        _rewardItemView.SetClearReward(targets.GetClearRewardItemData());

        var missions = targets.GetAllMissionData();
        await _missionInfoRoot.Show(missions);
        // The dot lights when the missions' rewards are in, or when at least one mission is
        // finished and uncollected.
        _redDot.SetActive(targets.IsMissionRewardReceived
            || missions.Any(static it => it is { IsMissionSuccess: true, IsRewardReceived: false }));
    }

    /// <summary>Only the world's main region is left, or not even that.</summary>
    public void RefreshAllClear()
    {
        var worlds = GameSystem.UserData.DefenseWorld;
        var world = worlds.DefenseWorldTable!;
        // A clear count of 0 for the main region means its battle is still ahead, so the
        // last-battle caption shows; otherwise the waiting one does.
        var isWon = worlds.ClearCountHotSpot(worlds.WorldTableId, DefenseWorldUserDataController.MainWorldIndex) != 0;
        _progressRoot.SetActive(false);
        _redDot.SetActive(false);
        _allClearRoot.SetActive(true);
        _lastBattleRoot.SetActive(!isWon);
        _WaitingBattleRoot.SetActive(isWon);
        _land.SetSprite(world.ArrivalImageName);
        _mainWorldNameText.Text = LocalizationManager.L(world.InGameInfo[0].NameKey);
        _mainWorldDescText.Text = LocalizationManager.L("lobby_missionpreview_last_pre_mission", 0, 1);
    }

    protected override Task OnBeforeShow(StrategicTargetUserDataController arg)
    {
        _customButton.SetClickEvent(isInteractable =>
        {
            // The check for an open list keeps a second click from stacking another. arg.Data is
            // read at the click, not when the panel was shown.
            if (isInteractable && !GameSystem.Popup.Has<PopupStrategicTarget>())
                GameSystem.Popup.Spawn<PopupStrategicTarget>()?.Show(arg.Data).Forget();
        });
        return base.OnBeforeShow(arg);
    }

    protected override Task OnAfterShow(StrategicTargetUserDataController param) => Refresh(param);
}
