namespace UserData;

public sealed class InventoryUnlockUserData : InventoryUserData;

/// <summary>The parts of the game that the player has opened: one item for each.</summary>
public sealed class InventoryUnlockDataController : InventoryUserDataController<InventoryUnlockUserData>
{
    public override ItemType ItemType => ItemType.Unlock;

    public bool IsUnlock(Unlock unlock, bool showToast = false)
        => FindItem(unlock) is { } item && (HasItem(item.Id) || (showToast && Refuse("not_lock_content")));

    public void SetUnlock(Unlock unlock)
    {
        if (FindItem(unlock) is { } item)
            Add(new ItemData(item.Id));
    }

    public void SetLock(Unlock unlock)
    {
        if (FindItem(unlock) is { } item && HasItem(item.Id))
            Delete([item.Id]);
    }

    public override bool IsMaxCount(int itemId) => HasItem(itemId);

    public override InventoryItem? Add(ItemData item)
    {
        if (item.Count == 0 ? !CanItemId(item.Id) : !IsGain(item))
            return null;
        if (GetFirstItem(item.Id) is { } held)
            return held;

        var gained = new InventoryItem(item.Id, item.Count, level: 0);
        AddData(gained);
        CheckUnlock(item.Id);
        SaveAndAnnounce(item.Id);
        return gained;
    }

    public override void Check()
    {
        base.Check();
        Delete([.. TableIdByDataDic.Values.SelectMany(entries => entries.Skip(1)).Select(item => item.UId)]);
    }

    /// <summary>
    /// With the depot the rover gets its first tactical weapon. With the supply shop saving to the cloud begins: the lobby tells so
    /// later, and the game may be closed before.
    /// </summary>
    public void CheckUnlock(int itemId)
    {
        if (itemId == FindItem(Unlock.SupplyShop)?.Id)
            UserData.GameSettings.SetAutoSave(true);
        if (!UserData.Rcr.IsEquipTacticalWeapon && itemId == FindItem(Unlock.Depot)?.Id
            && Inventory.RcrTacticalWeapon.GetItem(RcrTacticalWeapon.AreaShelling) is { } weapon)
        {
            UserData.Rcr.EquipTacticalWeapon(weapon.Id);
        }
    }

    protected override void AddData(InventoryItem item)
    {
        if (!HasItem(item.Id))
            base.AddData(item);
    }

    private static Table.Items? FindItem(Unlock unlock)
    {
        var item = Table.Items.GetItem(unlock);
        if (item == null)
            Log.Error($"Item is null. {unlock}");
        return item;
    }
}
