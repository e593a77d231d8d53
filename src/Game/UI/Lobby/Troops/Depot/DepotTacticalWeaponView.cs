/*
 * Fills the depot's list of tactical weapons, one cell for each table row, owned or not. Refresh
 * runs before each show, makes the cells it still lacks, and hands each row to Fill, which looks
 * the weapon up in the inventory and picks the owned, locked or update-pending look. Cells are
 * reused by index, so a cell keeps its weapon as long as the table keeps its order.
 */
using UserData;
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>The depot's second tab: what the rover can call. It carries one of them.</summary>
[Template]
public class DepotTacticalWeaponView : View<RcrData>
{
    private readonly List<ItemRcrTacticalWeaponView> _cells = [];
    private GameObject _itemRcrTacticalWeaponViewRoot = null!;

    public void Refresh(RcrData data)
    {
        foreach (var (index, row) in Table.Items.GetItemTypeToItemList(ItemType.RcrTacticalWeapon).Index())
        {
            // A cell is made just for an index the list has not reached, so a second Refresh
            // refills the old cells and adds none.
            if (index == _cells.Count)
            {
                Child<ItemRcrTacticalWeaponView>().As(out ItemRcrTacticalWeaponView cell, row.Key).AddTo(_itemRcrTacticalWeaponViewRoot);
                _cells.Add(cell);
            }
            Fill(_cells[index].ShowWeapon(row), row, data);
        }
    }

    protected override void Build() =>
        Column(Paragraph("depot_tactical_desc"), Column().As(out _itemRcrTacticalWeaponViewRoot)).Gap(20f).AsRoot(Object);

    protected override Task OnBeforeShow(RcrData data)
    {
        Refresh(data);
        return base.OnBeforeShow(data);
    }

    private void Fill(ItemRcrTacticalWeaponView cell, Table.Items row, RcrData data)
    {
        var owned = GameSystem.UserData.InventorySystem.GetItems(row.Id).FirstOrDefault();
        var isPending = row.ContainsTag(ItemTag.UpdatePending);
        // A pending weapon takes the locked path even when the player owns it.
        if (owned != null && !isPending)
        {
            cell.ShowOwned(owned, isLevelUp: false).SetEquip(row.Id == data.EquipTacticalWeaponId)
                .SetClickEvent(() => GameSystem.Popup.GetOrSpawn<PopupRcrWeaponInfo>()?.Show(owned).Forget());
            return;
        }
        cell.SetLevel(0).SetCount(isLevelUp: false, 0, 1).SetLock(true).SetEquip(false)
            .SetClickEvent(isPending ? null : () => GameSystem.Toast.Tell("lock_weapon_toast"));
        // Comes last because it writes over the level and the (0/1) set just above.
        if (isPending)
            cell.SetUpdatePending(owned == null ? L("update_pending") : $"{L("update_pending")} ({owned.Count})");
    }
}
