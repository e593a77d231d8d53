namespace UserData.Chip;

/// <summary>The chips that fit one part of the body.</summary>
public interface IInventoryChipUserData : IInventoryUserData
{
    CyberWareType CyberWareType { get; }

    /// <summary>The unique ids of chips that can be merged: whole fives of each grade, the lowest first.</summary>
    List<string> GetMergeChips();

    /// <summary>Each five of a grade become one of the next, of any part. Those that are used up leave the list.</summary>
    List<InventoryItem> MergeChips(List<string> materialChips);

    /// <summary>Takes a chip in as it is.</summary>
    void SetChip(InventoryItem? item);

    /// <summary>The unique ids of the chips that the troop wears.</summary>
    List<string> GetEquipItemUId(int troopTableId);
}
