/*
 * Describes a rift by the stage list that it inherits and by a range of counts for each item that
 * can drop.
 */
namespace InGame;

/// <summary>A rift: the stages that it draws from.</summary>
public class ModeRiftInfiltrationData : ModeStageListData
{
    public string? riftInfiltrationName { get; set; }

    /// <summary>Kept for editing; no battle reads it.</summary>
    public List<ModeDropItemData> DropItemList { get; set; } = [];

    protected override string FormatName => nameof(ModeRiftInfiltrationData);

    protected override string? OwnName => riftInfiltrationName;

    public void SetRiftInfiltrationName(string? name) => riftInfiltrationName = Tidy(name);

    public ModeDropItemData? GetDropItem(int itemId) => DropItemList.Find(item => item.ItemId == itemId);

    /// <summary>
    /// Changes the item's entry or adds one, so a second call for the same item replaces its bounds
    /// instead of adding another entry. The bounds are stored as given, without a check of their
    /// order.
    /// </summary>
    public void SetDropItem(int itemId, int minCount, int maxCount)
    {
        if (GetDropItem(itemId) is not { } item)
            DropItemList.Add(item = new ModeDropItemData { ItemId = itemId });
        (item.MinCount, item.MaxCount) = (minCount, maxCount);
    }

    public ModeRiftInfiltrationData Clone()
    {
        var clone = CloneStages<ModeRiftInfiltrationData>();
        // CloneStages copies this list by reference only, so without this step a change to the
        // clone's drops would show in its source.
        clone.DropItemList = DropItemList.ConvertAll(static item => item.Clone());
        return clone;
    }
}

/// <summary>
/// Bounds of 2 and 4 let GetCount give 2, 3 or 4: it passes 5, because the upper limit of the draw
/// is left out.
/// </summary>
public class ModeDropItemData
{
    public int ItemId { get; set; }

    public int MinCount { get; set; }

    public int MaxCount { get; set; } = 1;

    /// <summary>Drawn anew; both bounds can come.</summary>
    public int GetCount() => Dice.Range(MinCount, MaxCount + 1);

    public ModeDropItemData Clone() => (ModeDropItemData)MemberwiseClone();
}
