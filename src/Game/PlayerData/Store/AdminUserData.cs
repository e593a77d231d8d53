namespace UserData;

/// <summary>What the operators keep in the cloud about one player.</summary>
public sealed class AdminUserData
{
    public bool IsBan { get; set; }

    public List<StorageItem> StorageItemList { get; set; } = [];
}

/// <summary>A gift from the operators.</summary>
public sealed class StorageItem
{
    public bool IsApplied { get; set; }

    /// <summary>From when on it may be given; afterwards, when it was.</summary>
    public double AppliedTime { get; set; }

    public int Id { get; set; }

    public int Count { get; set; }

    public Table.Items ItemTable => Table.Items.ItemMap[Id];
}
