/*
 * Runs the popup of one owned troop: it holds the current Argument and tab, shows that tab's view
 * and hides the others. On a show, OnBeforeInit stores the argument and works out the experience
 * gained, OnBeforeShow settles on a tab that isn't locked, and Refresh fills the views and then
 * the locks. Tab clicks go through SetTabType. Troop throws when the argument has no TroopData, so
 * the popup must be shown for owned troops only.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>One owned troop: its stage and four tabs. The barracks shows it anew whenever a record changes.</summary>
public partial class PopupTroopInfo : CommonPopupView<CellBarrackTroop.Argument>
{
    private static readonly Currency[] Currencies = [Currency.Metal, Currency.Crystal, Currency.ShardNormal];

    /// <summary>
    /// None until the first show; from then on OnBeforeShow sees to it that a real tab is set.
    /// </summary>
    private TabType _tabType;
    private List<InventoryItem> _inventoryItemChips = [];
    /// <summary>
    /// What the troop gained between the last two arguments, and the length of the gauge's run on
    /// the info tab. Zero or less plays nothing.
    /// </summary>
    private int _gottenExp;

    public enum TabType { None, Info, Weapon, UpgradeChip, Elevate }

    public CellBarrackTroop.Argument Argument { get; private set; }

    private TroopData Troop => Argument.Owned;

    private RedDotUserDataController Dots => GameSystem.UserData.RedDot;

    private InventorySystem Inventory => GameSystem.UserData.InventorySystem;

    public void SetLeftMoveButtonCallback(Action? action) => SetMove(_leftMoveButton, action);

    public void SetRightMoveButtonCallback(Action? action) => SetMove(_rightMoveButton, action);

    public void SetTabType(TabType tabType)
    {
        if (tabType != _tabType && !IsLocked(tabType))
        {
            _tabType = tabType;
            RefreshTabView(tabType).Forget();
        }
        // Runs for a refused or repeated tab as well, so that the toggles match _tabType after any
        // click.
        ShowCurrentToggle();
    }

    public async Task Refresh()
    {
        // The locks come second because RefreshToggleLock may itself move to the info tab and
        // start another refresh of the views.
        await RefreshTabView(_tabType);
        RefreshToggleLock();
    }

    public async Task RefreshTabView(TabType tabType)
    {
        RefreshTroopChangeButton();
        await ShowIf(tabType != TabType.None, _troopView);
        await ShowIf(tabType == TabType.Info, _infoView);
        await ShowIf(tabType == TabType.Weapon, _weaponView);
        await ShowIf(tabType == TabType.UpgradeChip, _cyberWareView);
        // The chip list is shown with an argument of its own type, so it can't go through ShowIf.
        await (tabType == TabType.UpgradeChip ? ShowChips() : _chipListView.Hide());
        await ShowIf(tabType == TabType.Elevate, _elevateView);
        _chipPage.SetActive(tabType == TabType.UpgradeChip);

        // Runs after the troop view has been shown with the new record. With a gain of 30 and 70
        // now stored, the gauge goes from 40 to 70.
        if (tabType == TabType.Info && _gottenExp > 0)
            _ = _troopView.TweenExp(Troop.Exp - _gottenExp, Troop.Exp, Troop.MaxExp);
        // Opening a tab counts as having seen its news. New chips are marked under an inventory
        // key that has no troop id, so that one is removed separately.
        if (tabType == TabType.UpgradeChip)
            Dots.RemoveRedDot(RedDotType.Inventory, RedDatStringKey.Barracks_TabUpgradeChip);
        // None is left out because RedDotKeyOf would answer it with the level-up key, and that dot
        // would be lost unseen.
        if (tabType != TabType.None)
            Dots.RemoveRedDot(RedDotType.Barracks, RedDotKeyOf(tabType), $"{Troop.TroopId}");
        RefreshRedDot();

        Task ShowIf(bool isShown, View<CellBarrackTroop.Argument> view) => isShown ? view.Show(Argument) : view.Hide();
    }

    public void RefreshToggleLock()
    {
        if (IsLocked(TabType.Elevate))
            Dots.RemoveRedDot(RedDotType.Barracks, RedDatStringKey.Barracks_TabElevate, $"{Troop.TroopId}");
        _elevateToggle.SetLock(IsLocked(TabType.Elevate));
        _chipToggle.SetLock(IsLocked(TabType.UpgradeChip));
        // Info is never locked, so this move is always accepted.
        if (IsLocked(_tabType))
            SetTabType(TabType.Info);
    }

    public void RefreshRedDot()
    {
        // The chip tab has two sources of news: the troop's own key and new chips in the
        // inventory, which count for whichever troop is shown.
        var hasNewChips = Dots.IsRedDot(RedDotType.Inventory, RedDatStringKey.Barracks_TabUpgradeChip);
        foreach (var (tab, toggle) in Toggles)
        {
            var hasNews = Dots.IsRedDot(RedDotType.Barracks, RedDotKeyOf(tab), $"{Troop.TroopId}");
            toggle.SetRedDot(!IsLocked(tab) && (hasNews || (tab == TabType.UpgradeChip && hasNewChips)));
        }
    }

    public void RefreshTroopChangeButton()
    {
        _troopChangeButton.Object.SetActive(_tabType == TabType.Info && Argument.TableDataSubTroop != null);
        _subTroopNameText.Text = Argument.TableDataSubTroop?.Name ?? "";
        // Icon and text tell what a click will do, not what is shown now.
        _troopChangeIcon.SetSprite(Argument.ShowSubTroop ? "icon_button_cancel" : "icon_button_look");
        _troopChangeText.Text = L(Argument.ShowSubTroop ? "info_close" : "info_show");
    }

    protected override Task OnBeforeInit(CellBarrackTroop.Argument arg)
    {
        var now = arg.Owned;
        // At the first show Argument is still empty, so the pattern fails and Troop isn't read on
        // the next line.
        var isSameLevel = Argument.TroopData is { } before && (before.TroopId, before.Level) == (now.TroopId, now.Level);
        // Going from 40 to 70 of 100 gives 30. Another troop, another level or an amount above
        // MaxExp gives 0, and a loss gives a negative number that RefreshTabView ignores.
        _gottenExp = isSameLevel && now.Exp <= now.MaxExp ? now.Exp - Troop.Exp : 0;
        // Stored only now, because the lines above compare with the previous argument.
        Argument = arg;
        return base.OnBeforeInit(arg);
    }

    protected override async Task OnBeforeShow(CellBarrackTroop.Argument arg)
    {
        // The tab is otherwise kept between shows, so moving to a neighbour stays on it. A
        // neighbour for whom that tab is locked starts at the info tab.
        if (_tabType == TabType.None || arg.IsInitTab || IsLocked(_tabType))
            _tabType = TabType.Info;
        ShowCurrentToggle();
        await base.OnBeforeShow(arg);
        await Refresh();
    }

    private static string RedDotKeyOf(TabType tabType) => tabType switch
    {
        TabType.Weapon => RedDatStringKey.Barracks_WeaponLevelUp,
        TabType.UpgradeChip => RedDatStringKey.Barracks_CyberWare,
        TabType.Elevate => RedDatStringKey.Barracks_TabElevate,
        _ => RedDatStringKey.Barracks_TroopLevelUp,
    };

    private static void SetMove(CustomButton button, Action? action)
    {
        // No action means no neighbour on that side, so the arrow disappears.
        button.Object.SetActive(action != null);
        button.SetClickEvent(() => action?.Invoke());
    }

    /// <summary>
    /// Info and Weapon fall to the last case and are always open, which makes Info the place to
    /// fall back to.
    /// </summary>
    private bool IsLocked(TabType tabType) => tabType switch
    {
        TabType.UpgradeChip => Troop.Level < Table.CyberWare.UnlockLevels[0],
        TabType.Elevate => !Troop.CanGradeUpLevel,
        _ => false,
    };

    private void WireToggles()
    {
        // A click that turns the current toggle off passes the current tab, so the tab stays and
        // only the sprites are set again.
        foreach (var (tab, toggle) in Toggles)
            toggle.SetClickEvent(isOn => SetTabType(isOn ? tab : _tabType));
        _chipToggle.SetClickEventWhileLock(() => GameSystem.Toast.Tell("cyberware_not_unlock_slot"));
        // Elevating is locked for two reasons, and the toast tells them apart: the level is too
        // low for the next grade, or there is no next grade.
        _elevateToggle.SetClickEventWhileLock(
            () => GameSystem.Toast.Tell(Troop.HasNextGrade ? "not_maxlevel_troop" : "toast_maximum_grade"));
    }

    private void ShowCurrentToggle()
    {
        foreach (var (tab, toggle) in Toggles)
            toggle.SetOnSprite(tab == _tabType);
    }

    private void ChangeTroop()
    {
        // Argument is a struct, so a changed copy is put in its place. Views that are already
        // shown learn of it only through the Refresh below.
        Argument = Argument with { ShowSubTroop = !Argument.ShowSubTroop };
        Refresh().Forget();
    }

    private Task ShowChips()
    {
        // Equipped chips are left out of the list.
        _inventoryItemChips = Inventory.GetChipItems().FindAll(chip => !chip.IsEquip);
        _chipListView.SetSpecialButtonText(L("upgradechip_merge"));
        _chipListView.SetSpecialButtonClickEvent(OpenMerge);
        _chipListView.SetClickEventItem(OpenChip);
        return _chipListView.Show(new LobbyItemInventoryView.Argument(ItemType.UpgradeChip, Troop.TroopId, _inventoryItemChips));
    }

    private void OpenMerge()
    {
        // The pattern also fails on null, so no list and an empty list both end in the toast.
        if (Inventory.GetMergeChips() is { Count: > 0 } chips)
            GameSystem.Popup.GetOrSpawn<PopupChipMerge>()?.Show(chips).Forget();
        else
            GameSystem.Toast.Tell("mergershort");
    }

    private void OpenChip(ItemInventoryView slot, InventoryItem chip)
    {
        var popup = GameSystem.Popup.GetOrSpawn<PopupChipInfo>();
        popup?.Show(new PopupChipInfo.Argument(Troop.TroopId, chip, Table.CyberWare.GetCyberWareTable(chip.Id)!)).Forget();
        popup?.SetUnlockClickEvent(isUnlocked =>
        {
            // The popup reports whether the chip is unlocked while the inventory stores whether it
            // is locked, hence the negation.
            Inventory.SetLock(chip.UId, !isUnlocked);
            ShowChips().Forget(); // not through the slot: by now it may show another chip
        });
    }
}
