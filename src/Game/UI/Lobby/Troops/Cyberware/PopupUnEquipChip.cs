/*
 * Shows the card of a worn chip just below it, with a button that takes the chip off and a lock
 * that is written straight to the inventory. The caller passes the place and the ids; OnBeforeShow
 * fills the card and OnAfterShow hangs it there. UnEquip changes the troop's records, plays the
 * sound and closes.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Hangs below a chip that is worn, and takes it off.</summary>
[Template]
public class PopupUnEquipChip : CommonPopupView<PopupUnEquipChip.Argument>
{
    private ElementRect _viewRoot = null!;
    private ChipCardView _chipView = null!;

    /// <param name="Position">The chip's middle on the canvas.</param>
    /// <param name="Offset">From there to the card's upper edge.</param>
    public readonly record struct Argument(Vector2 Position, Vector2 Offset, int TroopId, string UId);

    protected override void Build()
    {
        Rect.Stretch();
        Dim(0.4f).OnClick(OnClickBackGround).AddTo(Object);
        Plate(
            Child<ChipCardView>().As(out _chipView),
            Buttons(SteelButton(Icon("ui_unequip", 30f), "gear_unequip").Named("unEquipButton").OnClick(UnEquip)))
            .Gap(0f).Width(700f).Fit(width: false).As(out _viewRoot).With(new PopIn()).AddTo(Object);
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        var inventory = GameSystem.UserData.InventorySystem;
        // The uid must belong to an item in the inventory. The card reports whether the chip is
        // unlocked, while SetLock takes the opposite, hence the negation.
        _chipView.Show(inventory.GetItem(arg.UId)!, onLock: isUnlocked => inventory.SetLock(arg.UId, !isUnlocked));
    }

    protected override Task OnAfterShow(Argument arg)
    {
        ChipCardView.Hang(_viewRoot, arg.Position, arg.Offset);
        return base.OnAfterShow(arg);
    }

    private void UnEquip()
    {
        // A further click while the popup closes must not take the chip off again.
        if (IsClosing)
            return;
        GameSystem.UserData.Troops.UnEquipChipItem(CachedData.TroopId, CachedData.UId);
        SoundPlayerManger.Instance.PlayOneShotSFX("unequip");
        OnClose();
    }
}
