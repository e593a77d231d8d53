namespace UserData;

public sealed class InventoryCurrencyUserData : InventoryUserData
{
    /// <summary>A balance may be a debt.</summary>
    protected override int LeastCount => int.MinValue;
}

/// <summary>The wallet. A currency that is spent keeps its entry: without one, power counts as never given and is filled up.</summary>
public sealed class InventoryCurrencyUserDataController : InventoryUserDataController<InventoryCurrencyUserData>
{
    public override ItemType ItemType => ItemType.Currency;

    public bool HasItem(Currency currency) => HasItem(GetId(currency));

    public int GetItemCount(Currency currency) => GetItemCount(GetId(currency));

    public InventoryItem? GetItem(Currency currency) => GetFirstItem(GetId(currency));

    public override InventoryItem? Add(ItemData item)
    {
        LightRedDot(item);
        return base.Add(item);
    }

    public void Remove(Currency currency, int count) => Remove(new ItemData(GetId(currency), count));

    /// <summary>The balance may go below zero.</summary>
    public override void Remove(ItemData item)
    {
        if (!CanItemId(item.Id) || item.Count == 0)
            return;
        if (GetOriginalItems(item.Id) is not [var balance, ..])
        {
            AddData(item.SetCount(-item.Count).ToInventoryItem());
            SaveAndAnnounce(item.Id);
            return;
        }
        balance.Count -= item.Count;
        SaveAndAnnounce(item.Id);
        GameSystem.Mission.SetMission(MissionType.UseItem, item.Id, item.Count);
    }

    public void AutoChargeUntilTime(Currency currency, double time)
    {
        if (GetOriginalItems(GetId(currency)) is not [var balance, ..])
            return;
        balance.AutoChargeUntilTime = time;
        SaveAndAnnounce(balance.Id); // who shows it has heard of the payment first, when no time ran yet
    }

    private static int GetId(Currency currency) => Table.Items.GetItem(currency)?.Id ?? -1;

    /// <summary>Points to what the player can afford now and couldn't before.</summary>
    private void LightRedDot(ItemData gain)
    {
        var held = GetItemCount(gain.Id);
        if (gain.Id == GetId(Currency.SupplyFlare) && Reaches(GameSystem.SupplyRequest.SupplyRequestCostCount))
            RedDot.AddRedDot(RedDotType.SupplyRequest);
        else if (gain.Id == GetId(Currency.ResourcesCollectingRover) && Reaches(UserData.Rcr.ResourcesCollectingRoverCost))
            RedDot.AddRedDot(RedDotType.Depot, RedDatStringKey.Depot_LevelUpRcr);
        else if (gain.Id == GetId(Currency.RiftInfiltration) && Reaches(gain.ItemTable.MaxCount))
            RedDot.AddRedDot(RedDotType.RiftInfiltration);

        bool Reaches(int threshold) => held < threshold && held + gain.Count >= threshold;
    }
}
