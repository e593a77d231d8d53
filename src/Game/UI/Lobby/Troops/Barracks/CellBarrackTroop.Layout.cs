using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class CellBarrackTroop
{
    private const float Width = 298f;

    private CustomButton _button = null!;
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
        var owned = Layers(
            Picture("kit_face_grade_2").As(out Image face).Faded(0.5f).Cover(8f, 8f, 8f, 250f),
            Picture("kit_squares_grade_2").As(out Image squares).At(Pin.TopLeft, 20f, -20f),
            Picture("kit_pedestal").Size(250f, 62f).On(Pin.Bottom, 0f, 310f),
            Model(out _unitView, ModelFraming.Whole, 350f, 470f).At(Pin.Bottom, -12f, 263f),
            Column(
                Row(Number(40f).As(out _levelText), Filler(), TroopKit.UpMark(36f).As(out _fullExpMarker)),
                Gauge("bone", steps: 5).As(out _levelGauge),
                Row(
                    Marker("ui_level", "troop_levelup").As(out _levelUpMarker),
                    Marker("stat_attack", "troop_tab_weapon").As(out _equipmentUpMarker),
                    Marker("info_cyberware_brain", "cyberware").As(out _cyberWareMarker),
                    Marker("ui_star", "troop_tab_elevate").As(out _elevateMarker)).Gap(8f).Height(52f)).Gap(6f).Cover(20f, 596f, 20f, 14f),
            RedDot().As(out _redDot).Size(26f).On(Pin.TopRight, -10f, -10f));
        var locked = Layers(
            Picture("kit_backing").Faded(0.5f).Cover(8f, 8f, 8f, 250f),
            Icon(300f).As(out _illustration).Faded(0.7f).At(Pin.Bottom, 0f, 290f),
            LockSign(48f).At(Pin.TopLeft, 20f, -20f),
            Column(Paragraph().Color(Ink.Bone).As(out _getInfoText_1), Note().Wrapped().As(out _getInfoText_2))
                .Gap(4f).Cover(20f, 596f, 14f, 14f));
        _illustration.IsGrey = true;

        var card = Layers(
            Picture("kit_plate_20"),
            owned.As(out _ownedGroup),
            locked.As(out _lockedGroup),
            Tag(Heading().Centred().As(out _nameText).Grow()).Cover(-2f, 496f, -2f, 218f),
            Row(Icon(28f).As(out _classIcon), Note().As(out _classText)).Gap(8f).Cover(20f, 558f, 20f, 174f));
        Rising(card, "kit_focus_20", rise: 4f).Size(Width, 764f).As(out _button).AsRoot(Object);
        _gradeFrame = Object.Add(new CommonFrameGradeView(CommonFrameGradeView.FrameGradeType.Grade_2, [face, squares]));
    }

    private static Piece Marker(string icon, string hintKey) =>
        Well(Icon(icon, 30f).Color(Ink.Gain)).Padding(0f).Gather(LayoutAlign.Middle).Size(56f, 44f).Hint(hintKey);
}
