/*
 * Fills the card from the player's saved target and its table row. OnAfterShow counts the
 * collected missions, and from that count come the progress line, the indicator, the button and
 * the glow. The mission rows are shown last, one after the other. OnClickReward either asks for
 * the clear reward or tells the player to do the missions first.
 */
using UserData;

namespace View.Lobby;

/// <summary>The target that the player works on: its three missions, and the reward for all of them.</summary>
public partial class StrategicTargetView : View<StrategicTargetUserData>
{
    public void RefreshRewardAni(bool hasReward) => _rewardGlow.SetActive(hasReward);

    protected override async Task OnAfterShow(StrategicTargetUserData param)
    {
        // The group and the index must both exist in the table.
        var row = Table.StrategicTargets.GroupIdByData[param.GroupId][param.Index];
        var (received, total) = (param.MissionDataList.Count(static it => it.IsRewardReceived), param.MissionDataList.Count);
        // Due once every mission's reward is collected, not merely finished, and the clear reward
        // is not.
        var isDue = received == total && !param.IsRewardReceived;

        _titleText.Text = LocalizationManager.L(param.IsMissionSuccess ? "completion" : "ongoing");
        _titleText.Color = param.IsMissionSuccess ? Ink.Gain : Ink.Caution;
        _descText.Text = TargetTexts.Title(param.Index);
        _headGo_1.Object.SetActive(received < total);
        // HeadWidth is a float and multiplies first, so 1 of 3 gives 720 * 1 / 3 = 240.
        _headGo_1.SizeDelta = _headGo_1.SizeDelta with { X = HeadWidth * received / total };
        _headGo_2.SetActive(isDue);
        _progressText.Text = LocalizationManager.L("strategic_mission_progress", received, total);
        await _progressView.Show(new IndicatorProgressView.Argument(received, total));

        _rewardButton.Interactable = isDue;
        _rewardButton.SetClickEvent(OnClickReward);
        _rewardItemView.Object.SetActive(received < total || !param.IsRewardReceived);
        _rewardReceivedGo.SetActive(param.IsRewardReceived);
        _rewardItemView.SetClearReward(row.ClearRewardItemData, isBig: true);
        _rewardName.Text = row.ClearRewardItemData.ItemTable.GetName();
        RefreshRewardAni(isDue);

        StrategicTargetMissionView[] views = [_missionView_1, _missionView_2, _missionView_3];
        // Rewards and missions are paired by position, so both lists must keep the same order. Zip
        // ends with the shortest list.
        foreach (var (view, reward, mission) in views.Zip(row.MissionRewardItemDataList, param.MissionDataList))
            await view.Show(new StrategicTargetMissionView.Argument(reward, mission));
    }

    private void OnClickReward(bool isDue)
    {
        if (isDue)
            GameSystem.UserData.StrategicTarget.ReceiveRewardStrategicTarget().Forget();
        else
            GameSystem.Toast.SetToastMessage(LocalizationManager.L("toast_strategic_missions_first"));
    }
}
