/*
 * Shows the boxes in a row, each card with its looks, a button for its contents, an advertisement
 * offer and the time left. One countdown, held by the panel, runs Initialize again when the time
 * is up, and Release stops it.
 */
using UserData;
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>Boxes of chance, for crystals or an advertisement.</summary>
public sealed class PanelShopSupplyBox : BasePanelShopInGame
{
    private const AdsLimitType AdsType = AdsLimitType.SupplyBoxBuy;

    /// <summary>All boxes come anew at the same midnight.</summary>
    private Countdown _coTimeLeft = null!;

    public override ShopType ShopType => ShopType.SupplyBox;

    public override Piece Make()
        => Row(MakeCards(ShopItemView.MakeBox)).Gap(15f).Across(LayoutAlign.Stretch).With(this).As(out _coTimeLeft);

    public override void Release() => _coTimeLeft.Stop();

    protected override void Fill(ShopItemView view, ShopData slot, int index)
    {
        var ads = GameSystem.Ads;
        // The offer needs a slot that can still be bought, the advertisement tag, an advertisement
        // left to watch and a daily count below the configured limit. If one fails, the null
        // action hides the button.
        var offersAd = !slot.FinishBuyCompleted && slot.ItemShopTable.Tag.Contains(ItemTag.AdsBuy) && ads.CanAds(AdsType)
            && slot.AdsDailyBuyCount < Table.Config.GetIntData("MaxAdsBuyCount_SupplyBox");
        view.SetBox(slot).SetName(L(slot.ItemShopTable.NameKey)).SetTag(GetBadges(slot))
            .SetInfoClickEvent(() => PopupBoxInfo.Open(slot))
            .SetAdsCount(ads.GetAvailableAdsCount(AdsType), ads.GetLimitCount(AdsType))
            .SetBuyAdsClickEvent(offersAd ? () => BuyForAd(index) : null)
            .SetDesc(slot.ShopInfoTable.LimitBuyNameKey is { } limit ? L(limit) : null);
        if (slot.TimeLeftUntilTimeSpan is not { } left)
            return;
        view.SetTimeLeft(ItemHelper.GetTimeLeftText(left, "timeleft"));
        // Each slot with a time left sets this same countdown, which works only as long as they
        // all end together.
        _coTimeLeft.Set(left.TotalSeconds, Initialize);
    }

    private void BuyForAd(int index) => GameSystem.Ads.ShowRewardAds(AdsType, isRewarded =>
    {
        if (isRewarded)
            Buy(index, isAds: true);
    });
}
