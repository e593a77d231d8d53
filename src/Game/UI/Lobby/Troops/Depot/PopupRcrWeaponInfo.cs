/*
 * Shows one rover weapon and carries out upgrading, equipping and unequipping. OnBeforeShow
 * forgets the last weapon and starts RefreshView, which sets buttons and price at once, plays a
 * clip if the level has risen, and then fills the cell and the abilities. Upgrade raises the level
 * through the inventory and calls RefreshView with the item fetched anew. Two fields link these
 * calls: _item is what is shown, and _beforeLevel tells the next refresh whether the level rose.
 */
using UserData;

namespace View.Lobby;

/// <summary>One of the rover's weapons: its levels, and for a tactical one whether it is mounted.</summary>
public partial class PopupRcrWeaponInfo : CommonPopupView<InventoryItem>
{
    private const float LockedAlpha = 0.3f;

    private InventoryItem _item = null!;
    /// <summary>
    /// Kept as a number apart from _item, so a rise is noticed even if the inventory returns the
    /// same object.
    /// </summary>
    private int? _beforeLevel;

    private InventorySystem Inventory => GameSystem.UserData.InventorySystem;

    public async Task RefreshView(InventoryItem item)
    {
        // Comparing with null gives false, so a first show plays no clip; 3 before and 4 now gives
        // true.
        var isLevelUp = _beforeLevel < item.Level;
        var isTactical = item.ItemTable.Type == ItemType.RcrTacticalWeapon;
        var isEquip = GameSystem.UserData.Rcr.RcrData.EquipTacticalWeaponId == item.Id;
        var maxCount = ItemHelper.GetWeaponMaxCount(item);
        (_item, _beforeLevel) = (item, item.Level);
        _itemRcrBaseWeaponView.Object.SetActive(!isTactical);
        _itemRcrTacticalWeaponView.Object.SetActive(isTactical);
        _equipButton.Object.SetActive(isTactical && !isEquip);
        _unequipButton.Object.SetActive(isTactical && isEquip);
        _upgradeButton.Object.SetActive(maxCount > 0);
        _maxLevelGo.SetActive(maxCount < 1);

        // Before the wait: the button is live, and must never stand beside the last level's price.
        var step = maxCount > 0 ? Table.LevelRcrWeapon.ItemMap[item.Level] : null;
        var canPay = _framePriceView.Ask(Currency.Metal, step?.MetalCost ?? 0, Currency.Superconductor, step?.SuperconductorCost ?? 0);
        // One copy does not count towards the cost, hence the strict test: with a maxCount of 3, a
        // count of 3 is too few and 4 is enough.
        _upgradeButton.Offer(canPay && item.Count > maxCount, isTactical ? OnUpgradeRcrTactical : OnUpgradeRcrBase);

        if (isLevelUp)
        {
            if (isTactical)
                _itemRcrTacticalWeaponView.PlayAnim(ItemRcrTacticalWeaponView.LevelUpClip);
            else
                _itemRcrBaseWeaponView.PlayAnim(ItemRcrBaseWeaponView.LevelUpClip);
            // Holds back the new level and abilities until the clip has run; the buttons and the
            // price are already up to date.
            await Wait.Seconds(ItemRcrBaseWeaponView.LevelUpSeconds, Object.DestroyToken);
            if (!ReferenceEquals(item, _item))
                return; // it shows something newer by now
        }
        if (isTactical)
            _itemRcrTacticalWeaponView.ShowWeapon(item.ItemTable).ShowOwned(item, isLevelUp).SetEquip(isEquip).SetClickEvent(null);
        else
            _itemRcrBaseWeaponView.ShowOwned(item, isLevelUp).SetClickEvent(null);
        RefreshRcrWeaponAbilities();
    }

    public void RefreshRcrWeaponAbilities()
    {
        var entries = RcrWeaponTexts.GetLockedStats(_item.ItemTable.Key, _item.Level);
        // Zip pairs in order and stops at the shorter side, so entries beyond the third are not
        // shown.
        foreach (var (view, (name, desc, unlockLevel)) in _abilityViews.Zip(entries))
        {
            var isOpen = _item.Level >= unlockLevel;
            // Plays when the view last showed this ability as locked. The test must precede Show,
            // which replaces CachedArg. On opening, CachedArg is null, so abilities already
            // unlocked stay still.
            if (isOpen && view.CachedArg is { IsOpen: false })
                view.PlayUpgradeAnim(true);
            // Each line of the description gets its own bullet.
            var lines = string.Join('\n', desc.Split('\n').Select(line => "· " + line));
            view.Show(new RcrWeaponAbilityView.Arg(StatTexts.LevelText(unlockLevel), name, lines, isOpen ? 1f : LockedAlpha, isOpen))
                .Forget();
        }
        _abilityInfoView.Show(_item).Forget();
    }

    public void OnUpgradeRcrBase() => Upgrade(Inventory.RcrBaseWeapon.LevelUp);

    public void OnUpgradeRcrTactical() => Upgrade(Inventory.RcrTacticalWeapon.LevelUp);

    protected override Task OnBeforeShow(InventoryItem item)
    {
        // Cleared before RefreshView, so that the difference between two weapons is not taken for
        // a level-up or an unlock.
        _beforeLevel = null;
        foreach (var view in _abilityViews)
        {
            view.PlayUpgradeAnim(false);
            view.CachedArg = null;
        }
        // With _beforeLevel null it never reaches the wait, so the popup is filled before the base
        // class goes on.
        RefreshView(item).Forget();
        return base.OnBeforeShow(item);
    }

    private void Upgrade(Func<string, bool> levelUp)
    {
        // A refused level-up ends here, with no sound and no refresh.
        if (IsClosing || !levelUp(_item.UId))
            return;
        SoundPlayerManger.Instance.PlayOneShotSFX("upgrade_workshop");
        RefreshView(Inventory.GetItem(_item.UId)!).Forget();
    }

    private void Equip()
    {
        // Goes by Id, the value that RefreshView compares with EquipTacticalWeaponId; upgrading
        // goes by UId.
        GameSystem.UserData.Rcr.EquipTacticalWeapon(_item.Id);
        SoundPlayerManger.Instance.PlayOneShotSFX("equip");
        OnClose();
    }

    private void UnEquip()
    {
        GameSystem.UserData.Rcr.UnEquipTacticalWeapon();
        SoundPlayerManger.Instance.PlayOneShotSFX("unequip");
        OnClose();
    }
}
