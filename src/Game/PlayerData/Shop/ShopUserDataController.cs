namespace UserData;

/// <summary>Fills the shops' slots, renews the daily ones, and sells.</summary>
public sealed class ShopUserDataController : BaseUserDataController<ShopUserData>
{
    private static readonly ShopType[] Shops = [ShopType.SupplyBox, ShopType.Daily, ShopType.Currency, ShopType.Power];

    public int WorldId => UserData.DefenseWorld.WorldTableId;

    /// <summary>Today's. Without those that an update has dropped: they stay in the record for the day when they come back.</summary>
    public ShopData[] GetShopDataList(ShopType shopType)
    {
        CheckLimitData(shopType);
        return [.. GetSlots(shopType).Take(GetRows(shopType).Count)];
    }

    public override void Check()
    {
        base.Check();
        if (Version == "1.1.1" && Application.Version == "1.1.2" && Utility.IsAos())
            RefreshSupplyBox(); // that update changed the boxes
        foreach (var shop in Shops)
            CheckInitData(shop);
    }

    public ShopData MakeShopData(Table.ShopInfo slot, double activeTime, int buyCount)
    {
        var goods = slot.GetItemShop(WorldId - 1);
        var isGacha = Table.Items.ItemMap[goods.BuyItemId].Type == ItemType.Gacha;
        return new ShopData
        {
            ShopInfoId = slot.Id,
            ItemShopId = goods.Id,
            BuyItemId = isGacha ? Table.ItemGacha.ItemMap[goods.BuyItemId].GetItemTable().Id : goods.BuyItemId,
            ActiveTime = activeTime,
            BuyCount = buyCount,
        };
    }

    /// <summary>Makes the shop's slots agree with the table. What a slot offers stays, unless it has left the table.</summary>
    public void CheckInitData(ShopType shopType)
    {
        var slots = GetSlots(shopType);
        var hasChanged = false;
        foreach (var (index, row) in GetRows(shopType).Index())
        {
            var old = index < slots.Count && slots[index].ShopInfoId == row.Id ? slots[index] : null;
            if (old is { HasKnownGoods: true })
                continue;
            var slot = MakeShopData(row, Utility.GetTime(), old?.BuyCount ?? 0);
            if (index < slots.Count)
                slots[index] = slot;
            else
                slots.Add(slot);
            hasChanged = true;
        }
        if (hasChanged)
            Save();
        CheckLimitData(shopType);
    }

    /// <summary>Draws the daily slots anew whose day is over, or all of them.</summary>
    public void CheckLimitData(ShopType shopType, bool force = false)
    {
        var slots = GetSlots(shopType);
        var hasChanged = false;
        for (var i = 0; i < slots.Count; i++)
        {
            if (Table.ShopInfo.ItemMap.GetValueOrDefault(slots[i].ShopInfoId) is { LimitType: LimitType.Day } row
                && (force || Utility.HasDayPassed(slots[i].ActiveTime, 1)))
            {
                slots[i] = MakeShopData(row, Utility.GetTime(), slots[i].BuyCount);
                hasChanged = true;
            }
        }
        if (hasChanged)
            Save();
    }

    /// <summary>Each world has its own boxes.</summary>
    public void RefreshSupplyBox() => CheckLimitData(ShopType.SupplyBox, force: true);

    public void RefreshDailyShop()
    {
        _data.ShopDataDaily.Clear();
        CheckInitData(ShopType.Daily);
    }

    /// <param name="isAds">The caller has shown an advertisement, which is the price.</param>
    public bool Buy(ShopType shopType, int index, bool isAds = false)
    {
        var slot = GetSlots(shopType)[index];
        if (slot.ShopInfoTable.LimitCount is >= 0 and var limit && slot.LimitCount >= limit)
            return Refuse("toast_alreadyuse_all");

        // Opened before it is paid for, so that nothing can fail in between.
        var purchase = RewardSystem.GetRealRewardItem([.. GetPurchase(slot)]);
        if (!purchase.All(HasRoom))
            return Refuse("toast_noroom");
        if (!isAds && !UserData.PayItem(slot.ItemShopTable.CostType, slot.ItemShopTable.CostCount))
            return false;

        slot.BuyCount++;
        slot.LimitCount++;
        if (isAds)
            slot.AdsDailyBuyCount++;
        GameSystem.Reward.OnRewardItemAndShopPopup(purchase);
        Save();
        GameSystem.Mission.SetMission(MissionType.BuyItemFromShop, slot.BuyItemId, 1);
        return true;
    }

    /// <summary>Of power and rift passes nobody can hold more than so many: the rest would be paid for and gone.</summary>
    private bool HasRoom(ItemData item) =>
        item.ItemTable.Type != ItemType.Currency || Inventory.GetItemCount(item.Id) + item.Count <= item.ItemTable.MaxCount;

    /// <summary>What the slot's next purchase brings.</summary>
    private static IEnumerable<ItemData> GetPurchase(ShopData slot)
    {
        var goods = slot.ItemShopTable;
        var isDoubled = slot.BuyCount == 0 && goods.Tag.Contains(ItemTag.FirstPurchaseDouble);
        yield return new ItemData(slot.BuyItemId, goods.BuyItemCount * (isDoubled ? 2 : 1));

        var isBonusDue = (slot.BuyCount + 1) % ShopData.PurchasesPerBonus == 0;
        if (isBonusDue && goods.Tag.Order().Select(FindBonus).FirstOrDefault(id => id != null) is { } bonus)
            yield return new ItemData(bonus, 1, isJackpot: true);
        if (goods.Tag.Contains(ItemTag.SupplySuperiorJackpotBox))
            yield return new ItemData(GetBoxId("SupplySuperiorJackpotBox"), 1, isJackpot: true);
    }

    private static int? FindBonus(ItemTag tag) => tag switch
    {
        ItemTag.FixSemiAdvancedChipAfter_15Buy => Table.ItemGacha.ItemMapByType[Gacha.UpgradeChipSemiAdvanced].Id,
        ItemTag.FixSemiSuperiorChipAfter_15Buy => Table.ItemGacha.ItemMapByType[Gacha.UpgradeChipSemiSuperior].Id,
        ItemTag.SupplyCommonJackpotBox_15Buy => GetBoxId("SupplyCommonJackpotBox"),
        ItemTag.SupplyAdvancedJackpotBox_15Buy => GetBoxId("SupplyAdvancedJackpotBox"),
        _ => null,
    };

    private static int GetBoxId(string key) => Table.ItemBox.Items.First(box => box.Key == key).Id;

    private static IReadOnlyList<Table.ShopInfo> GetRows(ShopType shopType)
        => Table.ShopInfo.ShopInfoByGroup.GetValueOrDefault(shopType) ?? [];

    private List<ShopData> GetSlots(ShopType shopType)
        => _data.GetShopDataList(shopType) ?? throw new ArgumentOutOfRangeException(nameof(shopType), shopType, "No shop has such slots");
}
