/*
 * Builds the card in three layouts: goods, a box for sale, and a box that is only looked at. Each
 * Make method creates a view, and As stores the controls in its fields while the pieces are put
 * together. A layout leaves the fields of parts it lacks null, and the setters pass over those.
 * Card ties the view to the finished piece, so it has to enclose the whole layout.
 */
using static Quarnel.Kit;

namespace View.Lobby;

public sealed partial class ShopItemView
{
    /// <summary>
    /// Not nullable, unlike the others: SetGrade uses it unchecked, so a new layout must also go
    /// through Showcase, which creates it.
    /// </summary>
    private CommonFrameGradeView _frame = null!;
    /// <summary>
    /// Only goods have this picture; box layouts show a prefab under _prefabRoot and a small side
    /// icon instead.
    /// </summary>
    private Image? _iconImage;
    private Image? _sideIconImage;
    private GameObject? _prefabRoot;
    private Label? _nameText;
    private Label? _gradeNameText;
    private Label? _descText;
    private Label? _sideDescText;
    private Label? _timeLeftText;
    private Label? _countText;
    private Label? _leftCountText;
    private Image? _costIconImage;
    private Label? _costText;
    private Label? _adsCountText;
    private CustomButton? _buyAdsButton;
    private CustomButton? _infoButton;
    private CustomButton? _buyButton;
    private GameObject? _tagRoot;
    private GameObject? _buyCompletedRoot;

    /// <summary>For so much of one item.</summary>
    public static Piece MakeGoods()
    {
        // This layout has no info button, advertisement button or time label, so the setters for
        // those do nothing on it.
        var view = new ShopItemView();
        return view.Card(
            view.Showcase(
                Icon(150f).As(out view._iconImage).On(Pin.Middle),
                Number(40f).Outlined().As(out view._countText).At(Pin.BottomRight, -16f, 6f),
                Small().Color(Ink.Bone).Outlined(3f).As(out view._leftCountText).At(Pin.BottomLeft, 16f, 12f),
                view.Badges()).Grow(),
            Tag(Heading().Centred().As(out view._nameText).Grow()),
            view.BuyButton(),
            view.SoldOut());
    }

    public static Piece MakeBox()
    {
        // Has no picture or amount label of its own, so SetIcon, SetHint and SetCount do nothing
        // here.
        var view = new ShopItemView();
        return view.Card(
        [
            .. view.BoxAndName(IconButton("ui_info").Hint("chances").As(out view._infoButton).At(Pin.TopRight, -10f, -10f), view.Badges()),
            Filler(),
            Small().Centred().As(out view._descText),
            Well(Body().As(out view._leftCountText), Filler(), Note().As(out view._timeLeftText)).Height(44f),
            Layers(VioletButton(Icon("ui_ad", 32f), Number().As(out view._adsCountText)).As(out view._buyAdsButton)).Height(54f),
            view.BuyButton(),
            view.SoldOut(),
        ]).Width(276f);
    }

    /// <summary>A box that is only looked at.</summary>
    public static Piece MakeBoxHeader(out ShopItemView view)
    {
        // BoxAndName alone holds all the parts that SetBox and SetName write to, which is why the
        // contents popup can fill this card with the same calls as the shop.
        view = new ShopItemView();
        return view.Card(view.BoxAndName()).Width(300f);
    }

    private Piece Card(params ReadOnlySpan<Piece> pieces) => Cell(pieces).Gap(12f).Padding(10f, 10f, 10f, 16f).With(this);

    private Piece Showcase(params ReadOnlySpan<Piece> pieces)
    {
        // Grade 2 is only the look at the start; SetGrade passes the real grade to the frame,
        // which holds both pictures.
        var (face, squares) = (Picture("kit_face_grade_2"), Picture("kit_squares_grade_2").At(Pin.TopLeft, 14f, -14f));
        _frame = new CommonFrameGradeView(
            CommonFrameGradeView.FrameGradeType.Grade_2, [face.Object.Get<Image>()!, squares.Object.Get<Image>()!]);
        return Layers([face, squares, .. pieces]).With(_frame);
    }

    /// <summary>
    /// The marks are laid over the showcase after the box and its side icon; the header passes
    /// none.
    /// </summary>
    private Piece[] BoxAndName(params ReadOnlySpan<Piece> marks) =>
    [
        Showcase(
        [
            Row().As(out _prefabRoot).On(Pin.Middle, 0f, -6f),
            Layers(Picture("kit_backing_small"), Icon(54f).As(out _sideIconImage).On(Pin.Middle)).Size(72f).At(Pin.BottomRight, -10f, 10f),
            .. marks,
        ]).Height(336f),
        Tag(Heading().Centred().Wrapped().As(out _nameText).Grow()).Padding(10f, 4f).Height(84f),
        Heading().Centred().As(out _gradeNameText),
        Paragraph().Centred().As(out _sideDescText),
    ];

    /// <summary>
    /// The column is itself the root whose children SetTag replaces, so nothing lasting may be put
    /// into it.
    /// </summary>
    private Piece Badges() => Column().Gap(14f).Across(LayoutAlign.End).As(out _tagRoot).At(Pin.TopRight, -8f, -12f);

    /// <summary>Its place stays when it goes.</summary>
    private Piece BuyButton()
        => Layers(
            SteelButton(Icon(34f).As(out _costIconImage), Number(28f).Outlined(3f).As(out _costText)).Height(62f).As(out _buyButton))
                .Height(62f);

    /// <summary>
    /// The cover and the stamp share one root, so SetBuyCompleted switches them together.
    /// </summary>
    private Piece SoldOut()
        => Layers(Picture("kit_cover_20"), Stamp("shop_soldout").On(Pin.Bottom, 0f, 48f)).As(out _buyCompletedRoot).Cover();
}
