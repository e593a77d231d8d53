/*
 * Fits chips into the slots of a troop's cyberware parts, takes them out and mends the two records
 * when they disagree. EquipChipItem makes its checks, PutIntoSlot fills the slot, and only then is
 * the inventory marked and the change saved. TakeOut is the way back, shared by UnEquipChipItem
 * and ChangeChipItem. CheckCyberWareData mends slots from the marks, MarkWornChips mends marks
 * from the slots.
 */
namespace UserData;

// A chip that is worn is known twice, by its slot and by its mark in the inventory. Both always change together.
public sealed partial class TroopsUserDataController
{
    public int GetCyberWareUnlockSlotCount(int troopId, CyberWareType type) =>
        FindPart(troopId, type) is { } part ? part.CyberWareTable.GetUnlockSlotCount(part.Level) : 0;

    /// <summary>
    /// Compares worn chips with the slots allowed, not with those that exist so far. A locked part
    /// gives false too, so false alone doesn't promise room.
    /// </summary>
    public bool IsFullEquipSlot(int troopId, CyberWareType cyberWareType) =>
        FindPart(troopId, cyberWareType) is { } part && part.EquipSlotChipCount >= GetCyberWareUnlockSlotCount(troopId, cyberWareType);

    public List<string>? GetEquipItemUidList(int troopId, CyberWareType gearSlotType) => FindPart(troopId, gearSlotType)?.EquipSlotChipUid;

    /// <summary>
    /// A missing item gives null, and null &gt;= grade is false: it is logged but not counted.
    /// </summary>
    public int GetEquipChipOfGradeOrHigherCount(GradeType2 grade) =>
        TroopDataList.SelectMany(troop => troop.TotalEquipInventoryUidList).Count(uid => FindItemOrComplain(uid)?.Grade >= (int)grade);

    /// <param name="slotIndex">-1 for the first empty slot.</param>
    public bool EquipChipItem(int troopId, string itemUid, int slotIndex = -1)
    {
        if (FindOrComplain(troopId) is not { } troop || FindItemOrComplain(itemUid) is not { } item)
            return false;
        if (item.IsEquip)
            return Complain($"Already Equip ItemUid : {itemUid}");
        if (FindChipOrComplain(item) is not { } chip)
            return false;
        if (troop.GetCyberWareData(chip.Part) is not { } part)
            return Refuse("cyberware_not_unlock_slot");
        if (!PutIntoSlot(troopId, part, chip, itemUid, slotIndex))
            return false;

        // The mark waits until the slot is filled. Set earlier, a refusal would leave a chip that
        // counts as worn but sits in no slot.
        Inventory.EquipTroop(itemUid, troopId);
        GameSystem.Toast.SetToastMessage(LocalizationManager.L("equip_chip"));
        Save();
        GameSystem.Mission.SetMission(MissionType.UpgradeChipEquip, item.ItemTable.Grade, 1);
        Announce(GameSystemEventType.TroopEquipChip, chip.Part);
        return true;
    }

    public void UnEquipChipItem(int troopId, string itemUid)
    {
        if (FindOrComplain(troopId) is not { } troop || FindItemOrComplain(itemUid) is not { } item)
            return;
        if (!item.IsEquip)
        {
            Log.Error($"Not Equip Item : {itemUid}");
            return;
        }
        if (FindChipOrComplain(item) is not { } chip)
            return;

        // The mark only says that somebody wears the chip; the slots show whether it is this
        // troop.
        if (troop.GetCyberWareData(chip.Part) is not { } part)
            Log.Error($"Not Unlock Slot : {chip.Part}");
        else if (!part.HasSlotChip(itemUid))
            Log.Error($"Not Equip Item : {itemUid}");
        else
            TakeOut(part, itemUid);
    }

    /// <summary>The old chip leaves first, so one of the same type may follow it.</summary>
    public void ChangeChipItem(int troopId, string equipUid, string unEquipUid)
    {
        if (FindOrComplain(troopId) is not { } troop)
            return;
        if (Inventory.GetItem(unEquipUid) is not { } item)
        {
            Log.Error($"Not Exist Item(unEquipUid) : {unEquipUid}");
            return;
        }
        if (FindChipOrComplain(item) is not { } chip)
            return;

        // TakeOut runs while the arguments are evaluated, so EquipChipItem finds the slot already
        // empty. An old chip in slot 2 sends the new one to slot 2, even if slot 0 is free.
        if (troop.GetCyberWareData(chip.Part) is { } part && part.HasSlotChip(unEquipUid))
            EquipChipItem(troopId, equipUid, TakeOut(part, unEquipUid));
        else
            Log.Error($"Not Exist Equip Item(unEquipUid) : {unEquipUid}");
    }

    /// <summary>Opens the slots that the part's level allows.</summary>
    public void RefreshCyberWareSlot(int troopId, CyberWareData data)
    {
        // A null entry is an empty slot. With 1 slot present and 3 allowed, two nulls are added;
        // none is ever taken away here.
        while (data.SlotChipCount < GetCyberWareUnlockSlotCount(troopId, data.CyberWareType))
            data.SlotChipList.Add(null);
    }

    /// <summary>A part that names a chip that is gone gets the chips that the inventory knows on this troop.</summary>
    public void CheckCyberWareData(int troopTableId)
    {
        var broken =
            Find(troopTableId)?.CyberWareDataList.FindAll(part => part.EquipSlotChipUid.Any(uid => FindItemOrComplain(uid) == null));
        if (broken is not { Count: > 0 })
            return;
        // The whole list is replaced, so chips may change position. Missing empty slots return
        // when RefreshCyberWareSlot next runs.
        foreach (var part in broken)
            part.SlotChipList = [.. Inventory.ChipUserDataControllers[part.CyberWareType].GetEquipItemUId(troopTableId)];
        Save();
    }

    /// <summary>Where one record comes from an older copy than the other, the marks follow the slots: no chip may be stuck between them.</summary>
    private void MarkWornChips()
    {
        var wearers = new Dictionary<string, int>();
        foreach (var troop in TroopDataList)
        {
            foreach (var uid in troop.TotalEquipInventoryUidList)
                wearers[uid] = troop.TroopId;
        }

        foreach (var chip in Inventory.GetChipItems())
        {
            // TryGetValue leaves 0 behind when it fails, so -1, the mark for nobody, is set by
            // hand. A chip marked 5 that sits in no slot ends at -1.
            if (!wearers.TryGetValue(chip.UId, out var wearer))
                wearer = -1;
            if (chip.EquipTroopId != wearer)
                Inventory.EquipTroop(chip.UId, wearer);
        }
    }

    private static bool Complain(string error)
    {
        Log.Error(error);
        return false;
    }

    private static Table.ItemUpgradeChips? FindChipOrComplain(InventoryItem item)
    {
        if (Table.ItemUpgradeChips.ItemMap.TryGetValue(item.Id, out var chip))
            return chip;
        // Tells an item that exists but is no chip from an id that is no item at all.
        Log.Error(Table.Items.ItemMap.ContainsKey(item.Id)
            ? $"Not Exist ItemUpgradeChips Table : {item.Id}" : $"Not Exist Item Table : {item.Id}");
        return null;
    }

    private InventoryItem? FindItemOrComplain(string uid)
    {
        var item = Inventory.GetItem(uid);
        if (item == null)
            Log.Error($"Not Exist Item : {uid}");
        return item;
    }

    private bool PutIntoSlot(int troopId, CyberWareData part, Table.ItemUpgradeChips chip, string uid, int slotIndex)
    {
        // A part holds one chip of each type. A worn uid without an item is passed over, but a
        // worn item without a chip row makes the indexer throw.
        if (part.EquipSlotChipUid.Any(worn =>
            Inventory.GetItem(worn) is { } item && Table.ItemUpgradeChips.ItemMap[item.Id].Type == chip.Type))
            return Complain($"Overlap Equip Chip Type : {chip.Type}");
        if (IsFullEquipSlot(troopId, chip.Part))
            return Complain($"Full Equip Slot ItemUid : {uid}");
        if (part.HasSlotChip(uid))
            return Complain($"Already Equip Item : {uid}");

        // Newly allowed slots must exist before the index is tested. With 3 slots, 0 to 2 pass and
        // 3 is refused; -1 passes too and leaves the choice to EquipSlotChip.
        RefreshCyberWareSlot(troopId, part);
        if (slotIndex >= part.SlotChipCount)
            return Complain($"Not Exist Slot Index : {slotIndex}");
        return part.EquipSlotChip(uid, slotIndex) || Complain($"Already Equip Slot Index : {slotIndex}");
    }

    /// <summary>Answers the slot that is empty now.</summary>
    private int TakeOut(CyberWareData part, string uid)
    {
        // Read before the slot is emptied, as the uid can't be found there afterwards. Callers
        // check HasSlotChip first.
        var slot = part.GetSlotChipIndex(uid);
        part.UnEquipSlotChip(slot);
        Inventory.UnEquipTroop(uid);
        Save();
        return slot;
    }
}
