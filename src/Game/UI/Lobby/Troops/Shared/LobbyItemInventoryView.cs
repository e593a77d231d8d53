/*
 * Shows the player's unequipped items of one kind as a scrolling grid that can be sorted.
 * OnBeforeShow copies and filters the list, SetSortType orders it, and RefreshItems has FillSlot
 * draw the entries by index. The sort button goes through SortAnew to the next order. The host
 * supplies the click handler for items and the text and action of the special button.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>A grid of what the player owns of one kind, in an order of his choice, with one button that its host decides on.</summary>
public partial class LobbyItemInventoryView : View<LobbyItemInventoryView.Argument>
{
    /// <summary>
    /// A list of its own, replaced at each sort, so the host's list keeps its order. FillSlot looks
    /// items up here by index.
    /// </summary>
    private List<InventoryItem> _currentInventoryItemList = [];
    /// <summary>
    /// Outlives a showing: the next one opens in the order chosen last.
    /// </summary>
    private ChipSortType _gearSortType = ChipSortType.Grade;
    private Action<ItemInventoryView, InventoryItem>? _itemClickEvent;

    /// <summary>
    /// End is no order but the count of them, which GetNextSortType uses to wrap around.
    /// </summary>
    public enum ChipSortType { Grade, Date, Type, End }

    public readonly record struct Argument(ItemType ItemType, int TroopId, IReadOnlyList<InventoryItem> InventoryItemList);

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<InventoryItem> Items => _currentInventoryItemList;

    public void SetSpecialButtonText(string text) => _specialButtonText.Text = text;

    public void SetSpecialButtonClickEvent(Action action) => _specialButton.SetClickEvent(action);

    public void SetClickEventItem(Action<ItemInventoryView, InventoryItem>? handler) => _itemClickEvent = handler;

    /// <summary>
    /// From Type, (2 + 1) % 3 gives 0, which is Grade again.
    /// </summary>
    public ChipSortType GetNextSortType() => (ChipSortType)(((int)_gearSortType + 1) % (int)ChipSortType.End);

    /// <summary>Items that tie stay as they stood.</summary>
    public void SetSortType(ChipSortType sortType)
    {
        _gearSortType = sortType;
        _sortButtonText.Text = L("sort_" + sortType.ToString().ToLowerInvariant());
        var items = _currentInventoryItemList;
        // Sorts the present list, not the one from the argument. The sort is stable, so going from
        // Type to Grade keeps items of equal grade in their order by kind.
        _currentInventoryItemList = sortType switch
        {
            ChipSortType.Date => [.. items.OrderByDescending(item => item.GetTime)],
            ChipSortType.Type => [.. items.OrderByDescending(KindOf).ThenByDescending(item => item.Grade)],
            _ => [.. items.OrderByDescending(item => item.Grade)],
        };
        RefreshItems().Forget();
    }

    /// <summary>
    /// Draws the present list again without filtering it anew; an item equipped meanwhile leaves
    /// the grid at the next showing.
    /// </summary>
    public Task RefreshItems()
    {
        _emptyNote.SetActive(_currentInventoryItemList.Count == 0);
        _scroll.Refill(_currentInventoryItemList.Count, FillSlot);
        return Task.CompletedTask;
    }

    public void RefreshRedDotMerge() => _redDotMerge.SetActive(false);

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        _currentInventoryItemList = [.. arg.InventoryItemList.Where(item => !item.IsEquip)];
        // Sorts and also fills the grid, so the filtered list must be in place before it.
        SetSortType(_gearSortType);
        RefreshRedDotMerge();
    }

    private void SortAnew()
    {
        _scroll.Initialize(_currentInventoryItemList.Count, FillSlot); // a new order is read from its start
        // Fills the grid a second time, now in the new order and with the button's new text.
        SetSortType(GetNextSortType());
    }

    /// <summary>
    /// Goes by the kind in the argument, not the item's own, so the list must hold items of that
    /// kind: each id is looked up in that kind's table. Other kinds all give 0, which leaves the
    /// grade to decide.
    /// </summary>
    private int KindOf(InventoryItem item) => CachedData.ItemType switch
    {
        ItemType.UpgradeChip => (int)Table.CyberWare.GetCyberWareTable(item.Id)!.Type,
        ItemType.Mat => (int)Table.ItemMat.ItemMap[item.Id].Type,
        _ => 0,
    };

    private void FillSlot(int index, GameObject entry)
    {
        // Item and slot are locals, so the click handler below keeps this pair even after the list
        // is sorted anew.
        var (item, slot) = (_currentInventoryItemList[index], entry.GetInChildren<ItemInventoryView>(includeInactive: true)!);
        var dots = GameSystem.UserData.RedDot;
        // Both branches must set picture and title, because a slot can be filled again for another
        // item. The side icon is cleared for items that are not chips.
        if (item.ItemTable.Type == ItemType.UpgradeChip)
            slot.SetChip(item).SetTitle(Table.StringUpgradeChip.GetName(item.Id));
        else
            slot.SetIcon(item.ItemTable.Icon).SetSideIcon(null).SetTitle(item.ItemTable.GetName());
        // Levels are stored from zero: a stored 0 is shown as 1.
        slot.SetLevel(item.Level + 1).SetCount(item.Count).SetGradePanel((GradeType2)item.Grade).SetItemUnlock(!item.IsLock)
            .SetRedDot(dots.IsRedDot(RedDotType.Inventory, item.UId));
        // The mark goes from the user data as well as from the slot, or the next fill would bring
        // it back. The host's handler is read at the click, so it may be set after the grid is
        // filled.
        slot.SetClickEvent(() =>
        {
            dots.RemoveRedDot(RedDotType.Inventory, item.UId);
            slot.SetRedDot(false);
            _itemClickEvent?.Invoke(slot, item);
        });
    }
}
