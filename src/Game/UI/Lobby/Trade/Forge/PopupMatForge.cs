/*
 * Runs the forge popup: it fills the inventory for the chosen tab, the grade gauges and the
 * request slots from the MatForge record. OnBeforeShow brings that record up to date and then
 * calls Refresh for the whole popup, while later game and lobby events redraw the parts they
 * touch. _tabType remembers the tab across refreshes, and _deliveries remembers the last total so
 * that the fire flares only on a rise. A countdown to the weekly reset renews the gauges and is
 * stopped on closing.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>The forge: the player's mats, what is asked of him, and what his deliveries add up to.</summary>
public partial class PopupMatForge : LobbyMainPopupView
{
    private TabType _tabType;
    /// <summary>
    /// The delivery total at the last refresh, or null when nothing has been compared since the
    /// popup was opened.
    /// </summary>
    private int? _deliveries;

    public enum TabType { All, Voidptera, SolaMetallum }

    public override bool OnGameSystemEvent => true;

    public override bool OnLobbyEvent => true;

    private MatForgeDataController Forge => GameSystem.UserData.MatForge;

    public async Task Refresh()
    {
        await RefreshTabView(_tabType);
        RefreshGradeReward();
        RefreshRequestDelivery();
        // An open PopupMatInfo shows one of these stacks, so it is refreshed by its own id and
        // closes itself if the stack is used up.
        if (GameSystem.Popup.Get<PopupMatInfo>() is { } info)
            info.Refresh(info.UId);
    }

    public Task RefreshTabView(TabType tabType)
    {
        _tabType = tabType;
        var dots = GameSystem.UserData.RedDot;
        // Opening a tab counts as seeing its mats. All passes both tests and clears both dots;
        // Voidptera clears its own and leaves that of SolaMetallum, and the reverse.
        if (tabType != TabType.SolaMetallum)
            dots.RemoveRedDot(RedDotType.MatForge, RedDatStringKey.MatForge_Voidptera);
        if (tabType != TabType.Voidptera)
            dots.RemoveRedDot(RedDotType.MatForge, RedDatStringKey.MatForge_SolaMetallum);
        // Comes after the removals, so the toggles already show the cleared dots.
        RefreshRedDot();

        var mats = GameSystem.UserData.InventorySystem.GetMatItems(tabType switch
        {
            TabType.Voidptera => MatType.Voidptera,
            TabType.SolaMetallum => MatType.SolaMetallum,
            _ => MatType.None,
        });
        return _lobbyItemInventoryView.Show(new LobbyItemInventoryView.Argument(ItemType.Mat, TroopId: -1, mats));
    }

    public void RefreshRedDot()
    {
        var dots = GameSystem.UserData.RedDot;
        _voidpteraToggle.SetRedDot(dots.IsRedDot(RedDotType.MatForge, RedDatStringKey.MatForge_Voidptera));
        _solaMetallumToggle.SetRedDot(dots.IsRedDot(RedDotType.MatForge, RedDatStringKey.MatForge_SolaMetallum));
    }

    public void RefreshRequestDelivery()
    {
        // Slots from RequestCount on are skipped and keep their present look.
        foreach (var (index, slot) in _matForgeRequestDeliveryViews.Take(Forge.RequestCount).Index())
            slot.Initialize(index);
    }

    public void RefreshGradeReward()
    {
        // A grade without a record gets an empty one, so its gauge is still drawn.
        foreach (var (grade, gauge) in _matForgeRewardGaugeViews.Index())
            gauge.Initialize(Forge.GetMatForgeGradeRewardData(grade) ?? new MatForgeGradeRewardData(grade));
        var deliveries = 0;
        for (var grade = 0; grade < _matForgeRewardGaugeViews.Count; grade++)
            deliveries += Forge.GetMatForgeGradeRewardData(grade)?.Count ?? 0;
        // From a total of 3, a rise to 4 plays the flare, while a reset to 0 does not. On the
        // first refresh after opening _deliveries is null, and a comparison with null is false, so
        // old deliveries play nothing.
        if (deliveries > _deliveries)
            _fire.Play("Fed");
        _deliveries = deliveries;
        var left = Forge.GradeRewardResetTime - Utility.GetTime();
        _resetTimeText.Text = ItemHelper.GetTimeLeftText(left, "reset_timeleft");
        // When the time runs out the record is refreshed first, so that the nested call reads the
        // new reset time and sets the next countdown from it.
        _coRefreshGradeRewardTime.Set(left, () =>
        {
            Forge.Refresh();
            RefreshGradeReward();
        });
    }

    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        if (type == GameSystemEventType.InventoryUserDataUpdated && args is [ItemType.Mat, ..])
            Refresh().Forget();
    }

    public override void HandleLobbyEvent(LobbyEventType type, object[] args)
    {
        if (type != LobbyEventType.MatForgeDataUpdated)
            return;
        RefreshRequestDelivery();
        RefreshGradeReward();
    }

    protected override async Task OnBeforeShow()
    {
        // Must precede Refresh, or deliveries made while the popup was closed would play the flare
        // on opening.
        _deliveries = null;
        Forge.Refresh(); // it may have been unlocked, or its week have ended, since the lobby was entered
        await base.OnBeforeShow();
        await Refresh();
        _lobbyItemInventoryView.SetSpecialButtonText(L("all_delivery"));
        _lobbyItemInventoryView.SetSpecialButtonClickEvent(Forge.ReceiveAllRequestRewards);
        _lobbyItemInventoryView.SetClickEventItem((_, mat) => GameSystem.Popup.GetOrSpawn<PopupMatInfo>()?.Show(mat).Forget());
    }

    protected override async Task OnBeforeClose()
    {
        await base.OnBeforeClose();
        _matForgeRequestDeliveryViews.ForEach(static slot => slot.Release());
        // Otherwise the countdown could still refresh the gauges of a closed popup.
        _coRefreshGradeRewardTime.Stop();
    }
}
