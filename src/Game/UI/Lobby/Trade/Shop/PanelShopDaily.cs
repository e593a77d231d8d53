/*
 * Shows the daily goods in a grid, above a button that restocks them for a watched advertisement.
 * Initialize fills the panel, decides whether the button is offered and calls Restocked; Redraw
 * goes through it again after a restock.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Goods that change every day, or at once for an advertisement.</summary>
public sealed class PanelShopDaily : BasePanelShopInGame
{
    private GameObject _refreshDailyShopButton = null!;

    public override ShopType ShopType => ShopType.Daily;

    public required Action Restocked { get; init; }

    public override Piece Make() => Column(
        Grid(469f, 380f, MakeCards(ShopItemView.MakeGoods)).Gap(16f),
        Row(Filler(), VioletButton(Icon("ui_ad", 32f), "shop_refresh").As(out _refreshDailyShopButton).OnClick(Redraw)))
        .Gap(18f).With(this);

    public override void Initialize()
    {
        base.Initialize();
        _refreshDailyShopButton.SetActive(GameSystem.Ads.CanAds(AdsLimitType.DailyShopReset));
        // Runs at each Initialize, not only after an advertisement; PopupShop uses it to list the
        // currencies that the present goods cost.
        Restocked();
    }

    protected override void Fill(ShopItemView view, ShopData slot, int index)
    {
        var item = slot.BuyItemTable;
        view.SetIcon(item.IconNameBig).SetHint(item).SetGrade((GradeType2)slot.ItemShopTable.Grade)
            .SetName(item.GetName())
            .SetCount(slot.ItemShopTable.BuyItemCount, isShowX: true);
    }

    private void Redraw() => GameSystem.Ads.ShowRewardAds(AdsLimitType.DailyShopReset, isRewarded =>
    {
        if (!isRewarded)
            return;
        // The stock must change before Initialize, which then also checks anew whether another
        // advertisement is allowed.
        Shop.RefreshDailyShop();
        Initialize();
    });
}
