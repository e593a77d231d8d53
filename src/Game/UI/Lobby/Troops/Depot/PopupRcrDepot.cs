/*
 * Runs the depot screen: which tab is open, which upgrade button is offered and which red dots are
 * lit. OnBeforeShow refreshes the missions, draws the rover, opens the base weapon tab and sets
 * the buttons. After that, inventory and rover events redraw the screen and any upgrade popup that
 * is open. Whether there are missions decides between two popups, PopupRcrCustomMod with them and
 * PopupRcrRoverMod without. The open tab is kept in _tabType, while levels, missions and dots are
 * read from the user data at each use.
 */
using UserData;

namespace View.Lobby;

/// <summary>The rover's garage. It changes nothing itself: its popups do, and it follows the records.</summary>
public partial class PopupRcrDepot : LobbyMainPopupView
{
    private static readonly Currency[] Currencies = [Currency.Metal, Currency.Superconductor, Currency.ResourcesCollectingRover];

    private TabType _tabType;

    public enum TabType { None, BaseWeapon, TacticalWeapon }

    public override bool OnGameSystemEvent => true;

    /// <summary>The record itself.</summary>
    private RcrUserData Data => GameSystem.UserData.Rcr.Data;

    private RcrData RcrData => GameSystem.UserData.Rcr.RcrData;

    private bool IsMission => Data.MissionDataList.Count > 0;

    private bool IsRedDot => Dots.IsRedDot(RedDotType.Depot, RedDatStringKey.Depot_LevelUpRcr);

    private RedDotUserDataController Dots => GameSystem.UserData.RedDot;

    public void SetTabType(TabType tabType)
    {
        // Choosing the open tab again reloads nothing, though the sprites below are set either
        // way.
        if (tabType != _tabType)
            RefreshTabView(_tabType = tabType).Forget();
        _baseWeaponToggle.SetOnSprite(_tabType == TabType.BaseWeapon);
        _tacticalWeaponToggle.SetOnSprite(_tabType == TabType.TacticalWeapon);
    }

    public async Task RefreshTabView(TabType tabType)
    {
        await (tabType == TabType.BaseWeapon ? _depotRcrInfoView.Show(RcrData) : _depotRcrInfoView.Hide());
        await (tabType == TabType.TacticalWeapon ? _depotTacticalWeaponView.Show(RcrData) : _depotTacticalWeaponView.Hide());
        // Showing a tab clears its own red dot, also when an event refreshes the tab while it is
        // open. The other tab's dot stays.
        if (tabType == TabType.BaseWeapon)
            Dots.RemoveRedDot(RedDotType.Depot, RedDatStringKey.Depot_LevelUpRcrBaseWeapon);
        else if (tabType == TabType.TacticalWeapon)
            Dots.RemoveRedDot(RedDotType.Depot, RedDatStringKey.Depot_LevelUpRcrTacticalWeapon);
        // Follows the removal, so the toggles show what is left.
        RefreshRedDot();
    }

    public Task RefreshLeftView() => _depotRcrView.Show(RcrData);

    public void RefreshUpgradeButton()
    {
        _rcrUpgradeButton.Object.SetActive(!IsMission);
        _rcrUpgradeButton.Offer(!RcrData.IsMaxLevel, OnRcrUpgrade);
        _rcrUpgradeButton2.Object.SetActive(IsMission);
        _rcrUpgradeRedDot.SetActive(IsRedDot);
        _rcrUpgradeRedDot2.SetActive(IsRedDot);
        // Closes the popup that does not fit the present level, for instance the paid one once
        // missions have appeared. If Get finds none, nothing happens.
        if (IsMission)
            GameSystem.Popup.Get<PopupRcrRoverMod>()?.OnClose();
        else
            GameSystem.Popup.Get<PopupRcrCustomMod>()?.OnClose();
    }

    public void RefreshRedDot()
    {
        _baseWeaponToggle.SetRedDot(Dots.IsRedDot(RedDotType.Depot, RedDatStringKey.Depot_LevelUpRcrBaseWeapon));
        _tacticalWeaponToggle.SetRedDot(Dots.IsRedDot(RedDotType.Depot, RedDatStringKey.Depot_LevelUpRcrTacticalWeapon));
    }

    public void OnRcrUpgrade()
    {
        RemoveUpgradeRedDot();
        GameSystem.Popup.GetOrSpawn<PopupRcrRoverMod>()?.Show(RcrData).Forget();
    }

    public void OnRcrUpgrade2()
    {
        // Clears the dot before the popup opens, and refreshes the buttons on the way.
        RemoveUpgradeRedDot();
        // Passes the whole record, not just RcrData as OnRcrUpgrade does, because this popup reads
        // the mission list.
        GameSystem.Popup.GetOrSpawn<PopupRcrCustomMod>()?.Show(Data).Forget();
    }

    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        if (type is not (GameSystemEventType.InventoryUserDataUpdated or GameSystemEventType.RcrUserDataUpdated))
            return;
        // Goes first because it closes the popup that no longer fits, before the Show calls below
        // look for open ones.
        RefreshUpgradeButton();
        RefreshLeftView().Forget();
        RefreshTabView(_tabType).Forget();
        GameSystem.Popup.Get<PopupRcrRoverMod>()?.Show(RcrData).Forget();
        GameSystem.Popup.Get<PopupRcrCustomMod>()?.Show(Data).Forget();
    }

    protected override async Task OnBeforeShow()
    {
        // Must precede RefreshUpgradeButton, which picks its button by whether the mission list is
        // empty.
        GameSystem.UserData.Rcr.RefreshMissionDataList();
        await base.OnBeforeShow();
        await RefreshLeftView();
        // Without this reset, a depot reopened after the base weapon tab would see no change in
        // SetTabType and skip the refresh.
        _tabType = TabType.None;
        SetTabType(TabType.BaseWeapon);
        RefreshUpgradeButton();
    }

    private void WireToggles()
    {
        _baseWeaponToggle.SetClickEvent(_ => SetTabType(TabType.BaseWeapon));
        _tacticalWeaponToggle.SetClickEvent(_ => SetTabType(TabType.TacticalWeapon));
        // The third tab has no page: it stays locked, and a click gets a toast.
        _additionalModToggle.SetLock(true);
        _additionalModToggle.SetClickEventWhileLock(() => GameSystem.Toast.Tell("lock_weapon_toast"));
    }

    private void RemoveUpgradeRedDot()
    {
        // The flag is dropped before the refresh, which reads it again to switch both dots.
        Dots.RemoveRedDot(RedDotType.Depot, RedDatStringKey.Depot_LevelUpRcr);
        RefreshUpgradeButton();
    }
}
