namespace UserData.Mat;

/// <summary>One stack for each mat and level, and at most one running merge of each.</summary>
public abstract class InventoryMatUserData : InventoryUserData
{
    public List<MatMergeItem> MergeItems { get; set; } = [];

    public override void KeepWithin(Limits limits)
    {
        base.KeepWithin(limits);
        MergeItems.ForEach(job => job.MergeTime = limits.Begun(job.MergeTime));
    }

    public MatMergeItem? GetMergeItem(int itemId, int level) => MergeItems.Find(job => job.ItemId == itemId && job.Level == level);

    public bool IsMergeItem(int itemId, int level) => GetMergeItem(itemId, level) != null;
}
