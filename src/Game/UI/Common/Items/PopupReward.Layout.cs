/*
 * Builds the reward popup: a dimmed background that takes clicks, a head, a scrolling grid and the
 * hint to continue. For each show, MakeRoomFor fits the window to the number of items and AddSlot
 * adds hidden slots, which the presentation switches on later. Derived layouts can replace the
 * head.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupReward
{
    private const int Columns = 8;
    private const int MostRows = 3;
    private const float SlotSize = 148f;
    /// <summary>
    /// Half the window's height is taken off this: one row puts the hint at 450 - 118 = 332, three
    /// rows at 96.
    /// </summary>
    private const float HintBelowGoods = 450f;
    private static readonly Vector2 Place = new(200f, 236f);

    /// <summary>
    /// Stays null when an override of Head makes no title, so it is checked before use.
    /// </summary>
    private Label? _titleText;
    private Label _continueHint = null!;
    private GameObject _contentRoot = null!;
    private LayoutItem _window = null!;

    protected override void Build()
    {
        Rect.Stretch();
        var grid = Grid(Place.X, Place.Y).Gap(0f).As(out _contentRoot);
        (_contentRoot.Get<GridGroup>()!.Columns, _contentRoot.Get<GridGroup>()!.IsCentred) = (Columns, true);
        Layers(
            Dim(0.93f),
            Halo(Ink.Gain, 1200f).On(Pin.Middle),
            Column(
                Head(),
                Scroll(grid).Width((Columns * Place.X) + 26f).As(out _window))
                .Gap(24f).Across(LayoutAlign.Middle).On(Pin.Middle, 0f, 20f).With(new PopIn()),
            ContinueHint().As(out _continueHint))
            .Named("bgGo").Cover().OnClick(OnClickBackGround).AddTo(Object);
    }

    /// <summary>What stands above the goods.</summary>
    protected virtual Piece Head() => TagBanner(Title().As(out _titleText), isGood: true).Width(1600f);

    private void MakeRoomFor(int count)
    {
        // Rounds up: 8 items need 1 row, 9 need 2, and 25 need 4, which is cut to 3 rows of 236,
        // or 708, with the scroll bar on. No items still get the height of one row.
        var rows = (count + Columns - 1) / Columns;
        var height = Math.Clamp(rows, 1, MostRows) * Place.Y;
        _window.Height = height;
        // An earlier call may have switched the bar off, so inactive objects must be searched too.
        _window.Object.GetInChildren<ScrollBar>(includeInactive: true)!.Object.SetActive(rows > MostRows);
        // Close to the goods: further down it would lie over the shop's price buttons, and impatient clicks would buy.
        _continueHint.Object.Rect.AnchoredPosition = new Vector2(0f, HintBelowGoods - (height / 2f));
    }

    /// <summary>Its place is taken at once, so that nothing moves when it appears.</summary>
    private ItemInventoryView AddSlot()
    {
        // Only the slot is hidden; the layer around it stays active and holds the cell in the
        // grid.
        var slot = ItemInventoryView.Make(SlotSize).Springing(from: 0.4f).On(Pin.Top, 0f, -18f - (SlotSize / 2f)).Hidden();
        Layers(slot).AddTo(_contentRoot);
        return slot.Object.Get<ItemInventoryView>()!;
    }
}
