/*
 * Lays out the currency goods as a grid of cards and fills each from its shop slot, with the
 * doubled amount and its badge for a first purchase.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>Changes crystals into other currencies.</summary>
public sealed class PanelShopCurrency : BasePanelShopInGame
{
    public override ShopType ShopType => ShopType.Currency;

    public override Piece Make() => Kit.Grid(469f, 417f, MakeCards(ShopItemView.MakeGoods)).Gap(16f).With(this);

    protected override void Fill(ShopItemView view, ShopData slot, int index)
    {
        var goods = slot.ItemShopTable;
        // Tagged goods of 100 read "100x2" while BuyCount is 0; from the first purchase on they
        // read "100", and the badge is filtered out below.
        var isDouble = slot.BuyCount == 0 && goods.Tag.Contains(ItemTag.FirstPurchaseDouble);
        view.SetIcon(goods.IconNameBig).SetHint(slot.BuyItemTable).SetName(L(goods.NameKey)).SetGrade((GradeType2)goods.Grade)
            .SetCount(goods.BuyItemCount, isShowX: false, isDouble)
            .SetTag(GetBadges(slot).Where(tag => isDouble || tag != ItemTag.FirstPurchaseDouble));
    }
}
