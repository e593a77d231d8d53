namespace UserData;

/// <summary>One stack for each weapon: the copy in use and its spares. A level takes spares and a price.</summary>
public abstract class LevelledWeaponInventory<TData, TWeapon> : InventoryUserDataController<TData>
    where TData : InventoryUserData, new()
    where TWeapon : struct, Enum
{
    protected abstract string LastLevelTextKey { get; }

    public bool HasItem(TWeapon weapon) => GetItem(weapon) != null;

    public InventoryItem? GetItem(TWeapon weapon) => Table.Items.GetItem(weapon) is { } item ? GetFirstItem(item.Id) : null;

    /// <summary>Whether there are spares enough; the price isn't looked at.</summary>
    public virtual bool CanLevelUp(InventoryItem item) => ItemHelper.GetWeaponMaxCount(item) is >= 0 and var spares && item.Count > spares;

    /// <summary>Answers with the copies that came, not with the stack.</summary>
    public override InventoryItem? Add(ItemData item)
    {
        var wasReady = IsReady(item.Id);
        if (base.Add(item) == null)
            return null;
        if (!wasReady && IsReady(item.Id))
            LightRedDot(item.Id);
        return new InventoryItem(item.Id, item.Count, level: 0);
    }

    public bool LevelUp(string uid)
    {
        if (GetItemOriginal(uid) is not { } stack)
            return false;
        var spares = ItemHelper.GetWeaponMaxCount(stack);
        if (spares < 0)
            return Refuse(LastLevelTextKey);
        if (stack.Count <= spares)
            return Refuse("item_fall_short");
        if (!PayLevel(stack.Level))
            return false;

        stack.Count -= spares;
        stack.Level++;
        ReportLevelUp(stack.Id);
        SaveAndAnnounce(stack.Id);
        return true;
    }

    protected abstract bool PayLevel(int level);

    protected abstract void ReportLevelUp(int itemId);

    protected abstract void LightRedDot(int itemId);

    private bool IsReady(int itemId) => GetFirstItem(itemId) is { } stack && CanLevelUp(stack);
}
