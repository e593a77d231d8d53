/*
 * Gives a shop page its row of cards and the handling of purchases. A derived page calls MakeCards
 * from its layout to create one ShopItemView per row of the shop table, and Initialize then pairs
 * those views with the shop's slots by position. Initialize sets price, limit and click handler
 * and leaves the rest to the page's Fill. A successful Buy runs Initialize again.
 */
using UserData;

namespace View.Lobby;

/// <summary>A page with one card for each of its shop's slots.</summary>
public abstract class BasePanelShopInGame : BasePanelShop
{
    /// <summary>
    /// Filled by MakeCards; the position of a view is the slot index used for buying.
    /// </summary>
    private readonly List<ShopItemView> _shopItemViewList = [];

    public ShopData[] ShopDataArray => Shop.GetShopDataList(ShopType);

    protected ShopUserDataController Shop => GameSystem.UserData.Shop;

    public override void Initialize()
    {
        // Zip ends with the shorter list, so a surplus card or slot is passed over. Each round has
        // its own index, which lets a click handler keep the right slot.
        foreach (var (index, (view, slot)) in _shopItemViewList.Zip(ShopDataArray).Index())
        {
            var goods = slot.ItemShopTable;
            view.SetPrice(Table.Items.GetItem(goods.CostType), goods.CostCount)
                .SetBuyClickEvent(() => OnClickBuy(index))
                .SetBuyCompleted(slot.FinishBuyCompleted)
                .SetLeftCount(slot.ShopInfoTable.LimitCount - slot.LimitCount, slot.ShopInfoTable.LimitCount);
            Fill(view, slot, index);
        }
    }

    /// <summary>
    /// Redraws the prices alone; limits and sold-out marks wait for Initialize.
    /// </summary>
    public override void RefreshPrices() => _shopItemViewList.ForEach(static view => view.RefreshPrice());

    public override void Release() { }

    /// <summary>
    /// Keeps the tags from AddAcquisition_10 to MinAdvancedChipGain, both included, in the order of
    /// their enum values. Reordering ItemTag would therefore change which badges appear.
    /// </summary>
    protected static IEnumerable<ItemTag> GetBadges(ShopData slot)
        => slot.ItemShopTable.Tag.Where(static tag => tag is >= ItemTag.AddAcquisition_10 and <= ItemTag.MinAdvancedChipGain).Order();

    /// <summary>What this page shows of a slot besides its price.</summary>
    protected abstract void Fill(ShopItemView view, ShopData slot, int index);

    /// <summary>
    /// Each piece from make must carry a ShopItemView. A second call would append to the list and
    /// shift the new cards away from their slot indices.
    /// </summary>
    protected Piece[] MakeCards(Func<Piece> make)
    {
        Piece[] cards = [.. Table.ShopInfo.ShopInfoByGroup[ShopType].Select((_, i) => make().Named($"Slot_{i}"))];
        _shopItemViewList.AddRange(cards.Select(static card => card.Object.Get<ShopItemView>()!));
        return cards;
    }

    protected void Buy(int index, bool isAds = false)
    {
        // The whole page is filled again, as the purchase may have changed the slot's limit and
        // sold-out state.
        if (Shop.Buy(ShopType, index, isAds))
            Initialize();
    }

    private void OnClickBuy(int index)
    {
        // The click test stands here and not in Buy, so a derived page that calls Buy directly,
        // for instance with isAds, has to make it itself.
        if (!GameSystem.Popup.SwallowsClick())
            Buy(index);
    }
}
