/*
 * Reveals the gained items one by one and then shows the hint to continue. OnBeforeShow clears old
 * slots and fills new hidden ones, and OnAfterShow starts the routine that switches them on and
 * ends in OnAllPresented. While it runs, a request to close only hurries it; afterwards the popup
 * closes and the opener's callback is called. Fill and CoShowRewardItems are static and learn the
 * state of the presentation through delegates.
 */
using UserData;

namespace View;

/// <summary>Hands out what the player has just gained, one thing after the other.</summary>
public partial class PopupReward : CommonPopupView<PopupReward.Argument, bool>, IPresentation
{
    private const float FirstItemSeconds = 0.5f;

    // For layouts to change.
    protected float _itemShowDelayTimeS = 0.35f;
    /// <summary>
    /// When false, a request to close during the presentation neither speeds it up nor closes the
    /// popup.
    /// </summary>
    protected bool _canSkip = true;

    private readonly List<ItemInventoryView> _itemViewList = [];
    private Routine? _coShow;
    /// <summary>
    /// The delay of the current show. Hurry sets it to 0, and OnBeforeShow restores it for the next
    /// one.
    /// </summary>
    private float _itemShowDelay;

    /// <param name="Index">The opener's own; the popup doesn't read it.</param>
    public readonly record struct Argument(
        IReadOnlyList<InventoryItem> InventoryItems, string? Title, int Index = 0, Action? CallbackClose = null);

    private bool IsPresenting => _coShow is { IsOver: false };

    /// <summary>
    /// Returns whether the presentation was running, even if it can't be skipped; OnClose relies on
    /// that to hold the closing back.
    /// </summary>
    public virtual bool Hurry()
    {
        if (IsPresenting && _canSkip)
            _itemShowDelay = 0f;
        return IsPresenting;
    }

    public override void OnClose()
    {
        if (!Hurry())
            base.OnClose();
    }

    /// <summary>
    /// Clearing also stops the routine, so a popup hidden midway doesn't reach OnAllPresented.
    /// </summary>
    public override Task Hide()
    {
        ClearSlots();
        return base.Hide();
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        _titleText?.Text = arg.Title ?? "";
        _itemShowDelay = _itemShowDelayTimeS;
        // Needed here as well as in Hide: a second show without a Hide between them would add to
        // the earlier slots.
        ClearSlots();
        MakeRoomFor(arg.InventoryItems.Count);
        foreach (var item in arg.InventoryItems)
            _itemViewList.Add(Fill(this, AddSlot(), item, () => IsPresenting));
    }

    protected override Task OnAfterShow(Argument arg)
    {
        SoundPlayerManger.Instance.PlayOneShotSFX("swish");
        _coShow = StartRoutine(CoShowRewardItems(_itemViewList, FirstItemSeconds, () => _itemShowDelay, OnAllPresented));
        return Task.CompletedTask;
    }

    protected override Task OnBeforeClose()
    {
        // The callback is left out once IsClose is set.
        if (!IsClose)
            CachedData.CallbackClose?.Invoke();
        return base.OnBeforeClose();
    }

    protected virtual void OnAllPresented() => _continueHint.Object.SetActive(true);

    private static void Explain(ItemInventoryView slot, string title, string description)
        => PopupToolTipView.Spawn(new ToolTipView.Param(title, description, slot.Rect));

    /// <param name="isPresenting">While it is, a click belongs to the presentation.</param>
    public static ItemInventoryView Fill(BaseView popup, ItemInventoryView slot, InventoryItem item, Func<bool> isPresenting)
    {
        var row = Table.Items.ItemMap[item.Id];
        // Set before the branch so that it holds for chips too.
        slot.SetJackpot(item.IsJackpot);
        if (row.Type == ItemType.UpgradeChip)
            return FillChip(popup, slot, item, isPresenting);

        // The handler asks isPresenting at the time of the click, not now. Materials explain
        // themselves even during the presentation, other items only after it.
        slot.SetTitle(row.GetName()).SetCount(item.Count).SetClickEvent(() =>
        {
            if (row.Type == ItemType.Mat || !isPresenting())
                Explain(slot, row.GetName(), row.GetDesc());
        });
        // Only materials get a grade and level from here; other items keep the frame that the slot
        // was built with.
        return row.Type == ItemType.Mat
            ? slot.SetIcon(row.Icon).SetGradePanel((GradeType2)row.Grade).SetLevel(item.Level)
            : slot.SetIcon(row.IconNameBig);
    }

    /// <summary>Lets the slots pop up one after the other.</summary>
    /// <param name="getDelay">asked after each slot: a click makes it 0</param>
    public static IEnumerator<RoutineStep> CoShowRewardItems(
        List<ItemInventoryView> slots, float firstSeconds, Func<float> getDelay, Action then)
    {
        // With the default delay and four items, the last slot appears after 0.5 + 3 × 0.35 = 1.55
        // seconds, and the hint 0.35 later.
        yield return RoutineStep.RealSeconds(firstSeconds);
        foreach (var slot in slots)
        {
            slot.Object.SetActive(true);
            SoundPlayerManger.Instance.PlayOneShotSFX("item_pop");
            // At 0 nothing is yielded, so the remaining slots appear in one step. A wait that has
            // already begun still runs to its end.
            if (getDelay() > 0f)
                yield return RoutineStep.RealSeconds(getDelay());
        }
        then();
    }

    /// <summary>
    /// Setting the item unlocked hides the closed lock; the open one is fully transparent while no
    /// lock action is set.
    /// </summary>
    private static ItemInventoryView FillChip(BaseView popup, ItemInventoryView slot, InventoryItem item, Func<bool> isPresenting) =>
        slot.SetChip(item).SetTitle(Table.StringUpgradeChip.GetName(item.Id)).SetItemUnlock(true).SetClickEvent(() =>
        {
            if (!isPresenting())
                Lobby.PopupChipSmallInfo.Explain(popup, slot, item);
        });

    private void ClearSlots()
    {
        // Stopped first, because the routine walks this same list and would fail on its next step
        // if the list changed under it.
        _coShow?.Stop();
        _itemViewList.Clear();
        _continueHint.Object.SetActive(false);
        // Removed at once, as OnBeforeShow adds the new slots to the same grid right afterwards.
        Utility.DestroyAllChildren(_contentRoot, immediate: true);
    }
}
