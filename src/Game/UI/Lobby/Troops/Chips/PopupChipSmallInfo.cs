/*
 * Opens a small card about a chip below the slot that was clicked, and keeps that slot's select
 * line lit until the card closes. Explain is the way in: it gets the popup, ends the mark of the
 * slot before, shows the card and registers what happens on closing. OnAfterShow places the card,
 * and OnBeforeClose runs the stored callback through TellClose.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>What a chip does, on a card below its slot.</summary>
[Template]
public class PopupChipSmallInfo : CommonPopupView<PopupChipSmallInfo.Argument>
{
    private Action? _callbackClose;
    private ElementRect _viewRoot = null!;
    private ChipCardView _chipView = null!;

    public readonly record struct Argument(ElementRect TargetRect, InventoryItem InventoryItem);

    /// <summary>Opens above the host, and marks the slot for as long as it stays.</summary>
    public static void Explain(BaseView host, ItemInventoryView slot, InventoryItem chip)
    {
        if (GameSystem.Instance.Popup.GetOrSpawn<PopupChipSmallInfo>(host.Object.Parent) is not { } card)
            return;
        // The card may still be open for another slot, whose mark must go before its callback is
        // overwritten. It also has to precede SetSelectLine(true), or reopening on the same slot
        // would clear the fresh mark.
        card.TellClose();
        card.Show(new Argument(slot.SetSelectLine(true).Rect, chip)).Forget();
        card.SetUnlockClickEvent(() =>
        {
            // The slot can be gone by the time the card closes.
            if (slot.IsAlive())
                slot.SetSelectLine(false);
        });
    }

    /// <param name="callback">Is called once, when the card closes.</param>
    public void SetUnlockClickEvent(Action? callback) => _callbackClose = callback;

    protected override void Build()
    {
        Rect.Stretch();
        Dim(0.25f).OnClick(OnClickBackGround).AddTo(Object);
        Plate(Child<ChipCardView>().As(out _chipView)).Width(620f).Fit(width: false).As(out _viewRoot).With(new PopIn()).AddTo(Object);
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        _chipView.Show(arg.InventoryItem);
    }

    protected override Task OnAfterShow(Argument arg)
    {
        // Half the height downwards leads from the slot's middle to its lower edge: -52 for a slot
        // 104 high.
        ChipCardView.Hang(_viewRoot, ChipCardView.MiddleOf(arg.TargetRect), new Vector2(0f, -arg.TargetRect.Height / 2f));
        return base.OnAfterShow(arg);
    }

    protected override Task OnBeforeClose()
    {
        TellClose();
        return base.OnBeforeClose();
    }

    private void TellClose()
    {
        // Cleared before the call, so a second TellClose, even one from within the callback, finds
        // nothing to run.
        var callback = _callbackClose;
        _callbackClose = null;
        callback?.Invoke();
    }
}
