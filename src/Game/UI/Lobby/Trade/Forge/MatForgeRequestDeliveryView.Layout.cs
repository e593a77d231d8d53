/*
 * Builds the three faces of a request slot in one layered piece: an open request, one waiting to
 * be opened, and a search with its countdown. All three start hidden, and Initialize in the other
 * half of the class shows one. The open face fills the full height, the other two sit at the
 * bottom.
 */
using static Quarnel.Kit;

namespace View.Lobby;

public sealed partial class MatForgeRequestDeliveryView
{
    private const float Width = 302f;
    /// <summary>
    /// The slot is 438 high, so a low face leaves 202 free above it.
    /// </summary>
    private const float LowHeight = 236f;

    /// <summary>
    /// Its length decides how many mat cells Open builds and ShowRequest fills.
    /// </summary>
    private readonly ItemRequestView[] _itemRequestViews = new ItemRequestView[3];

    private GameObject _openGo = null!;
    private GameObject _waitGo = null!;
    private GameObject _findGo = null!;
    private GameObject _readyGo = null!;
    private CustomButton _receiveButton = null!;
    private CommonFrameGradeView _gradeView = null!;
    private Label _gradeText = null!;
    private ItemRewardView _itemRewardView = null!;
    private Label _findRemainTimeText = null!;
    private Gauge _findFillImage = null!;
    private Countdown _coRefreshFindView = null!;

    /// <summary>
    /// Its buttons only tell the forge: the screen redraws at each of the forge's saves. Without a request it lies low, and the fire is seen.
    /// </summary>
    public static Piece Make(out MatForgeRequestDeliveryView view)
    {
        view = new MatForgeRequestDeliveryView();
        // The countdown belongs to the whole slot and not to the search face, so Release can stop
        // it whichever face is shown.
        return Layers(view.Open(), view.Waiting(), view.Searching()).Size(Width, 438f).With(view).As(out view._coRefreshFindView);
    }

    private static Piece Sign(string sprite, Color color)
        => Layers(
            Picture("kit_glow").Color(color.WithAlpha(0.3f)).Size(170f).On(Pin.Middle),
            Icon(sprite, 76f).Color(color).On(Pin.Middle)).Size(76f);

    private Piece Open()
    {
        var (face, squares) = (Picture("kit_face_grade_2"), Picture("kit_squares_grade_2").At(Pin.TopLeft, 12f, -12f));
        // The grade view gets the images of the face and the squares, which are built as grade 2;
        // ShowRequest then sets the request's own grade on it.
        _gradeView = new(CommonFrameGradeView.FrameGradeType.Grade_2, [face.Object.Get<Image>()!, squares.Object.Get<Image>()!]);
        var reset = IconButton("ui_trash").Hint("matforge_discard").Named("resetButton").At(Pin.TopRight, -6f, -6f);
        // The click handlers read _requestDataIndex when clicked, not when built, so they follow
        // the index that Initialize sets later. Each mat cell is written into the array by its
        // position, which is the position of its mat in the request. The ready frame comes last
        // and covers the whole cell.
        return Cell(
            Layers(
                face,
                squares,
                ItemRewardView.Make(88f).As(out _itemRewardView).On(Pin.Middle),
                reset.OnClick(() => Forge.ResetRequestData(_requestDataIndex))).Height(100f),
            Tag(Heading().Centred().As(out _gradeText).Grow()),
            Column([.. Enumerable.Range(0, _itemRequestViews.Length).Select(i => ItemRequestView.Make(out _itemRequestViews[i]))])
                .Gap(6f).Grow(),
            SteelButton("matforge_deliver").As(out _receiveButton),
            Picture("kit_ready_20").As(out _readyGo).Cover()).Gap(6f).Padding(10f, 10f, 10f, 14f).As(out _openGo).Hidden();
    }

    /// <summary>Its button stands where an open request has none: a double click delivers nothing.</summary>
    private Piece Waiting() => Cell(
        Row(Sign("ui_mail", Ink.Caution)).Gather(LayoutAlign.Middle),
        SteelButton("matforge_open").Named("openButton").OnClick(OpenRequest),
        Heading("matforge_found").Centred().Wrapped().Height(62f))
        .Light(Ink.Caution).Size(Width, LowHeight).At(Pin.Bottom).As(out _waitGo).Hidden();

    /// <summary>
    /// Time and gauge are set by ShowSearch; the button opens the speed-up popup for this slot.
    /// </summary>
    private Piece Searching() => Cell(
        Row(Icon("ui_search", 44f).Color(Ink.Second), Note("search_new_request").Wrapped().Grow()).Height(60f),
        Headline().Centred().As(out _findRemainTimeText),
        Gauge("amber").As(out _findFillImage),
        Filler(),
        SteelButton("accel_title").Named("accelButton").OnClick(OfferSpeedUp))
        .Size(Width, LowHeight).At(Pin.Bottom).As(out _findGo).Hidden();
}
