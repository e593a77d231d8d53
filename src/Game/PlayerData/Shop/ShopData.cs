namespace UserData;

/// <summary>A slot of a shop with the goods that were drawn for it.</summary>
public sealed class ShopData
{
    /// <summary>Some goods give a bonus with every so many purchases.</summary>
    public const int PurchasesPerBonus = 15;

    public int ShopInfoId { get; set; }

    public int ItemShopId { get; set; }

    /// <summary>Never a gacha: that is drawn with the slot, so the player sees what he buys.</summary>
    public int BuyItemId { get; set; }

    /// <summary>When the goods were drawn.</summary>
    public double ActiveTime { get; set; }

    /// <summary>Purchases in all; a new day keeps them.</summary>
    public int BuyCount { get; set; }

    /// <summary>Purchases of these goods.</summary>
    public int LimitCount { get; set; }

    /// <summary>Those of them that an advertisement paid for.</summary>
    public int AdsDailyBuyCount { get; set; }

    /// <summary>False when an update has taken them off the market.</summary>
    public bool HasKnownGoods => Table.ItemShop.ItemMap.ContainsKey(ItemShopId) && Table.Items.ItemMap.ContainsKey(BuyItemId);

    public Table.ShopInfo ShopInfoTable => Table.ShopInfo.ItemMap[ShopInfoId];

    public Table.ItemShop ItemShopTable => Table.ItemShop.ItemMap[ItemShopId];

    public Table.Items BuyItemTable => Table.Items.ItemMap[BuyItemId];

    public bool FinishBuyCompleted => ShopInfoTable.LimitCount > 0 && LimitCount >= ShopInfoTable.LimitCount;

    /// <summary>Until a daily slot is drawn anew; null for the others.</summary>
    public TimeSpan? TimeLeftUntilTimeSpan
        => ShopInfoTable.LimitType == LimitType.Day ? Utility.GetTimeUntilNextDay() : null;
}
