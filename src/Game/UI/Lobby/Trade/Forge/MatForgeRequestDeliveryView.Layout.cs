using static Quarnel.Kit;

namespace View.Lobby;

public sealed partial class MatForgeRequestDeliveryView
{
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

    /// <summary>Its buttons only tell the forge: the screen redraws at each of the forge's saves.</summary>
    public static Piece Make(out MatForgeRequestDeliveryView view)
    {
        view = new MatForgeRequestDeliveryView();
        return Layers(view.Open(), view.Waiting(), view.Searching()).Size(302f, 510f).With(view).As(out view._coRefreshFindView);
    }

    private static Piece Sign(string sprite, Color color)
        => Layers(
            Picture("kit_glow").Color(color.WithAlpha(0.3f)).Size(260f).On(Pin.Middle),
            Icon(sprite, 120f).Color(color).On(Pin.Middle)).Height(230f);

    private Piece Open()
    {
        var (face, squares) = (Picture("kit_face_grade_2"), Picture("kit_squares_grade_2").At(Pin.TopLeft, 12f, -12f));
        _gradeView = new(CommonFrameGradeView.FrameGradeType.Grade_2, [face.Object.Get<Image>()!, squares.Object.Get<Image>()!]);
        var reset = IconButton("ui_trash").Hint("matforge_discard").Named("resetButton").At(Pin.TopRight, -6f, -6f);
        return Cell(
            Layers(
                face,
                squares,
                ItemRewardView.Make(104f).As(out _itemRewardView).On(Pin.Middle),
                reset.OnClick(() => Forge.ResetRequestData(_requestDataIndex))).Height(140f),
            Tag(Heading().Centred().As(out _gradeText).Grow()),
            Column([.. Enumerable.Range(0, _itemRequestViews.Length).Select(i => ItemRequestView.Make(out _itemRequestViews[i]))])
                .Gap(6f).Grow(),
            SteelButton("matforge_deliver").As(out _receiveButton),
            Picture("kit_ready_20").As(out _readyGo).Cover()).Padding(10f, 10f, 10f, 16f).As(out _openGo).Hidden();
    }

    /// <summary>Its button stands where an open request has none: a double click delivers nothing.</summary>
    private Piece Waiting() => Cell(
        Sign("ui_mail", Ink.Caution),
        Heading("matforge_found").Centred().Wrapped().Height(100f),
        SteelButton("matforge_open").Named("openButton").OnClick(OpenRequest))
        .Light(Ink.Caution).As(out _waitGo).Hidden();

    private Piece Searching() => Cell(
        Sign("ui_search", Ink.Disabled),
        Paragraph("search_new_request").Centred(),
        Filler(),
        Headline().Centred().As(out _findRemainTimeText),
        Gauge("amber").As(out _findFillImage),
        Empty().Height(16f),
        SteelButton("accel_title").Named("accelButton").OnClick(OfferSpeedUp)).As(out _findGo).Hidden();
}
