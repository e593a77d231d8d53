/*
 * Lets the player pick one of the offered hot spots and have it replaced. OnBeforeShow puts the
 * regions on the buttons; a click goes through OnClickEnterRegionButton to Select, which keeps the
 * choice in _selectIndex. Both ways to pay lead to RefreshConflictZone and from there to Replace,
 * which asks the records for the exchange and closes the popup if it succeeds.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Gives one of the hot spots that it is shown with another region, for crystals or an ad.</summary>
[Template]
public class PopupRefreshConflictZone : CommonPopupView<List<HotSpotData>>
{
    private const int None = -1;
    private const float SelectedScale = 1.2f;

    private readonly EnterRegionButton[] _enterRegionButtons = new EnterRegionButton[Table.DefenseWorlds.HotSpotCount];
    private Label _adsCount = null!;
    private CostButtonView _costButton = null!;
    private CustomButton _adsButton = null!;
    private Countdown _newDay = null!;
    /// <summary>
    /// A position in CachedData, which is also the position of the button, and not the Index of the
    /// hot spot.
    /// </summary>
    private int _selectIndex = None;

    public void OnClickEnterRegionButton(int index)
    {
        // The button reports the hot spot's own Index, which is turned into a position here: with
        // Index values 3, 5 and 8 in the list, a click on 5 gives position 1. A second click on
        // the chosen region clears the choice, and a locked one can't be chosen but offers to be
        // sped up.
        var position = CachedData.FindIndex(slot => slot.Index == index);
        if (position == _selectIndex)
            Select(None);
        else if (CachedData[position].IsLock)
            EnterRegionButton.OfferSpeedUp(CachedData[position]);
        else
            Select(position);
    }

    public void RefreshConflictZone(bool isAds)
    {
        // The cases run from the cheapest refusal to the real work: no choice gives a hint, and a
        // position outside the list is logged. The slot is taken before the ad starts, so a later
        // change of the choice doesn't alter what is replaced.
        if (_selectIndex == None)
            GameSystem.Toast.SetToastMessage(LocalizationManager.L("toast_reroll_conflictzone_notselected"));
        else if (CachedData.ElementAtOrDefault(_selectIndex) is not { } slot)
            Log.Error($"RefreshConflictZone: Invalid index {_selectIndex}");
        else if (isAds)
            GameSystem.Ads.ShowRewardAds(AdsLimitType.RefreshConflictZone, wasWatched => Replace(slot, wasWatched, isAds));
        else
            Replace(slot, isWanted: true, isAds);
    }

    protected override void Build()
    {
        Rect.Stretch();
        _newDay = Object.Add<Countdown>();
        var slots = Row().Gap(72f).Gather(LayoutAlign.Middle).Padding(0f, 28f).Named("Regions");
        // The array counts from 0 and the names from 1, so _enterRegionButtons[0] is "Region_1".
        for (var i = 0; i < _enterRegionButtons.Length; i++)
            EnterRegionButton.Make(out _enterRegionButtons[i], isLarge: false, isOnMap: false).Named($"Region_{i + 1}").AddTo(slots.Object);
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        Popup(
            "conflictzone",
            1300f,
            Paragraph("conflictzone_desc"),
            slots,
            Buttons(
                Heading("conflictzone_replace"),
                VioletButton(Icon("ui_ad", 30f), Heading().As(out _adsCount)).As(out _adsButton)
                    .OnClick(() => RefreshConflictZone(isAds: true)),
                Child<CostButtonView>().As(out _costButton)))
            .Closable(OnClickCloseButton).AddTo(Object);
    }

    protected override async Task OnBeforeShow(List<HotSpotData> arg)
    {
        await base.OnBeforeShow(arg);
        // Each button takes the entry at its own position, so the list needs at least as many
        // entries as there are buttons; a shorter one throws.
        foreach (var (i, button) in _enterRegionButtons.Index())
        {
            await button.Show((arg[i], []));
            button.SetClickEvent(OnClickEnterRegionButton);
        }
        // Also sets the scale and background of a choice from an earlier showing back.
        Select(None);
        _costButton.SetCostImage(Table.Items.GetItem(Quarnel.Currency.Crystal)!.Icon)
            .SetCost(DefenseWorldUserDataController.RefreshCrystals)
            .SetClickEvent(() => RefreshConflictZone(isAds: false));
        // ShowAds is reached only through this countdown, which keeps the count and the ad button
        // in line with the day.
        _newDay.FollowDays(ShowAds);
    }

    private void ShowAds()
    {
        _adsCount.Text = LocalizationManager.L("reselect_count", GameSystem.Ads.GetAvailableAdsCount(AdsLimitType.RefreshConflictZone));
        _adsButton.Object.SetActive(GameSystem.Ads.CanAds(AdsLimitType.RefreshConflictZone));
    }

    private void Select(int position)
    {
        _selectIndex = position;
        foreach (var (i, button) in _enterRegionButtons.Index())
        {
            // None is -1 and equals no position, so it brings all buttons back to normal size.
            button.Transform.LocalScale = new Vector3(i == position ? SelectedScale : 1f);
            button.ShowStrategicTargetBG(i == position);
        }
    }

    private void Replace(HotSpotData slot, bool isWanted, bool isAds)
    {
        // The tests run from left to right: an ad that wasn't watched, or one that ends while the
        // popup is closing, never reaches the records. If the records refuse, the popup stays open
        // with its choice.
        if (isWanted && !IsClosing && GameSystem.UserData.DefenseWorld.RefreshConflictZone(slot.Index, isAds))
            Close().Forget();
    }
}
