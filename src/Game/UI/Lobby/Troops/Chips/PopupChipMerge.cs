/*
 * Lists the chips handed over in one scroll list, with the count that goes in and the count that
 * comes out, and merges them on the button. OnBeforeShow flattens the groups into _mergeChips,
 * from which FillSlot draws the entries that the scroll list asks for. Merge hands the grouped
 * dictionary, not the flat list, to the inventory, and closes the popup only if that succeeds.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The chips that a merge would use up, by their part.</summary>
[Template]
public class PopupChipMerge : CommonPopupView<Dictionary<CyberWareType, List<string>>>
{
    private List<string> _mergeChips = [];
    private InfiniteScrollLimit _scroll = null!;
    private Label _countText = null!;

    protected override void Build() =>
        TroopKit.BuildPopup(Object, Popup("upgradechip_merge", 700f,
            Paragraph("chip_merge_desc"),
            // A row is one merge.
            ScrollList(ItemInventoryView.Make(104f), out _scroll, ItemHelper.ChipMergeNeedMinCount, gap: 18f).Height(488f),
            Buttons(
                Number(36f).As(out _countText),
                Filler(),
                GreenButton("upgradechip_merge").Named("mergeButton").OnClick(Merge).AtLeast(240f))));

    protected override async Task OnBeforeShow(Dictionary<CyberWareType, List<string>> chips)
    {
        await base.OnBeforeShow(chips);
        // Chips of one part stay next to each other. A scroll index points straight into this
        // list, so it must be filled before the scroll is initialized.
        _mergeChips = [.. chips.Values.SelectMany(uids => uids)];
        // Integer division: if a merge took 3 chips, 9 chips would read as x9 and x3, and a
        // remainder would be dropped.
        _countText.Text = StatTexts.Arrow($"x{_mergeChips.Count}", $"x{_mergeChips.Count / ItemHelper.ChipMergeNeedMinCount}");
        _scroll.Initialize(_mergeChips.Count, FillSlot);
    }

    private void FillSlot(int index, GameObject entry)
    {
        if (GameSystem.UserData.InventorySystem.GetItem(_mergeChips[index]) is not { } chip)
            return; // merged, and the list still glides while the popup fades
        var slot = entry.Get<ItemInventoryView>()!;
        slot.SetChip(chip).SetRedDot(false).SetSelectLine(false).SetClickEvent(() => PopupChipSmallInfo.Explain(this, slot, chip));
    }

    private void Merge()
    {
        if (IsClosing)
            return;
        if (GameSystem.UserData.InventorySystem.MergeChips(CachedData))
            OnClose();
        else
            GameSystem.Toast.Tell("mergershort");
    }
}
