/*
 * Lays out the chip popup: the chip's card, a row for the part, the part's sockets and the equip
 * button, with a hidden dimming layer over them. The button gets no click handler here, since what
 * it does depends on the chip shown.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupChipInfo
{
    private ChipCardView _chipView = null!;
    private Image _partImage = null!;
    private Label _partText = null!;
    private CyberWareEquipChips _equipChips = null!;
    private CustomButton _equipButton = null!;
    private GameObject _selectGo = null!;

    protected override void Build()
    {
        TroopKit.BuildPopup(Object, Popup("troop_tab_chip", 900f,
            Child<ChipCardView>().As(out _chipView),
            Divider(),
            Row(Icon(40f).As(out _partImage), Heading().As(out _partText)),
            Child<CyberWareEquipChips>().As(out _equipChips),
            // As high without its button: lifted chips must stay over their places.
            Buttons(GreenButton("gear_equip").As(out _equipButton).AtLeast(240f)).Height(66f)));
        // Added after the popup's body so that it lies above it; the chips lifted onto this layer
        // stand out from the rest. A click on the dim area cancels the choice.
        Layers(Dim(0.62f).OnClick(HideSelectGo), Tag("chip_replace_prompt").On(Pin.Bottom, 0f, 176f))
            .Cover().As(out _selectGo).With(new PopIn { From = 1f }).Hidden().AddTo(Object);
    }
}
