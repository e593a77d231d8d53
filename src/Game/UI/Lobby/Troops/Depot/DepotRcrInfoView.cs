/*
 * Shows the rover's stats and below them one cell for each base weapon in the table. OnBeforeShow
 * waits for the stats, then RefreshBaseWeaponView creates the cells that are missing and lets Fill
 * draw each as owned or locked. Cells are kept in table order, so a cell and its weapon share an
 * index.
 */
using UserData;
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>The depot's first tab: the rover's stats and what is built into it.</summary>
[Template]
public class DepotRcrInfoView : View<RcrData>
{
    private readonly List<ItemRcrBaseWeaponView> _cells = [];
    private RcrStatsView _statsView = null!;
    private GameObject _itemRcrBaseWeaponViewRoot = null!;

    public void RefreshBaseWeaponView()
    {
        foreach (var (index, weapon) in Table.RcrBaseWeapons.Items.Index())
        {
            // The index rises by one from 0, so it equals the count just when the next cell does
            // not exist yet. Later refreshes reuse the cells.
            if (index == _cells.Count)
            {
                Child<ItemRcrBaseWeaponView>().As(out ItemRcrBaseWeaponView cell, $"{weapon.Id}").AddTo(_itemRcrBaseWeaponViewRoot);
                _cells.Add(cell);
            }
            Fill(_cells[index], weapon);
        }
    }

    protected override void Build() =>
        Column(Child<RcrStatsView>().As(out _statsView), Column().As(out _itemRcrBaseWeaponViewRoot)).Gap(24f).AsRoot(Object);

    protected override async Task OnBeforeShow(RcrData data)
    {
        await _statsView.RefreshRcrInfo();
        RefreshBaseWeaponView();
    }

    private void Fill(ItemRcrBaseWeaponView cell, Table.RcrBaseWeapons weapon)
    {
        var owned = GameSystem.UserData.InventorySystem.RcrBaseWeapon.GetItem(weapon.Id);
        // Owning the weapon is not enough: below its unlock level it is drawn as locked, though
        // still with the owned count.
        if (owned != null && weapon.IsUnlockBaseWeapon(CachedData.Level))
        {
            cell.ShowOwned(owned, isLevelUp: false)
                .SetClickEvent(() => GameSystem.Popup.GetOrSpawn<PopupRcrWeaponInfo>()?.Show(owned).Forget());
            return;
        }
        var row = Table.Items.GetItem(weapon.Id)!;
        // Unlock levels count from 0 but are shown from 1, so an UnlockLevel of 4 reads as 5 in
        // the cell and in the toast.
        cell.SetIcon(row.Icon).SetName(row.GetName()).SetLock(true)
            .SetStatName(L("toast_basicsys_locked", weapon.UnlockLevel + 1)).SetStatValue("")
            .SetLevel(weapon.UnlockLevel + 1).SetCount(owned?.Count ?? 0, isLevelUp: false, maxCount: 0)
            .SetClickEvent(() => GameSystem.Toast.Tell("toast_basicsys_locked", weapon.UnlockLevel + 1));
    }
}
