/*
 * Keeps the chips of one part of the body, and merges them. A new chip comes in through Add, whose
 * AddData rolls its values, while one that exists already comes in through SetChip, which keeps
 * them. GetMergeChips proposes what to merge and MergeChips carries it out; both group by grade
 * and cut the groups into fives in the same way. The results go back through the inventory system,
 * since they may belong to another part.
 */
namespace UserData.Chip;

/// <summary>Chips never stack: each is an entry of its own, with the values that it rolled.</summary>
public abstract class InventoryChipUserDataController<TData> : InventoryUserDataController<TData>, IInventoryChipUserData
    where TData : InventoryUserData, new()
{
    private const int ChipsPerMerge = ItemHelper.ChipMergeNeedMinCount;

    public override ItemType ItemType => ItemType.UpgradeChip;

    public abstract CyberWareType CyberWareType { get; }

    /// <summary>One chip, whatever the count.</summary>
    public override InventoryItem? Add(ItemData item)
    {
        if (!IsGain(item))
            return null;
        var chip = item.ToInventoryItem();
        // Sets the count to 1, so the mission below hears of one chip even if the item said five.
        // InventorySystem splits larger gifts beforehand.
        AddData(chip);
        GameSystem.Mission.SetMission(MissionType.ItemGet, chip.Id, chip.Count);
        SaveAndAnnounce(chip.Id);
        return chip;
    }

    /// <summary>Chips whose part has changed in the tables move to their inventory.</summary>
    public override void Check()
    {
        base.Check();
        // A list of its own, since the loop takes chips out of this inventory. Chips without a
        // table row are no strays and stay here.
        var strays = _data.Items.FindAll(chip => FindRow(chip) is { } row && row.Part != CyberWareType);
        foreach (var chip in strays)
        {
            RemoveData(chip, isSave: false);
            var home = Inventory.GetInventoryChipController(chip.Id);
            home.SetChip(chip);
            Log.Error($"Not Equals Type {CyberWareType} != {home.CyberWareType} (Uid:{chip.UId}, Id:{chip.Id}), "
                + $"GetTime:{Utility.BeautyDateTime(chip.GetTime)}");
        }
        if (strays.Count > 0)
            Save();
    }

    public virtual void SetChip(InventoryItem? item)
    {
        if (item == null || !CanItemId(item.Id))
            return;
        // Calls the base directly: this class's own AddData would roll new values and light the
        // red dots again.
        base.AddData(item);
        Save();
    }

    public List<string> GetEquipItemUId(int troopTableId)
        => [.. _data.Items.Where(chip => chip.EquipTroopId == troopTableId).Select(chip => chip.UId)];

    public virtual List<string> GetMergeChips()
    {
        var uIds = new List<string>();
        foreach (var grade in GroupByGrade(_data.Items))
        {
            uIds.AddRange(GetFives(grade).SelectMany(five => five).Select(chip => chip.UId));
            // Checked only between grades, so the list can run past the maximum. InventorySystem
            // cuts it to the room that is left.
            if (uIds.Count >= ItemHelper.ChipMergeMaxCount)
                break;
        }
        return uIds;
    }

    public virtual List<InventoryItem> MergeChips(List<string> materialChips)
    {
        var made = new List<InventoryItem>();
        // Without Distinct, an id listed twice would count as two chips. Ids that aren't in this
        // inventory give null and fall out with OfType.
        foreach (var grade in GroupByGrade(materialChips.Distinct().Select(GetItemOriginal).OfType<InventoryItem>()))
        {
            // The highest grade has no next one, so Superior chips become another Superior.
            var candidates = Table.ItemUpgradeChips.GetGradeList(grade.Key == UpgradeChipGrade.Superior ? grade.Key : grade.Key + 1);
            foreach (var five in GetFives(grade))
            {
                foreach (var chip in five)
                {
                    RemoveData(chip, isSave: false);
                    // The caller's list shrinks with each five: of 12 chips of one grade, 10 are
                    // used up and 2 stay listed.
                    materialChips.RemoveAll(uId => uId == chip.UId);
                }
                // A candidate may fit another part, so the inventory system finds its home. The
                // copy keeps the caller away from the stored entry.
                made.Add(Inventory.AddItem(candidates[Utility.GetRandomRange(0, candidates.Count)].Id, 1)!.Copy());
            }
        }
        if (made.Count == 0)
            return made;

        foreach (var chip in made)
            GameSystem.Mission.SetMission(MissionType.UpgradeChipMerge, chip.Id, made.Count);
        // The removals above were not saved one by one; this saves them together, even when all
        // the new chips went to other parts.
        SaveAndAnnounce(-1);
        return made;
    }

    protected override void AddData(InventoryItem item)
    {
        item.Count = 1;
        item.Grade = item.ItemTable.Grade;
        // Rolled before the base stores the chip, so that no entry is kept without its values.
        item.GachaIndexes = Table.UpgradeChips.PickUpGachaValueIndexes(Table.ItemUpgradeChips.ItemMap[item.Id].EnumKey);
        base.AddData(item);
        GameSystem.Mission.SetMission(MissionType.UpgradeChipGet, item.Grade, 1);
        RedDot.AddRedDot(RedDotType.Inventory, item.UId);
        RedDot.AddRedDot(RedDotType.Inventory, RedDatStringKey.Barracks_TabUpgradeChip);
    }

    /// <summary>Null for a chip that the tables no longer know.</summary>
    private static Table.ItemUpgradeChips? FindRow(InventoryItem chip) => Table.ItemUpgradeChips.ItemMap.GetValueOrDefault(chip.Id);

    /// <summary>Those that are free to be merged, the lowest grade first.</summary>
    private static List<IGrouping<UpgradeChipGrade, InventoryItem>> GroupByGrade(IEnumerable<InventoryItem> chips) =>
    [
        .. chips.Where(chip => !chip.IsEquip && !chip.IsLock && FindRow(chip) != null)
            .GroupBy(chip => FindRow(chip)!.Grade)
            .OrderBy(grade => grade.Key),
    ];

    /// <summary>
    /// Chunk leaves a shorter rest at the end, which is dropped: 12 chips give 5, 5 and 2, so two
    /// fives.
    /// </summary>
    private static IEnumerable<InventoryItem[]> GetFives(IEnumerable<InventoryItem> chips)
        => chips.Chunk(ChipsPerMerge).Where(five => five.Length == ChipsPerMerge);
}
