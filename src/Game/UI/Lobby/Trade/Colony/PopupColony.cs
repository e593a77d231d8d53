/*
 * Runs the colony popup. Opening it clears the red dot and calls Refresh, which redraws
 * everything; from then on OnUpdate calls RefreshTime and RefreshItems. These two compare against
 * the last drawn minute and step and return early when nothing changed. Collecting, by button or
 * after an ad, hands the items to the reward popup and refreshes.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>What the colony has gathered, and the way to collect it.</summary>
public partial class PopupColony : CommonPopupView
{
    private readonly AdsLimitType _adsLimitType = AdsLimitType.ColonyFastGet;
    /// <summary>
    /// The reward step and the minute last drawn; -1 stands for nothing drawn, and Refresh sets it
    /// to force both to redraw.
    /// </summary>
    private int _oldStep = -1;
    private int _oldMinutes = -1;

    private ColonyUserDataController Colony => GameSystem.UserData.Colony;

    public void Refresh()
    {
        // Must run first, as the picture and the cards below read the world id it updates.
        Colony.UpdateOccupiedWorldId();
        var occupied = Colony.OriginData.OccupiedWorldId;
        _imgColony.SetSprite($"img_colony_{occupied}");
        _txtMaxRewardTime.Text = L("colony_max_reward_time_format", L("hour_format", Colony.ColonyRewardMaxHours));
        _txtAccelTime.Text = L("hour_format", Colony.ColonyFastRewardMinutes / 60);
        (_oldStep, _oldMinutes) = (-1, -1);
        _occupiedTerritoryViewContainer.Show([.. Table.DefenseWorlds.Items.Select(Describe)]).Forget();
        RefreshTime();
        RefreshItems();
        _newDay.FollowDays(() => _goBtnAdsObtain.SetActive(GameSystem.Ads.CanAds(_adsLimitType)));

        // With occupied at 3, worlds 1 to 3 are Occupied, 4 is Running, and 5 and up have no mark.
        OccupiedTerritoryView.Param Describe(Table.DefenseWorlds world) => new(
            (world.Id - occupied) switch
            {
                <= 0 => OccupiedTerritoryView.State.Occupied,
                1 => OccupiedTerritoryView.State.Running,
                _ => OccupiedTerritoryView.State.None,
            },
            world.Id);
    }

    public void RefreshItems()
    {
        if (Colony.GetStep() == _oldStep)
            return;
        _oldStep = Colony.GetStep();
        var lines = Colony.GetCurrentItems();
        // Old slots go at once, before the new ones are added to the same grid.
        Utility.DestroyAllChildren(_rewardContainer, immediate: true);
        _goNoReward.SetActive(lines.Count == 0);
        foreach (var line in lines)
        {
            var item = line.RewardData.ItemTableData!;
            AddRewardSlot().SetIcon(item.IconNameBig).SetName(item.GetName()).SetDesc(item.GetDesc()).SetCount(line.Count, isShowOne: true);
        }
    }

    public void OnClickButtonObtain()
    {
        if (!Colony.CanObtainRewards())
        {
            GameSystem.Toast.SetToastMessage(L("toast_colony_not_exist_reward_yet"));
            return;
        }
        GameSystem.Reward.ShowRewardPopup(Colony.ObtainItems()).Forget();
        // The items are taken before the colony starts anew, and Refresh then shows the new run.
        Colony.StartColony();
        Refresh();
    }

    public void OnClickButtonFastObtain() => GameSystem.Ads.ShowRewardAds(_adsLimitType, isRewarded =>
    {
        if (!isRewarded)
            return;
        // Takes the given number of seconds' worth and, unlike the collect button, does not
        // restart the colony.
        GameSystem.Reward.ShowRewardPopup(Colony.ObtainItems(Colony.ColonyFastRewardSec)).Forget();
        // The ad's answer may come after the popup has closed, so it redraws only while shown.
        if (IsShown)
            Refresh();
    });

    protected override async Task OnBeforeShow()
    {
        GameSystem.UserData.RedDot.RemoveRedDot(RedDotType.Colony);
        await base.OnBeforeShow();
        Refresh();
    }

    protected override void OnUpdate()
    {
        RefreshTime();
        RefreshItems();
    }

    private void RefreshTime()
    {
        // 3725 seconds make 62 minutes, shown as 1 hour and 2 minutes. The gauge moves only with
        // the minute too.
        var minutes = (int)(Colony.OriginData.PassedTime / 60);
        if (minutes == _oldMinutes)
            return;
        _oldMinutes = minutes;
        _txtProgressTimer.Text = L("colony_progress_time_format", $"{L("hour_format", minutes / 60)} {L("minute_format", minutes % 60)}");
        _imgProgress.Set((float)Colony.OriginData.Progress);
    }
}
