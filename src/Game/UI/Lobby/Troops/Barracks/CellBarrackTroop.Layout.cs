/*
 * Builds one cell of the barracks list: a figure on its pedestal or a grey picture, above a plate
 * with the name and class. The plate holds two groups over the same area, one for growth and one
 * for the way to get the troop. Both variants are built here once, and OnBeforeShow in the other
 * half of the class turns one of them on. The whole cell is a single button.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class CellBarrackTroop
{
    /// <summary>
    /// Shared by the cone, the pedestal, the plate and the button, and the name tag adds 4 to it,
    /// so they change together.
    /// </summary>
    private const float Width = 298f;
    private const float PlateHeight = 256f;
    private const float FigureHeight = 660f;

    // Where the pedestal's middle is.
    private const float Floor = PlateHeight + 34f;

    private CustomButton _button = null!;
    private GameObject _plate = null!;
    private GameObject _stage = null!;
    private Image _lamp = null!;
    private GameObject _ownedGroup = null!;
    private GameObject _lockedGroup = null!;
    private UnitRenderTextureView _unitView = null!;
    private CommonFrameGradeView _gradeFrame = null!;
    private Image _classIcon = null!;
    private Image _illustration = null!;
    private Label _nameText = null!;
    private Label _classText = null!;
    private Label _levelText = null!;
    private Gauge _levelGauge = null!;
    private GameObject _redDot = null!;
    private GameObject _levelUpMarker = null!;
    private GameObject _equipmentUpMarker = null!;
    private GameObject _cyberWareMarker = null!;
    private GameObject _fullExpMarker = null!;
    private GameObject _elevateMarker = null!;
    private Label _getInfoText_1 = null!;
    private Label _getInfoText_2 = null!;

    protected override void Build()
    {
        // Floor is 256 + 34 = 290 above the cell's bottom. The cone and the pedestal are set
        // there, but the model view also has empty room below the feet, so it is lowered by that
        // share of its height: a share of 0.1 would put it 66 lower, at 224.
        var owned = Layers(
            Picture("kit_cone").As(out _lamp).Size(Width, 620f).At(Pin.Bottom, 0f, Floor),
            Picture("kit_pedestal").Size(Width, Width * 0.25f).On(Pin.Bottom, 0f, Floor),
            Model(out _unitView, ModelFraming.Whole, 560f, FigureHeight)
                .At(Pin.Bottom, 0f, Floor - (FigureHeight * UnitRenderTextureView.FloorShare)));
        // Starts at 290 - 24 = 266, just above the plate's upper edge at 256.
        var locked = Icon(480f).Color(Color.FromHex(0x5C6660)).As(out _illustration).At(Pin.Bottom, 0f, Floor - 24f);
        // Set once and not per troop, because OnBeforeShow shows this picture only for troops that
        // aren't owned.
        _illustration.IsGrey = true;

        // The column keeps 82 from the top because the class row starts 48 down and is 34 high.
        // Move one and the other has to follow.
        var growth = Layers(
            Picture("kit_squares_grade_2").As(out Image squares).At(Pin.TopRight, -20f, -56f),
            Column(
                Row(Number(40f).As(out _levelText), Filler(), TroopKit.UpMark(36f).As(out _fullExpMarker)),
                Gauge("bone", steps: 5).As(out _levelGauge),
                Row(
                    Marker("ui_level", "troop_levelup").As(out _levelUpMarker),
                    Marker("stat_attack", "troop_tab_weapon").As(out _equipmentUpMarker),
                    Marker("info_cyberware_brain", "cyberware").As(out _cyberWareMarker),
                    Marker("ui_star", "troop_tab_elevate").As(out _elevateMarker)).Gap(8f).Height(52f)).Gap(6f).Cover(20f, 82f, 20f, 14f),
            RedDot().As(out _redDot).Size(26f).On(Pin.TopRight, -6f, 0f));
        var way = Layers(
            LockSign(34f).At(Pin.TopRight, -18f, -47f),
            Column(Paragraph().Color(Ink.Bone).As(out _getInfoText_1), Note().Wrapped().As(out _getInfoText_2))
                .Gap(4f).Cover(20f, 84f, 14f, 12f));
        var plate = Layers(
            Picture("kit_plate_20"),
            Tag(Heading().Centred().As(out _nameText).Grow()).Size(Width + 4f, 50f).On(Pin.Top, 0f, -15f),
            Row(Icon(28f).As(out _classIcon), Note().As(out _classText)).Gap(8f).Height(34f).At(Pin.TopLeft, 20f, -48f),
            growth.As(out _ownedGroup).Cover(),
            way.As(out _lockedGroup).Cover());

        // The grey picture stays outside _stage, since _stage is turned off exactly when the
        // picture is needed. The plate gets its own field because the focus ring is drawn on it.
        Rising(Layers(owned.As(out _stage).Cover(), locked, plate.Size(Width, PlateHeight).As(out _plate).At(Pin.Bottom)), ring: "", rise: 4f)
            .Size(Width, 870f).As(out _button).AsRoot(Object);
        // Takes the plate's squares as its frame, which is why they need no field: ShowGrowth
        // reaches them through Initialize with the troop's grade.
        _gradeFrame = Object.Add(new CommonFrameGradeView(CommonFrameGradeView.FrameGradeType.Grade_2, [squares]));
    }

    /// <summary>
    /// Only the look and the hint are made here. Whether a marker is seen is decided for each troop
    /// by Mark in ShowGrowth.
    /// </summary>
    private static Piece Marker(string icon, string hintKey) =>
        Well(Icon(icon, 30f).Color(Ink.Gain)).Padding(0f).Gather(LayoutAlign.Middle).Size(56f, 44f).Hint(hintKey);
}
