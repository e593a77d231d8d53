/*
 * Shows one running timer and what can be bought to shorten it. A Refresh for a timer works out
 * the seconds left and passes them to ShowTimer, along with itself as the redraw for the
 * countdown. If ShowTimer returns true, an offer follows: Refresh(int) chooses it for timers paid
 * by the minute, while a merge chooses its own. The offer's button calls Accel, which runs the
 * stored action, after the advertisement if there is one. Refresh has no effect before the popup's
 * showing has begun.
 */
using UserData;
using UserData.Mat;

namespace View.Lobby;

/// <summary>
/// Offers to shorten a running timer: for an advertisement while there are any left, else for a price. Whoever opens it calls one
/// <c>Refresh</c> and <see cref="SetClickEvent"/>; his action pays, shortens the timer and closes the popup.
/// </summary>
public partial class PopupAccel : CommonPopupView
{
    /// <summary>
    /// The most minutes that Refresh(int) offers at once, and the limit above which it uses the
    /// texts for a partial shortening.
    /// </summary>
    public const int AccelTimeLeftM = 30;

    private readonly int _defaultTimeLeftM = AccelTimeLeftM;
    private Action<bool, int>? _accelAction;

    /// <summary>
    /// The price of one unit: a minute in Refresh(int), a single merge for a MatMergeItem.
    /// </summary>
    private static int CostCount => Table.Config.GetIntData("AccelCostCount");

    private static Currency CostCurrency => Table.Items.ItemMap[Table.Config.GetIntData("AccelCostItemId")].GetType(Currency.None);

    private bool CanAds => GameSystem.Ads.CanAds(AdsLimitType.Accel);

    /// <param name="action">Learns whether an advertisement was watched, and the minutes.</param>
    public void SetClickEvent(Action<bool, int> action) => _accelAction = action;

    public void SetDescText(string text) => _descText.Text = text;

    public void Refresh(HotSpotData hotSpot)
    {
        var seconds = hotSpot.LockUntilTime - Utility.GetTime();
        // The one is added because WholeMinutes cuts off: 90 seconds left count as 2 minutes. With
        // a whole of 60 the gauge then stands at 58/60.
        var (minutes, whole) = (WholeMinutes(seconds) + 1, Table.Config.GetIntData("HotSpotWaitTimeM"));
        if (ShowTimer(L("search_new_hotspot"), seconds, minutes, (float)(whole - minutes) / whole, () => Refresh(hotSpot)))
            Refresh(minutes);
    }

    public void Refresh(MatForgeRequestData request)
    {
        var (minutes, whole) = (WholeMinutes(request.RemainTime) % 60, request.RequestFindTimeM);
        if (ShowTimer(L("search_new_request"), request.RemainTime, minutes + 1, (whole - minutes - 1f) / whole, () => Refresh(request)))
            Refresh(minutes);
    }

    /// <param name="evolutionTime">Its whole length in seconds.</param>
    public void Refresh(double evolutionTime, MutationNode node)
    {
        var seconds = node.EvolutionTimeUntil - Utility.GetTime();
        // The share of time already passed: 900 seconds left of 3600 fill the gauge to 0.75.
        var (minutes, done) = (WholeMinutes(seconds), (float)(1 - (seconds / evolutionTime)));
        if (ShowTimer(L("labing"), seconds, minutes + 1, done, () => Refresh(evolutionTime, node)))
            Refresh(minutes);
    }

    public void Refresh(MatMergeItem merge)
    {
        // MergeTime plus the length of all merges: 5 merges of 10 minutes end 50 minutes after it.
        // The gauge counts finished merges instead, so 2 of 5 show 0.4.
        var seconds = Utility.AddTimeM(merge.MergeTime, merge.MatMergeTimeM * merge.TotalCount) - Utility.GetTime();
        var name = L("mat_merge_info", Table.Items.ItemMap[merge.ItemId].GetName(), merge.Level + 1, merge.MergeCount, merge.TotalCount);
        if (!ShowTimer(name, seconds, WholeMinutes(seconds) + 1, (float)merge.MergeCount / merge.TotalCount, () => Refresh(merge)))
            return;

        var adMinutes = Table.Config.GetIntData("AccelTimeM_Ads");
        var owned = GameSystem.UserData.InventorySystem.Currency.GetItemCount(CostCurrency);
        if (CanAds)
        {
            OfferAd(L("mat_merge_accel_ads_desc", adMinutes), adMinutes);
        }
        else if (owned >= merge.RemainCount * CostCount)
        {
            OfferPrice(L("mat_merge_accel_desc_1", _defaultTimeLeftM), _defaultTimeLeftM, merge.RemainCount);
        }
        else
        {
            // As many merges as the player can pay for: 7 owned at a cost of 2 give 3 merges for
            // 6. With too little for even one, the price of one is still shown.
            var merges = Math.Max(1, owned / CostCount);
            OfferPrice(L("mat_merge_accel_desc_2", merge.MatMergeTimeM * merges), merge.MatMergeTimeM * merges, merges);
        }
    }

    /// <summary>The offer for a timer that is paid by the minute.</summary>
    public void Refresh(int timeLeftM)
    {
        // With 45 minutes left the price is for 30; with 12 left it is for 12. An advertisement
        // passes on 30 in both cases.
        var isLong = timeLeftM > AccelTimeLeftM;
        var minutes = isLong ? _defaultTimeLeftM : timeLeftM;
        if (CanAds)
            OfferAd(isLong ? L("mat_merge_accel_ads_desc", minutes) : L("search_new_request_success"), _defaultTimeLeftM);
        else
            OfferPrice(isLong ? L("mat_merge_accel_desc_2", minutes) : L("mat_merge_accel_desc_1"), minutes, minutes);
    }

    public void Accel(bool isAds, int leftTime)
    {
        if (IsClosing)
            return; // a second click would pay again

        // The popup may be closed, or show another timer, before the advertisement is over.
        var action = _accelAction;
        if (!isAds)
        {
            action?.Invoke(false, leftTime);
            return;
        }

        GameSystem.Ads.ShowRewardAds(AdsLimitType.Accel, isRewarded =>
        {
            // An advertisement that brings no reward changes nothing, and the popup stays as it
            // is.
            if (isRewarded)
                action?.Invoke(true, leftTime);
        });
    }

    public override Task Close()
    {
        // Ends the countdown first, so that it doesn't redraw a popup that is closing.
        _coRefreshView.Stop();
        return base.Close();
    }

    /// <summary>
    /// Cuts off the fraction: 59 seconds give 0 and 119 give 1.
    /// </summary>
    private static int WholeMinutes(double seconds) => (int)(seconds / 60);

    private static string L(string key, params object[] args) => LocalizationManager.L(key, args);

    /// <returns>false when the time is over: there is nothing left to sell</returns>
    private bool ShowTimer(string name, double secondsLeft, int shownMinutes, float fill, Action redraw)
    {
        // Stopped before any early return, so the countdown of an earlier timer can't go on
        // redrawing when this one isn't shown.
        _coRefreshView.Stop();
        if (IsClosing || !HasShowBegun)
            return false;
        if (secondsLeft <= 0)
        {
            // As the countdown redraws through Refresh, a popup left open closes itself by this
            // path once its time has run out.
            OnClose();
            return false;
        }

        (_nameText.Text, _timeLeftText.Text) = (name, L("timeleft_m", shownMinutes));
        _fillImage.Set(fill);
        _coRefreshView.Set(secondsLeft, redraw, inHours: false);
        return true;
    }

    private void OfferAd(string description, int minutes)
    {
        ShowOffer(description, isAds: true);
        _adsCountText.Text = L("reselect_count", GameSystem.Ads.GetAvailableAdsCount(AdsLimitType.Accel));
        _accelAdsButton.SetClickEvent(() => Accel(true, minutes));
    }

    private void OfferPrice(string description, int minutes, int paidUnits)
    {
        ShowOffer(description, isAds: false);
        // Price and minutes are separate: 3 merges of 10 minutes cost 3 units, while the action
        // learns of 30 minutes.
        _framePriceView.SetCost(CostCurrency, CostCount * paidUnits);
        _accelButton.SetClickEvent(() => Accel(false, minutes));
    }

    private void ShowOffer(string description, bool isAds)
    {
        SetDescText(description);
        _accelAdsButton.Object.SetActive(isAds);
        _adsCountText.Object.SetActive(isAds);
        _accelButton.Object.SetActive(!isAds);
        _framePriceView.Object.SetActive(!isAds);
    }
}
