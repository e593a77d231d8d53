/*
 * Lists the playable troops, opens the popup of an owned one and links it to its neighbours.
 * Initialize sets the order that the cells, the arrows and the index checks rely on, and runs on
 * each show and whenever troop data changes. HandleGameSystemEvent refills the list or shows an
 * open troop popup again with the current record.
 */
using UserData;

namespace View.Lobby;

/// <summary>All troops, the player's own first. It stays open below a troop's screens and keeps them up to date.</summary>
public partial class PopupTroopsBarracks : LobbyMainPopupView
{
    private static readonly Currency[] Currencies = [Currency.Metal, Currency.Crystal, Currency.ShardNormal];

    private List<Table.Actors> _tableDataTroops = [];
    /// <summary>
    /// True for the first troop popup after the barracks is shown, which then starts at its info
    /// tab. Later refreshes and moves keep the tab.
    /// </summary>
    private bool _isInitTab = true;

    public override bool OnGameSystemEvent => true;

    private TroopsUserDataController Troops => GameSystem.UserData.Troops;

    public void Initialize()
    {
        var playable = Table.Actors.GetActor(Table.Actors.ActorTableType.Troops).Where(row => row.isPlayable);
        // OrderBy is stable, so both groups keep the table's order: with A not owned and B and C
        // owned, A, B, C becomes B, C, A.
        _tableDataTroops = [.. playable.OrderBy(row => Troops.HasTroop(row.Id) ? 0 : 1)];
        _scroll.Refill(_tableDataTroops.Count, FillCell);
        _moveButtons.Initialize();
    }

    public void ShowPopupTroopInfo(int tableId, bool showSubTroop)
    {
        var index = _tableDataTroops.FindIndex(row => row.Id == tableId);
        // FindIndex gives -1 for an unknown id. Only owned troops pass, because the popup throws
        // without their record.
        if (index < 0 || index >= Troops.TroopCount || !Troops.HasTroop(tableId))
            return;
        if (GameSystem.Popup.GetOrSpawn<PopupTroopInfo>() is not { } popup)
            return;

        popup.Show(ArgumentOf(_tableDataTroops[index]) with { ShowSubTroop = showSubTroop, IsInitTab = _isInitTab }).Forget();
        // Set anew on each call, since a move comes back through this method with another index.
        popup.SetLeftMoveButtonCallback(MoveTo(index - 1));
        popup.SetRightMoveButtonCallback(MoveTo(index + 1));
        _isInitTab = false;
    }

    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        switch (type)
        {
            case GameSystemEventType.InventoryUserDataUpdated:
                RefreshTroopInfo();
                break;
            case GameSystemEventType.RedDotUpdated:
                _scroll.RefreshItems();
                break;
            case GameSystemEventType.TroopsUserDataUpdated:
                // Comes before RefreshTroopInfo, which looks the troop up in the new order: a
                // troop just gained may have shifted its neighbours.
                Initialize();
                RefreshTroopInfo();
                GameSystem.Popup.Get<PopupCyberWareInfo>()?.Show().Forget();
                break;
        }
    }

    protected override async Task OnBeforeShow()
    {
        await base.OnBeforeShow();
        _isInitTab = true;
        Initialize();
    }

    private CellBarrackTroop.Argument ArgumentOf(Table.Actors row) =>
        new(row, CellBarrackTroop.GetSubTroop(row.Id), Troops.GetTroopData(row.Id));

    /// <summary>
    /// Null beyond the owned troops, which hides the arrow: with 3 owned, index 2 has no right
    /// neighbour.
    /// </summary>
    private Action? MoveTo(int index) => index >= 0 && index < Math.Min(Troops.TroopCount, _tableDataTroops.Count)
        ? () => ShowPopupTroopInfo(_tableDataTroops[index].Id, showSubTroop: false)
        : null;

    private void RefreshTroopInfo()
    {
        // Argument is a struct, so ?. makes it nullable, and the pattern fails when there is no
        // troop popup.
        if (GameSystem.Popup.Get<PopupTroopInfo>()?.Argument is { } shown)
            ShowPopupTroopInfo(shown.TableDataTroop.Id, shown.ShowSubTroop && shown.TroopData?.TroopId == shown.TableDataTroop.Id);
    }

    private void FillCell(int index, GameObject entry)
    {
        var (row, cell) = (_tableDataTroops[index], entry.Get<CellBarrackTroop>()!);
        cell.Show(ArgumentOf(row) with { StudioIndex = index }).Forget();
        // Captures the row and not the index, so a click opens this troop even if the order has
        // changed since.
        cell.SetButtonCallback(() => ShowPopupTroopInfo(row.Id, showSubTroop: false));
    }
}
