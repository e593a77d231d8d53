/*
 * Keeps the entries of one item type in _data.Items, with two indexes over the same objects: by
 * table id and by unique id. Initialize builds the indexes from the data and has to be over before
 * any lookup; from then on AddData and RemoveData keep the list and the indexes in step. Gains
 * come in through Add, which hands a negative count to Remove, and a change made by either ends in
 * SaveAndAnnounce. The public getters of entries give copies, while the protected ones give the
 * stored entries.
 */
namespace UserData;

/// <summary>What all inventories share: entries found by either id, and every change saved and announced within its call.</summary>
public abstract class InventoryUserDataController<TData> : BaseUserDataController<TData>, IInventoryUserData
    where TData : InventoryUserData, new()
{
    public virtual ItemType ItemType => ItemType.None;

    /// <summary>
    /// Entries whose id the item table doesn't know stay in the data and are only left out here.
    /// </summary>
    public List<InventoryItem> InventoryItemList =>
        [.. _data.Items.Where(item => Table.Items.ItemMap.ContainsKey(item.Id)).Select(item => item.Copy())];

    /// <summary>An id stands here only while it has an entry.</summary>
    protected Dictionary<int, List<InventoryItem>> TableIdByDataDic { get; } = [];

    protected Dictionary<string, InventoryItem> UidByDataDic { get; } = [];

    public override async Task Initialize(GameSystem gameSystem, IUserDataHandler localUserDataHandler,
        IUserDataHandler? netUserDataHandler)
    {
        await base.Initialize(gameSystem, localUserDataHandler, netUserDataHandler);
        // The indexes are built from _data, so the base call has to finish first. Clearing them
        // lets a second call start afresh instead of meeting its old keys.
        TableIdByDataDic.Clear();
        UidByDataDic.Clear();
        foreach (var item in _data.Items)
        {
            // Only damage makes such entries. They are the player's all the same.
            if (item.UId.Length == 0 || UidByDataDic.ContainsKey(item.UId))
                item.UId = Guid.NewGuid().ToString();
            Index(item);
        }
    }

    public bool HasItem(string uId) => GetItemOriginal(uId) is { IsExpirationDate: true };

    public bool HasItem(int itemId) => GetValidItems(itemId).Any();

    public List<InventoryItem> GetItems(int itemId) => [.. GetValidItems(itemId).Select(item => item.Copy())];

    public List<InventoryItem> GetItems(int itemId, int level) => GetItems(itemId).FindAll(item => item.Level == level);

    public InventoryItem? GetFirstItem(int itemId) => GetValidItems(itemId).FirstOrDefault()?.Copy();

    public InventoryItem? GetItem(string? uId) => uId == null ? null : GetItemOriginal(uId)?.Copy();

    public int GetItemCount(int itemId) => GetValidItems(itemId).Sum(item => item.Count);

    public virtual bool IsMaxCount(int itemId) => GetItemCount(itemId) >= Table.Items.ItemMap[itemId].MaxCount;

    /// <summary>
    /// With a valid stack at hand the answer is a separate entry that only tells how much was
    /// added; otherwise it is the stored entry itself. Null means that nothing was gained.
    /// </summary>
    public virtual InventoryItem? Add(ItemData item)
    {
        if (!IsGain(item))
            return null;

        var gained = item.ToInventoryItem();
        var maxCount = item.ItemTable.MaxCount;
        if (GetValidItems(item.Id).FirstOrDefault() is { } stack)
        {
            // Only what fits is added: with a maximum of 99 and 95 held, a gain of 10 becomes 4.
            gained.Count = Math.Min(gained.Count, maxCount - stack.Count);
            stack.Count += gained.Count;
            GameSystem.Mission.SetMission(MissionType.ItemGet, item.Id, gained.Count);
        }
        else
        {
            gained.Count = Math.Min(gained.Count, maxCount);
            AddData(gained);
        }
        SaveAndAnnounce(item.Id);
        return gained;
    }

    public virtual void Set(int itemId, int count)
    {
        if (!CanItemId(itemId))
            return;
        // The array is a snapshot, since RemoveData takes from the very list that is being walked.
        foreach (var item in GetOriginalItems(itemId)?.ToArray() ?? [])
            RemoveData(item, isSave: false);
        if (Add(new ItemData(itemId, count)) == null)
            SaveAndAnnounce(itemId); // or what was dropped would be back after a restart
    }

    /// <summary>Takes from the newest entry first, whatever its level.</summary>
    public virtual void Remove(ItemData item)
    {
        if (!CanItemId(item.Id) || GetOriginalItems(item.Id) is not { } entries)
            return;

        var rest = item.Count;
        // Going backwards keeps the lower indexes right while entries are removed. Entries of 3
        // and 5 that lose 6: the 5 goes whole, rest is 1, and the 3 becomes 2.
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            if (entries[i].Count > rest)
            {
                entries[i].Count -= rest;
                break;
            }
            rest -= entries[i].Count;
            RemoveData(entries[i], isSave: false);
            // Stops early when only entries that HasItem doesn't count are left; those stay.
            if (rest == 0 || !HasItem(item.Id))
                break;
        }
        SaveAndAnnounce(item.Id);
    }

    public virtual void Delete(int[] itemIds)
    {
        foreach (var itemId in itemIds.Where(CanItemId))
        {
            if (GetOriginalItems(itemId) is { } entries)
                Delete([.. entries.Select(item => item.UId)]);
            else
                Log.Warning($"Not Exist Item Id : {itemId}");
        }
    }

    /// <summary>
    /// Each removal saves by itself. An unknown id ends the run with false, and what was removed
    /// before it stays removed; an empty array gives true.
    /// </summary>
    public bool Delete(string[] uIds) => uIds.All(uId => RemoveData(uId, isSave: true));

    public void SetLock(string uId, bool isLock)
    {
        if (GetItemOriginal(uId) is not { } item || item.IsLock == isLock)
            return;
        item.IsLock = isLock;
        Save();
    }

    public bool EquipTroop(string uId, int troopId)
    {
        if (GetItemOriginal(uId) is not { } item)
            return false;
        item.EquipTroopId = troopId;
        SaveAndAnnounce(item.Id);
        return true;
    }

    public bool UnEquipTroop(string uId) => EquipTroop(uId, -1);

    protected List<InventoryItem>? GetOriginalItems(int itemId) => TableIdByDataDic.GetValueOrDefault(itemId);

    protected InventoryItem? GetItemOriginal(string uId) => UidByDataDic.GetValueOrDefault(uId);

    /// <summary>The beginning of every <see cref="Add"/>: a loss is dealt with here.</summary>
    protected bool IsGain(ItemData item)
    {
        if (item.Count < 0)
            Remove(new ItemData(item.Id, -item.Count, item.Level));
        // A count of zero ends here without an error in the log, and a loss gives false too, so
        // Add answers null to both.
        return item.Count > 0 && CanItemId(item.Id);
    }

    protected bool CanItemId(int itemId)
    {
        if (!Table.Items.ItemMap.TryGetValue(itemId, out var row))
            Log.Error($"Not Exist ItemTable Id : {itemId}");
        else if (row.Type != ItemType)
            Log.Error($"Not Same Type : {itemId}");
        return row?.Type == ItemType;
    }

    /// <summary>Its caller saves.</summary>
    protected virtual void AddData(InventoryItem item)
    {
        if (UidByDataDic.ContainsKey(item.UId))
        {
            Log.Error($"Already Exist Item UId : {item.UId}");
            return;
        }
        Index(item);
        _data.Items.Add(item);
    }

    protected bool RemoveData(InventoryItem item, bool isSave) => RemoveData(item.UId, isSave);

    protected bool RemoveData(string uId, bool isSave)
    {
        if (!UidByDataDic.Remove(uId, out var item))
        {
            Log.Error($"Not Exist Item UId : {uId}");
            return false;
        }
        Log.Info($"RemoveData ItemTable Id : {item.Id}");
        _data.Items.Remove(item);
        TableIdByDataDic[item.Id].Remove(item);
        // GetOriginalItems takes a missing key for no entries, so an emptied list must go together
        // with its key.
        if (TableIdByDataDic[item.Id].Count == 0)
            TableIdByDataDic.Remove(item.Id);
        RedDot.RemoveRedDot(RedDotType.Inventory, uId);
        if (isSave)
            SaveAndAnnounce(item.Id);
        return true;
    }

    /// <summary>
    /// Doesn't wait for the save, and the caller isn't told of a failure. The event follows only a
    /// save that succeeded.
    /// </summary>
    protected void SaveAndAnnounce(int itemId) => SaveToLocal_Event(itemId).Forget();

    private async Task<bool> SaveToLocal_Event(int itemId)
    {
        if (!await SaveToLocal())
            return false;
        Announce(GameSystemEventType.InventoryUserDataUpdated, ItemType, itemId);
        return true;
    }

    private IEnumerable<InventoryItem> GetValidItems(int itemId) => GetOriginalItems(itemId)?.Where(item => item.IsExpirationDate) ?? [];

    /// <summary>
    /// The dictionary throws on a unique id that it already has, so callers rule that out first:
    /// Initialize by giving a new id, AddData by refusing the entry.
    /// </summary>
    private void Index(InventoryItem item)
    {
        UidByDataDic.Add(item.UId, item);
        if (!TableIdByDataDic.TryGetValue(item.Id, out var entries))
            TableIdByDataDic.Add(item.Id, entries = []);
        entries.Add(item);
    }
}
