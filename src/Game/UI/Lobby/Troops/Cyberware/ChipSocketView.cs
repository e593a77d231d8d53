/*
 * Draws one socket as a row with a slot, a title and a description, in one of three states: with a
 * chip, empty or locked. The row sits inside Place, a wrapper of the same size that stays in the
 * list, so LiftOnto can move the row to another parent without the list closing up, and PutBack
 * returns it. CyberWareEquipChips creates the rows, picks their state and sets their clicks.
 */
using UserData;
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>One socket of a part.</summary>
[Element]
public sealed class ChipSocketView : Component
{
    private const float Width = 836f;
    private const float Height = 104f;

    private ItemInventoryView _slot = null!;
    private Label _titleText = null!;
    private Label _descText = null!;
    private CustomButton _button = null!;
    private GameObject _liftedLine = null!;

    /// <summary>Keeps its room in the list while it is lifted out.</summary>
    public GameObject Place { get; private set; } = null!;

    public static ChipSocketView AddTo(GameObject list)
    {
        var view = new ChipSocketView();
        var socket = ListRow(
            ItemInventoryView.Make(76f).As(out view._slot).Untouchable(),
            Column(Heading().As(out view._titleText), Note().Wrapped().As(out view._descText)).Gap(-4f).Grow().Shrinking())
            .Pinned(Picture("kit_selected_12").Cover().As(out view._liftedLine).Hidden())
            .As(out view._button).Named($"socket_{list.Children.Count}").Size(Width, Height).On(Pin.Middle).With(view);
        // The wrapper joins the list, not the socket, so the list's layout stays the same whether
        // or not the row is inside.
        view.Place = Layers(socket).Size(Width, Height).AddTo(list).Object;
        return view;
    }

    public void ShowChip(InventoryItem chip)
    {
        var row = Table.ItemUpgradeChips.ItemMap[chip.Id];
        // Each state sets the unlock flag again, because the same row is reused and may have been
        // locked before.
        _slot.SetIsUnlock(true).SetHasSlot(true).SetChip(chip).SetSideIcon(null);
        Write(row.GetTitle(), Ink.Bone, row.GetDesc(chip.SafeGachaIndexes));
    }

    public void ShowEmpty()
    {
        _slot.SetIsUnlock(true).SetHasSlot(false);
        Write(L("chip_socket_empty"), Ink.Second);
    }

    public void ShowLocked(string condition)
    {
        _slot.SetIsUnlock(false);
        Write(condition, Ink.Disabled);
    }

    public void SetClickEvent(Action? action) => _button.SetClickOrRest(action);

    public void LiftOnto(GameObject parent)
    {
        // Keeping the world place leaves the row where it was on the screen, although its new
        // parent has another origin.
        Object.SetParent(parent, keepWorldPlace: true);
        _liftedLine.SetActive(true);
    }

    public void PutBack()
    {
        // Lifting can leave an offset and a scale that suited the other parent, so both are reset
        // to the middle of Place and full size. For a row that was not lifted this has no visible
        // effect, which lets callers put back all rows alike.
        Object.SetParent(Place, keepWorldPlace: false);
        (Rect.AnchoredPosition, Rect.LocalScale) = (Vector2.Zero, Vector3.One);
        _liftedLine.SetActive(false);
    }

    private void Write(string title, Color color, string? desc = null)
    {
        (_titleText.Text, _titleText.Color) = (title, color);
        _descText.SetTextOrHide(desc);
    }
}
