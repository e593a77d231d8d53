/*
 * Fills the supply request popup and keeps it up to date. Before it shows, it turns to the
 * description page and runs Refresh, which sets the flare count, the button and, through
 * InitProbability, the sky, the thresholds and the chances for the current world. A currency
 * change in the inventory runs Refresh again but leaves the chosen page alone. Closing may start
 * the last supply tutorial.
 */
using UserData;

namespace View.Lobby;

/// <summary>Calls a supply plane for flares, and tells what it may bring.</summary>
public partial class PopupSupplyRequest : CommonPopupView
{
    private const string Nothing = "-";

    public override bool OnGameSystemEvent => true;

    /// <summary>The last of the supply lessons follows whichever of the supply screens closes first.</summary>
    public static void PlayClosingTutorial(TutorialUserDataController tutorials)
    {
        if (tutorials.IsClearedTutorial(TutorialType.LobbySupplyRequest2) && !tutorials.IsClearedTutorial(TutorialType.LobbySupplyRequest3))
            tutorials.PlayTutorial(TutorialType.LobbySupplyRequest3);
    }

    /// <summary>
    /// Rewrites every pooled row and label from the tables, so it can run again at each refresh
    /// without leftovers from another world.
    /// </summary>
    public void InitProbability()
    {
        var world = GameSystem.SupplyRequest.WorldTableId;
        _skyImage.SetSprite($"img_sky_{world}");
        _occupiedTerritoryView.Show(new OccupiedTerritoryView.Param(OccupiedTerritoryView.State.None, world)).Forget();
        foreach (var (i, text) in _oneMoreCountTextArray.Index())
        {
            // The list counts from 0 and the table ids from 1: the first label belongs to plane 1.
            var plane = Table.SupplyRequestCount.ItemMap[i + 1];
            // A threshold of 3 with 5 reward counts reads "3/5"; a threshold below 1 reads "-".
            text.Text = plane.OneMoreCount < 1 ? Nothing : $"{plane.OneMoreCount}/{plane.RewardCountRatios.Count}";
        }

        var supplies = Table.SupplyRequest.ItemMap[world];
        foreach (var (i, line) in _supplyItemLines.Index())
        {
            line.Icon.Alpha = 0f;
            line.Name.Text = line.Count.Text = line.Percent.Text = Nothing;
            var isBlank = i >= supplies.RewardItemIdAndRatioData.Count;
            // The icon's parent is the whole row, so one group dims its texts as well. GetOrAdd
            // reuses the group that an earlier refresh left there.
            line.Icon.Object.Parent!.GetOrAdd<ElementGroup>().Alpha = isBlank ? 0.25f : 1f;
            if (isBlank)
                continue;
            // The two lists run in parallel: entry i of the gain counts is the range for reward i,
            // so both need the same length.
            var ((id, ratio), (min, max)) = (supplies.RewardItemIdAndRatioData[i], supplies.RewardGainCountData[i]);
            line.Icon.SetSprite(Table.Items.ItemMap[id].Icon);
            (line.Name.Text, line.Percent.Text) = (Table.Items.ItemMap[id].GetName(), Utility.ToPercent(ratio));
            line.Count.Text = Utility.ToRange(min, max);
        }
    }

    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        // Only the first argument is compared; an empty array does not match and is ignored.
        if (type == GameSystemEventType.InventoryUserDataUpdated && args is [ItemType.Currency, ..])
            Refresh();
    }

    protected override Task OnBeforeShow()
    {
        // The page is chosen here and not in Refresh, so each opening starts with the description.
        ShowPage(isInfo: false);
        Refresh();
        return base.OnBeforeShow();
    }

    protected override Task OnBeforeClose()
    {
        PlayClosingTutorial(GameSystem.UserData.Tutorial);
        return base.OnBeforeClose();
    }

    /// <summary>The page stays: power that charges meanwhile must not turn it under the reader's eyes.</summary>
    private void Refresh()
    {
        _supplyRequestCountText.Text = SupplyRequestButtonView.FlareCount;
        _supplyRequestCountText.Color = GameSystem.SupplyRequest.IsSupplyRequest ? Color.White : Ink.Loss;
        _requestButton.Offer(GameSystem.SupplyRequest.IsSupplyRequest, GameSystem.SupplyRequest.OnRequestSupply);
        InitProbability();
    }

    private void ShowPage(bool isInfo)
    {
        _infoGo.SetActive(isInfo);
        _descGo.SetActive(!isInfo);
        // Each tab must have a child named "On", its lit state, which follows the page that is
        // shown.
        _infoButton.Find("On")!.SetActive(isInfo);
        _descButton.Find("On")!.SetActive(!isInfo);
    }
}
