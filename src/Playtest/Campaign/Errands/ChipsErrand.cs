/*
 * Hands unworn chips to the troops that gain by them, and offers merging when the inventory has
 * something to merge. ListWishes goes through the troops from the highest level down, and for each
 * through the spare chips from the best grade down; FindUse decides whether a chip fits and which
 * worn one must yield. The actions reach the chip tab through BarracksErrand.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>The best chips go to the strongest troops; what nobody needs is merged.</summary>
public sealed class ChipsErrand : Errand
{
    private const string Tab = "chipToggle";

    public override IEnumerable<Wish> ListWishes()
    {
        var troops = Records.Troops.TroopDataList.OrderByDescending(static troop => troop.Level).ToList();
        // A chip may appear in the wishes of several troops, as nothing is set aside while
        // listing.
        var spare = Inventory.GetChipItems().Where(static chip => !chip.IsEquip).OrderByDescending(static chip => chip.Grade).ToList();
        foreach (var troop in troops)
        {
            foreach (var wish in spare.Select(chip => FindUse(chip, troop)).OfType<Wish>())
                yield return wish;
        }

        // Merging isn't tied to a troop; the first one only serves as the way to the chip tab.
        if (Inventory.GetMergeChips().Count > 0)
        {
            yield return Glance<PopupChipSmallInfo>(() => Merge(troops[0], static () => PressEntry<PopupChipMerge>(0)));
            yield return new(
                $"merge some of {spare.Count} chips", () => Merge(troops[0], static () => Press<PopupChipMerge>("mergeButton")));
        }
        // Looks for a part with a chip in socket 0, because LookAtWorn presses just that socket.
        if (troops[0].CyberWareDataList.Find(static part => CyberWareEquipChips.FindChip(part, 0) != null) is { } fitted)
            yield return Glance<PopupUnEquipChip>(() => LookAtWorn(troops[0], fitted.CyberWareType));
    }

    private static Table.ItemUpgradeChips Kind(InventoryItem chip) => Table.ItemUpgradeChips.ItemMap[chip.Id];

    /// <summary>A part takes one chip of each kind.</summary>
    private static Wish? FindUse(InventoryItem chip, TroopData troop)
    {
        if (troop.GetCyberWareData(Kind(chip).Part) is not { } part)
            return null;
        var worn = part.EquipSlotChipUid.ConvertAll(static uid => Inventory.GetItem(uid)!);
        var isFull = Records.Troops.IsFullEquipSlot(troop.TroopId, part.CyberWareType);
        // A worn chip of the same kind is the rival even when sockets are free. Otherwise a full
        // part gives up its lowest grade, and a part with room has no rival.
        var rival = worn.Find(other => Kind(other).Type == Kind(chip).Type) ?? (isFull ? worn.MinBy(static other => other.Grade) : null);
        // Only a strictly better grade replaces a chip: in a full part with grades 2 and 4 of
        // other kinds, a 3 ousts the 2, but another 2 is turned down. Without a rival the chip
        // needs a free socket.
        if (rival == null ? isFull : rival.Grade >= chip.Grade)
            return null;
        // Null means that a socket is free, and Equip then presses none; otherwise it is the
        // position of the rival's id among the part's slots.
        int? socket = rival == null ? null : part.SlotChipList.ToList().IndexOf(rival.UId);
        return new Wish($"give {troop.TroopTable.NameKey} the chip {chip.UId}", () => Equip(troop, chip, socket));
    }

    private static async Task Equip(TroopData troop, InventoryItem chip, int? takenSocket)
    {
        await BarracksErrand.Open(troop, Tab);
        await PressItem<PopupTroopInfo>(it => it.UId == chip.UId);
        await Press<PopupChipInfo>("equipButton");
        if (takenSocket != null)
            await Press<PopupChipInfo>($"socket_{takenSocket}");
    }

    /// <summary>
    /// The answer is what to press once the merge popup is open: an entry for a glance, or the
    /// merge button.
    /// </summary>
    private static async Task Merge(TroopData troop, Func<Task> answer)
    {
        await BarracksErrand.Use(troop, Tab, "specialButton");
        await answer();
    }

    private static async Task LookAtWorn(TroopData troop, CyberWareType part)
    {
        await BarracksErrand.Use(troop, Tab, $"slot{part}");
        await Press<PopupCyberWareInfo>("socket_0");
    }
}
