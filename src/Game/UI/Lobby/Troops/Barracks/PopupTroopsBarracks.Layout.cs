/*
 * Lays out the barracks as one sideways list of troop cells with an arrow at each end. The other
 * half of the class fills the list through _scroll and then sets up the arrows through
 * _moveButtons.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupTroopsBarracks
{
    private InfiniteScrollLimit _scroll = null!;
    private ContainerMoveButtons _moveButtons = null!;

    protected override void Build()
    {
        TroopKit.BuildRoom(Object, "img_barracks", "barracks", Currencies,
            ScrollListSideways(Child<CellBarrackTroop>(), out _scroll, gap: 12f).Box(30f, 136f, 1862f, 908f),
            PlateButton(Icon("ui_left")).Size(66f, 112f).As(out CustomButton leftButton).At(Pin.Left, 12f),
            PlateButton(Icon("ui_right")).Size(66f, 112f).As(out CustomButton rightButton).At(Pin.Right, -12f));
        _scroll.ScrollRect.Object.Get<Mask>()!.Bleed = 30f; // weapons reach beyond the first and the last place
        // The buttons stay local because the rest of the class reaches them only through this
        // component.
        _moveButtons = _scroll.Object.Add(new ContainerMoveButtons { LeftMoveButton = leftButton, RightMoveButton = rightButton });
    }
}
