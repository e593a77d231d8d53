/*
 * Lists the weapons that one troop can equip, in two columns, and answers a click with the
 * weapon's popup or a toast. OnBeforeShow builds two lists that run parallel by index, and
 * FillCard reads both at the index the scroll gives it, so they have to be replaced together and
 * before Refill.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The tab with a troop's weapons, in the order in which it learns them.</summary>
[Template]
public class BarracksTroopWeaponView : View<CellBarrackTroop.Argument>
{
    private List<Table.Weapons> _weaponTables = [];
    private List<Table.Items?> _itemTables = [];
    private InfiniteScrollLimit _scroll = null!;
    private GameObject _nothingHere = null!;

    protected override void Build() =>
        Column(
            Paragraph("no_weapons_to_collect").Centred().As(out _nothingHere),
            ScrollList(Child<ItemWeaponView>(), out _scroll, columns: 2, gap: 14f).Grow()).AsRoot(Object);

    protected override async Task OnBeforeShow(CellBarrackTroop.Argument arg)
    {
        await base.OnBeforeShow(arg);
        var troopId = arg.Owned.TroopId;
        GameSystem.UserData.RedDot.RemoveRedDot(RedDotType.Barracks, RedDatStringKey.Barracks_WeaponLevelUp, $"{troopId}");
        _weaponTables = [.. Table.Weapons.Items.Where(weapon => weapon.CanEquipTroop(troopId)).OrderBy(weapon => weapon.UnlockLevel)];
        // A weapon without an item row keeps a null here, so that the indices still match;
        // FillCard logs it and stops.
        _itemTables = _weaponTables.ConvertAll(weapon => Table.Items.GetItem(weapon.Id));
        _nothingHere.SetActive(_weaponTables.Count == 0);
        _scroll.Refill(_weaponTables.Count, FillCard);
    }

    private void FillCard(int index, GameObject entry)
    {
        var weapon = _weaponTables[index];
        if (_itemTables[index] is not { } row)
        {
            Log.Error($"아이템 테이블이 없음. {weapon.Id}");
            return;
        }
        // Null when the player has none. The card then gets no click action, so the toast for a
        // locked weapon comes only for one that is owned.
        var item = GameSystem.UserData.InventorySystem.GetItems(row.Id).FirstOrDefault();
        // Both count from 0: a troop stored at level 4 may use a weapon with UnlockLevel 4.
        var isLock = CachedData.Owned.Level < weapon.UnlockLevel;
        entry.Get<ItemWeaponView>()!.Show(new ItemWeaponView.Argument(weapon, item, isLock, IsUpgrading: false, Open)).Forget();

        void Open(InventoryItem clicked)
        {
            if (isLock)
                GameSystem.Toast.Tell("lock_weapon_toast");
            else
                GameSystem.Popup.GetOrSpawn<PopupWeaponInfo>()?.Show(clicked).Forget();
        }
    }
}
