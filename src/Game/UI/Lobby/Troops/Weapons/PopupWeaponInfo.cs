/*
 * Shows one weapon of the player and lets him upgrade it. OnBeforeShow fills the card, the price,
 * the button, the three ability plates and the stats from the item. OnUpgrade raises the level in
 * the inventory, reads the item back and shows the popup again, so a refresh takes the same path
 * as the first show. RefreshAbilities compares the item with what each plate showed last, to find
 * the step that has just opened.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A troop's weapon: what it does, what each of its steps opens, and the price of the next.</summary>
[Template]
public class PopupWeaponInfo : CommonPopupView<InventoryItem>
{
    private readonly CommonAbilityView[] _abilityViews = new CommonAbilityView[3];
    private bool _isUpgrading;
    private ItemWeaponView _weaponView = null!;
    private ItemAbilityInfoView _abilityInfoView = null!;
    private CommonFramePriceView _priceView = null!;
    private GameObject _maxLevelGo = null!;
    private CustomButton _upgradeButton = null!;

    public void RefreshAbilities()
    {
        var (item, entries) = (CachedData, Table.Weapons.GetWeaponDataByItemId(CachedData.Id).LockedInfos);
        foreach (var (row, view) in _abilityViews.Index())
        {
            // Each plate takes two entries: plate 1 has entries 2 and 3. LockedInfos must
            // therefore hold at least six, in the order of the plates, whose index is also cast to
            // their grade.
            var (first, second) = (entries[2 * row], entries[(2 * row) + 1]);
            // The plate's old argument has to be read before Show replaces it. It holds the lock
            // flags as they were, so it can be compared even if the item itself has changed.
            var (isLock1, isLock2, before) = (item.Level < first.UnlockLevel, item.Level < second.UnlockLevel, view.Arg);
            // A plate that last showed another item has nothing newly opened, so switching weapons
            // plays no burst. If both cells open at once, only the second gets it.
            int? opened = before.Id != item.Id ? null : before.IsLock_2 && !isLock2 ? 1 : before.IsLock_1 && !isLock1 ? 0 : null;
            view.Show(new CommonAbilityView.Argument(
                (GradeType)row, isLock1, first.UnlockLevel, first.GetViewString(), isLock2, second.UnlockLevel, second.GetViewString(),
                opened, item.Id)).Forget();
        }
    }

    public void OnUpgrade()
    {
        var inventory = GameSystem.UserData.InventorySystem;
        // When the inventory refuses the level up, nothing is played or redrawn.
        if (IsClosing || !inventory.Weapon.LevelUp(CachedData.UId))
            return;
        SoundPlayerManger.Instance.PlayOneShotSFX("upgrade_workshop");
        // The flag is up only until Show returns, so OnBeforeShow must read it before anything
        // there waits; it does so in its first statement. Later shows then play no burst.
        _isUpgrading = true;
        Show(inventory.GetItem(CachedData.UId)!).Forget();
        _isUpgrading = false;
    }

    protected override void Build() =>
        TroopKit.BuildPopup(Object, Popup("grade_weapon", 1400f,
            Row(
                Column(Child<ItemWeaponView>().As(out _weaponView), Child<ItemAbilityInfoView>().As(out _abilityInfoView)).Gap(16f)
                    .Width(458f),
                Column([.. _abilityViews.Select((_, i) => Child<CommonAbilityView>().As(out _abilityViews[i], $"ability_{i + 1}"))]).Grow())
                .Gap(32f).Across(LayoutAlign.Start),
            Buttons(
                TroopKit.MaxStamp().As(out _maxLevelGo),
                Child<CommonFramePriceView>().As(out _priceView),
                GreenButton("gear_upgrade").As(out _upgradeButton).AtLeast(240f)).Height(66f)));

    protected override async Task OnBeforeShow(InventoryItem item)
    {
        _weaponView.Show(new ItemWeaponView.Argument(Table.Weapons.GetWeaponDataByItemId(item.Id), item, false, _isUpgrading, null))
            .Forget();
        var needed = ItemHelper.GetWeaponMaxCount(item);
        // The price is looked up by the present level, so an item stored at level 2 pays the entry
        // for 2. Without a step the cost is 0, and Ask hides the price.
        var step = needed > 0 ? Table.LevelWeapon.ItemMap[item.Level] : null;
        var canPay = _priceView.Ask(step?.LevelUpCostType ?? default, step?.LevelUpCost ?? 0);
        _maxLevelGo.SetActive(needed < 0);
        _upgradeButton.Object.SetActive(needed > 0);
        // Strictly more than needed, because one copy is the weapon itself: 4 needed takes a Count
        // of 5.
        _upgradeButton.Offer(canPay && item.Count > needed, OnUpgrade);
        RefreshAbilities();
        await _abilityInfoView.Show(item);
        await base.OnBeforeShow(item);
    }
}
