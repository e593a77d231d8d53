/*
 * Fills a mission row from its Argument and decides what a click on it does. OnBeforeShow derives
 * the texts, colours and markers from the mission's success and reward flags, then wires
 * OnClickView while the reward is still to be had. FindRoom maps a mission type to a lobby room,
 * and serves both the arrow sign and the click, so the two agree.
 */
using Helper.Mission;
using UserData;

namespace View.Lobby;

/// <summary>A mission of the current target. A click collects its reward, or leads to the room where it can be done.</summary>
public partial class StrategicTargetMissionView : View<StrategicTargetMissionView.Argument>
{
    /// <param name="ItemData">Its reward.</param>
    public readonly record struct Argument(ItemData ItemData, MissionData MissionData);

    /// <summary>An inactive one is pale and takes no clicks.</summary>
    public void SetActive(bool isActive) => (_canvasGroup.Alpha, _canvasGroup.BlocksPointer) = (isActive ? 1f : 0.5f, isActive);

    public void OnClickView()
    {
        var (mission, records) = (CachedData.MissionData, GameSystem.UserData);
        // Success is tested first: a finished mission asks for its reward and does not lead to a
        // room.
        if (mission.IsMissionSuccess)
        {
            records.StrategicTarget.ReceiveRewardMission(mission.Index).Forget();
        }
        else if (FindRoom(mission.MissionInfo.Type) is var (key, open)
            && (key == null || records.InventorySystem.Unlock.IsUnlock(key.Value, showToast: true)))
        {
            // Reached only when a room was found and its unlock, if it has one, is met. A type
            // without a room gives null, which the pattern does not match, so nothing happens.
            // Popups are cleared before the room opens.
            GameSystem.Popup.AllClear();
            open();
        }
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        var mission = arg.MissionData;
        // Due means finished but not collected. An unfinished mission shows _headGo_1, a due one
        // _headGo_2 and the red dot, a collected one neither bar.
        var isDue = mission is { IsMissionSuccess: true, IsRewardReceived: false };
        _descText.Text = $"{mission.Index + 1}. {MissionHelper.GetMissionDesc(mission.MissionInfo)}";
        _descText.Color = mission.IsRewardReceived ? Ink.Disabled : Ink.Bone;
        _progressText.Text = $"{mission.CurrentCount}/{mission.MissionInfo.Count}";
        _progressText.Color = isDue ? Ink.Gain : Ink.Second;
        // The cast comes before the division, so 3 of 10 gives 0.3 and not a whole-number 0.
        _fillImage.Set((float)mission.CurrentCount / mission.MissionInfo.Count);
        _fillImage.Fill.SetSprite(isDue ? "kit_gauge_green" : "kit_gauge_bone");
        _fillImage.Trail.Alpha = 0f;
        _fillImage.Fill.Alpha = mission.IsRewardReceived ? 0.3f : 1f;
        _rewardItemView.SetItemData(arg.ItemData).SetExplains(!isDue);
        _headGo_1.SetActive(!mission.IsMissionSuccess);
        _headGo_2.SetActive(isDue);
        _redDotGo.SetActive(isDue);
        _rewardItemGo.SetActive(!mission.IsRewardReceived);
        _rewardReceivedGo.SetActive(mission.IsRewardReceived);
        _wayGo.SetActive(!mission.IsMissionSuccess && FindRoom(mission.MissionInfo.Type) != null);
        // Views can be shown again with another mission, so old clicks go first; a collected one
        // is then left without any.
        _customButton.RemoveAll();
        if (!mission.IsRewardReceived)
            _customButton.SetClickEvent(OnClickView);
    }

    /// <summary>
    /// Null means no room for the type. A null Key means the room needs no unlock check. A new
    /// mission type falls to null until it gets a line here.
    /// </summary>
    private static (Unlock? Key, Action Open)? FindRoom(MissionType type) => type switch
    {
        MissionType.TotalTechCount => (Unlock.WorkShop, LobbyRooms.OpenWorkshop),
        MissionType.TotalLabCount or MissionType.LevelUpMutation => (Unlock.Lab, LobbyRooms.OpenLab),
        MissionType.TotalTroopLevelUp or MissionType.UpgradeChipMerge or MissionType.SingleLevelCyberWare
            or MissionType.TotalLevelCyberWare or MissionType.TotalLevelOfOwnedWeapons => (null, LobbyRooms.OpenBarracks),
        MissionType.ColonyObtainReward => (Unlock.Colony, LobbyRooms.OpenColony),
        MissionType.BuyItemFromShop => (Unlock.SupplyShop, LobbyRooms.OpenShop),
        _ => null,
    };
}
