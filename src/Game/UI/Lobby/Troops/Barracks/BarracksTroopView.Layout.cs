/*
 * Builds the troop stage of the barracks in code: a model view and, beside it, a plate with name,
 * grade, level and experience. Build hands the created pieces to the fields, and the other half of
 * the class writes to those fields, so Build has to run before the first Refresh.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class BarracksTroopView
{
    private UnitRenderTextureView _unitView = null!;
    private Label _nameText = null!;
    private Label _subNameText = null!;
    private Label _gradeText = null!;
    private Label _levelText = null!;
    private Label _expText = null!;
    private Image _classIcon = null!;
    private Image _light = null!;
    private CommonFrameGradeView _gradeFrame = null!;
    private Gauge _expGauge = null!;
    private GameObject _maxLevelGo = null!;
    private GameObject _fullFillGo = null!;

    protected override void Build()
    {
        Rect.Stretch();
        ModelStage(out _unitView, 660f, 920f).Box(110f, 112f, 660f, 920f).AddTo(Object);
        var plate = Plate(
            Row(
                Layers(Picture("kit_slot_grade_2").As(out Image frame), Icon(60f).As(out _classIcon).On(Pin.Middle)).Size(104f),
                Column(
                    Row(
                        Title().As(out _nameText), Note().As(out _subNameText), Heading().As(out _gradeText), Filler(),
                        TroopKit.MaxStamp().As(out _maxLevelGo), Number(20f).Color(Ink.Second).As(out _expText)).Gap(16f),
                    Row(
                        Number(38f).As(out _levelText),
                        Gauge("bone", steps: 10).As(out _expGauge).Grow()
                            .Pinned(Picture("kit_ready_8").Cover(1f).As(out _fullFillGo))).Gap(24f)).Gap(0f).Grow()).Gap(24f))
            .Padding(18f, 16f, 28f, 16f).Light(Ink.Bone).Box(TroopKit.PanelLeft, 112f, TroopKit.PanelWidth, 140f).AddTo(Object);
        // Found by name because no call above hands it out. Refresh gives it the same grade colour
        // as _gradeText.
        _light = plate.Object.GetNamed<Image>("Light");
        // Gets the slot picture from the plate as its frame; Refresh later passes only the grade
        // to it.
        _gradeFrame = Object.Add(new CommonFrameGradeView(CommonFrameGradeView.FrameGradeType.Grade_2, [frame]));
    }
}
