namespace UserData;

/// <summary>An inventory. Whatever it answers with is a copy; expired entries count only where they are asked for by unique id.</summary>
public interface IInventoryUserData : IUserDataController
{
    ItemType ItemType { get; }

    /// <summary>Expired entries too, but none that only another version knows.</summary>
    List<InventoryItem> InventoryItemList { get; }

    /// <summary>A negative count takes away. The answer tells what came; null when nothing did.</summary>
    InventoryItem? Add(ItemData item);

    void Set(int itemId, int count);

    /// <summary>Takes what there is and never refuses: who pays asks <see cref="InventorySystem"/>.</summary>
    void Remove(ItemData item);

    void Delete(int[] itemIds);

    /// <summary>Stops at the first that isn't there, and answers false.</summary>
    bool Delete(string[] uIds);

    void SetLock(string uId, bool isLock);

    bool HasItem(string uId);

    List<InventoryItem> GetItems(int itemId);

    List<InventoryItem> GetItems(int itemId, int level);

    InventoryItem? GetItem(string? uId);

    int GetItemCount(int itemId);

    bool IsMaxCount(int itemId);

    bool EquipTroop(string uId, int troopId);

    bool UnEquipTroop(string uId);
}
