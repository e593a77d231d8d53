/*
 * Sells power from the first slot of the Power shop in the common PowerPopup layout. Refresh reads
 * that slot anew for amount, limit and price, and a successful Buy calls it again.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>Sells power.</summary>
[Template]
public sealed class PopupPowerShop : PowerPopup
{
    private PriceTag _costText = null!;
    private CustomButton _buyButton = null!;

    private ShopUserDataController Shop => GameSystem.UserData.Shop;

    protected override void Build() => Build("powershop", Kit.GreenButton("shop_buy", PriceTag.Make(out _costText)).As(out _buyButton));

    protected override void Refresh()
    {
        base.Refresh();
        // Index 0 here and in Buy must stay the same, or the popup would sell another slot than it
        // shows.
        var slot = Shop.GetShopDataList(ShopType.Power)[0];
        var (goods, limit) = (slot.ItemShopTable, slot.ShopInfoTable.LimitCount);
        _powerCountText.Text = $"x{goods.BuyItemCount}";
        // A negative limit shows no count. With a limit of 5 and a LimitCount of 2 the text gets
        // 3/5, what is left out of the whole.
        _endRewardTimeText.Text = limit < 0 ? "" : L("reselect_count", $"{limit - slot.LimitCount}/{limit}");
        _costText.Show(Table.Items.GetItem(goods.CostType)!, goods.CostCount);
        _buyButton.Offer(!slot.FinishBuyCompleted, Buy);
    }

    private void Buy()
    {
        // The click test comes first, so a swallowed click never reaches Shop.Buy; a failed
        // purchase leaves the popup as it is.
        if (!GameSystem.Popup.SwallowsClick() && Shop.Buy(ShopType.Power, 0))
            Refresh();
    }
}
