/*
 * Lists what to get from the shop: the day's goods, the first shards, and boxes for a broadcast or
 * for currency. Offers gives each slot its place on the page, Buy adds the price and what must be
 * left over, and Use finds the slot again by page and place. Nothing is bought while listing;
 * whether he can afford it is judged by the wish itself.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>All that broadcasts and the day's goods give for little; crystals go into plans and boxes.</summary>
public sealed class ShopErrand : Errand
{
    /// <summary>
    /// These are places on the page of supply boxes, so they must follow the order of its slots.
    /// </summary>
    private const int CommonBox = 0;
    private const int BetterBox = 1;
    private const int ChipBox = 3;
    private const int ManyCrystals = 400;

    /// <summary>Of samples and shards: he barters only what is left over.</summary>
    private const int Plenty = 200;

    public override bool IsOpen => Standing.Has(Unlock.SupplyShop);

    public override IEnumerable<Wish> ListWishes()
    {
        yield return new("see what the shop has today", Open) { IsOnceAVisit = true };
        yield return Glance<PopupSupplyBoxInfo>(static () => Use(ShopType.SupplyBox, CommonBox, "infoButton"));
        yield return Glance<PopupChipBoxInfo>(static () => Use(ShopType.SupplyBox, ChipBox, "infoButton"));

        foreach (var (index, slot) in Offers(ShopType.Daily).Where(static it => it.Slot.BuyItemTable.Type != ItemType.UpgradeChip))
            yield return Buy(ShopType.Daily, index, slot);
        foreach (var (index, slot) in Offers(ShopType.Currency).Where(static it => IsFirstShards(it.Slot)))
            yield return Buy(ShopType.Currency, index, slot);
        foreach (var (index, slot) in Offers(ShopType.SupplyBox))
        {
            // A box that can be had for a broadcast isn't also offered for its price. Once it has
            // been watched for that day, it falls through to the next test.
            if (slot.ItemShopTable.Tag.Contains(ItemTag.AdsBuy) && slot.AdsDailyBuyCount == 0 && Game.Ads.CanAds(AdsLimitType.SupplyBoxBuy))
                yield return new($"watch for box {index}", () => Use(ShopType.SupplyBox, index, "buyAdsButton"));
            else if (index == BetterBox || Standing.Count(Currency.Crystal) > ManyCrystals)
                yield return Buy(ShopType.SupplyBox, index, slot);
        }
    }

    /// <summary>
    /// The index is given before bought-out slots are dropped: if slot 0 is gone, the next is still
    /// Slot_1.
    /// </summary>
    private static IEnumerable<(int Index, ShopData Slot)> Offers(ShopType page) =>
        Records.Shop.GetShopDataList(page).Index().Where(static it => !it.Item.FinishBuyCompleted);

    /// <summary>The first purchase brings twice as many.</summary>
    private static bool IsFirstShards(ShopData slot) =>
        slot.BuyCount == 0 && slot.BuyItemTable == Table.Items.GetItem(Currency.ShardNormal);

    private static Wish Buy(ShopType page, int index, ShopData slot)
    {
        // The reserve is added to the price when the wish is weighed. Goods for 100 crystals need
        // 160 in hand, and goods for 50 samples need 250.
        var price = (slot.ItemShopTable.CostType, slot.ItemShopTable.CostCount);
        return new($"buy {slot.ItemShopId} after {slot.BuyCount} times", () => Use(page, index, "buyButton"), price)
        {
            Reserve = price.CostType switch
            {
                Currency.Crystal => [Savings],
                Currency.ShardNormal or (>= Currency.SampleAdaptation and <= Currency.SampleSurvival) => [(price.CostType, Plenty)],
                _ => [],
            },
            IsGift = page != ShopType.SupplyBox,
        };
    }

    private static Task Open() => Enter<PopupShop>("shopButton");

    private static async Task Use(ShopType page, int index, string button)
    {
        await Open();
        // Slots are looked up within the page's own panel, so its tab has to be turned to first.
        await Press<PopupShop>($"tab{page}");
        await Press<PopupShop>($"PanelShop{page}", $"Slot_{index}", button);
    }
}
