/*
 * Shows a cell for each mutation group and the desk below, and keeps them up to date while open.
 * Refresh is the one path for this: it runs on showing, on a lab event, after a currency change
 * and when an evolution's time is up. It redraws the cells, then the desk, then the tree popup if
 * one is open. A click on a cell opens that tree for the cell's group.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The lab: a tank for each group of mutations, over the desk that tells how far research has come.</summary>
[Template]
public class PopupLab : LobbyMainPopupView
{
    private readonly List<CellLabView> _cells = [];
    private GameObject _cellLabRoot = null!;
    private LabActiveNodeView _labActiveNodeView = null!;
    /// <summary>
    /// Stays set after the tree closes, so Refresh also asks whether the popup is still there.
    /// </summary>
    private LabData? _targetLabData;
    /// <summary>
    /// The earliest end among all groups, or null when nothing evolves.
    /// </summary>
    private double? _nextEvolutionEnd;
    private bool _hasWalletChanged;

    public override bool OnLobbyEvent => true;

    public override bool OnGameSystemEvent => true;

    /// <summary>Samples can be bought over it. Not shown at once: the lab itself pays before it gives.</summary>
    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args) =>
        _hasWalletChanged |= type == GameSystemEventType.InventoryUserDataUpdated && args is [ItemType.Currency, ..];

    public override void HandleLobbyEvent(LobbyEventType type, object[] args)
    {
        if (type == LobbyEventType.LabUpdated)
            Refresh().Forget();
    }

    public Task RefreshMutationCell()
    {
        var groups = GameSystem.UserData.Lab.LabUserDataList;
        // Cells are only added and then reused; cell and group belong together by index.
        while (_cells.Count < groups.Count)
            _cells.Add(Child<CellLabView>().AddTo(_cellLabRoot).Object.Get<CellLabView>()!);
        foreach (var (cell, group) in _cells.Zip(groups))
        {
            cell.Initialize(group);
            // Set anew each time so that the click opens the group the cell shows now.
            cell.SetClickAction(() => OpenTree(cell, group));
        }
        // Min skips groups without an evolution and gives null if none has one.
        _nextEvolutionEnd = groups.Min(static group => group.EvolutionNode?.EvolutionTimeUntil);
        return Task.CompletedTask;
    }

    protected override void Build()
    {
        Rect.Stretch();
        Layers(
            Hall("img_lab"),
            Row().Gap(28f).Gather(LayoutAlign.Middle).As(out _cellLabRoot).Box(28f, 124f, 1864f, CellLabView.Height),
            Child<LabActiveNodeView>().As(out _labActiveNodeView).At(Pin.Bottom, 0f, 36f),
            TopMenuView.Make("lab", Quarnel.Currency.Metal, Quarnel.Currency.Crystal, Quarnel.Currency.VoidFactor))
            .Cover().With(new PopIn { From = 1f }).Named("Room").AddTo(Object);
    }

    protected override async Task OnBeforeShow()
    {
        await base.OnBeforeShow();
        await Refresh();
    }

    /// <summary>An evolution ends by the clock, and no record is saved that would tell of it.</summary>
    protected override void OnUpdate()
    {
        // A comparison with null is false, so without an evolution only the wallet flag leads to a
        // refresh.
        if (_hasWalletChanged || _nextEvolutionEnd <= Utility.GetTime())
            Refresh().Forget();
    }

    private async Task Refresh()
    {
        // Cleared before the first await, so a change that arrives during the refresh isn't lost
        // but causes another one.
        _hasWalletChanged = false;
        await RefreshMutationCell();
        await _labActiveNodeView.Show();
        if (_targetLabData != null && GameSystem.Popup.Get<PopupLabEvolution>() is { IsClosing: false } tree)
            await tree.Refresh(_targetLabData);
    }

    private void OpenTree(CellLabView cell, LabData group)
    {
        // Only one tree can be open; a second click, or a spawn that yields nothing, leaves the
        // target group as it was.
        if (GameSystem.Popup.Has<PopupLabEvolution>() || GameSystem.Popup.Spawn<PopupLabEvolution>() is not { } tree)
            return;

        _targetLabData = group;
        tree.Show(group).Forget();
        tree.OnCloseCallback(() =>
        {
            // The tree can outlive the lab and its cells, so the cell is checked before its red
            // dot is updated.
            if (cell.IsAlive())
                cell.RefreshRedDot();
        });
    }
}
