/*
 * Shows one of the forge's request slots, chosen by index. Initialize is the way in: it stops the
 * old countdown, reads the request and shows the face for its state, and it runs again when the
 * search countdown calls back. Deliveries, openings and speed-ups go to the forge's data
 * controller, which holds the requests; the view itself keeps only the index.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>A place for a request: it searches for one, has found one, or shows it.</summary>
[Element]
public sealed partial class MatForgeRequestDeliveryView : GameSystemComponent
{
    private int _requestDataIndex;

    private MatForgeDataController Forge => GameSystem.UserData.MatForge;

    public void Initialize(int index)
    {
        // Stops the countdown of an earlier search, which would otherwise go on for a slot that
        // may now show something else.
        Release();
        _requestDataIndex = index;
        var request = Forge.GetMatForgeRequestData(index);
        // The three conditions exclude each other, so one face shows: open, else ready to open,
        // else searching.
        _openGo.SetActive(request.IsOpen);
        _waitGo.SetActive(request is { IsOpen: false, CanOpen: true });
        _findGo.SetActive(request is { IsOpen: false, CanOpen: false });
        if (request.IsOpen)
            ShowRequest(request);
        else if (!request.CanOpen)
            ShowSearch(request);
    }

    public void Release() => _coRefreshFindView.Stop();

    private void ShowRequest(MatForgeRequestData request)
    {
        var (grade, reward) = (request.MatForgeTable.GradeType, Table.Items.ItemMap[request.RewardId]);
        _gradeText.Text = L(grade.ToString().ToLowerInvariant());
        _gradeView.Initialize(grade);
        foreach (var (i, cell) in _itemRequestViews.Index())
        {
            // A request with two mats hides the third cell. The cell shows the level plus 1, but
            // the inventory is asked with the stored level.
            var mat = request.MatRequestDataList.ElementAtOrDefault(i);
            cell.Object.SetActive(mat != null);
            if (mat == null)
                continue;
            cell.SetIcon(mat.ItemTable.Icon).SetName(mat.ItemTable.GetName()).SetLevel(mat.Level + 1)
                .SetCount(GameSystem.UserData.InventorySystem.GetItemCount(mat.Id, mat.Level), mat.Count);
        }
        _itemRewardView.SetItemData(new ItemData(reward.Id, request.RewardCount));
        // The frame and the button share one answer from the forge, so they cannot disagree.
        var isReady = Forge.CanDeliver(_requestDataIndex);
        _readyGo.SetActive(isReady);
        _receiveButton.Offer(isReady, () => Forge.ReceiveRequestReward(_requestDataIndex));
    }

    private void ShowSearch(MatForgeRequestData request)
    {
        // Rounded up, so 90 seconds left reads 2 minutes and the last seconds still read 1. Of a
        // 30-minute search the gauge is then at (30 - 2) / 30, about 0.93.
        var minutes = (int)Math.Ceiling(request.RemainTime / 60);
        _findFillImage.Set((float)(request.RequestFindTimeM - minutes) / request.RequestFindTimeM);
        _findRemainTimeText.Text = L("timeleft_m", minutes);
        _coRefreshFindView.Set(request.RemainTime, () => Initialize(_requestDataIndex), inHours: false);
    }

    private void OpenRequest()
    {
        if (Forge.GetMatForgeRequestData(_requestDataIndex).CanOpen)
            Forge.OpenMatForgeRequest(_requestDataIndex);
        else
            Initialize(_requestDataIndex); // the clock was set back: it searches again
    }

    private void OfferSpeedUp()
    {
        if (GameSystem.Popup.GetOrSpawn<PopupAccel>() is not { } popup)
            return;
        // Copied so that the popup keeps to the slot it was opened for, even if Initialize gives
        // this view another index meanwhile.
        var index = _requestDataIndex;
        popup.Show().Forget();
        popup.Refresh(Forge.GetMatForgeRequestData(index));
        popup.SetClickEvent((isAds, minutes) =>
        {
            // The popup closes only when the forge accepts the speed-up; on a refusal it stays
            // open.
            if (Forge.AccelRequest(index, isAds, minutes) && popup.IsShown)
                popup.OnClose();
        });
    }
}
