namespace UserData;

/// <summary>What the player owns of one kind of item. Each kind derives a record of its own, for the sake of its key.</summary>
public abstract class InventoryUserData : BaseUserData
{
    /// <summary>In the order in which they came.</summary>
    public List<InventoryItem> Items { get; set; } = [];

    /// <summary>Of an item.</summary>
    protected virtual int LeastCount => 0;

    public override void KeepWithin(Limits limits)
    {
        limits.Keep(Items, static item => item != null);
        foreach (var item in Items)
        {
            item.Count = limits.Within(item.Count, LeastCount, int.MaxValue);
            item.GetTime = limits.Begun(item.GetTime);
        }
    }
}
