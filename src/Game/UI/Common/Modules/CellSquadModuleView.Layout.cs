/*
 * Builds the face of a squad module's card: picture, title, level, target tags, a well of stat
 * lines, and the marks pinned to its edge. Build fills the fields that the other half of the class
 * writes to, so it has to run before any setter. CellSquadModuleWeaponView calls this Build too
 * and then changes some of the pieces it made.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class CellSquadModuleView
{
    /// <summary>
    /// So many labels are made once in Build and refilled for each module.
    /// </summary>
    private const int MostLines = 5;
    private static readonly Vector2 TextRoom = new(340f, 166f);

    protected Image _imgFrame = null!;
    protected GameObject _shiny = null!;

    /// <summary>The face, the squares and the lamp.</summary>
    protected Image[] _grades = [];

    private Image _imgIcon = null!;
    private Label _txtTitle = null!;
    private Label _txtLevel = null!;
    private Label _txtGrade = null!;
    private Label[] _txtStats = [];
    private GameObject _goUpgradable = null!;
    private GameObject _goSelected = null!;
    private GameObject _goPointed = null!;
    private GameObject _goGuide = null!;
    private SquadModuleTargetTags _targetTags = null!;
    private CommonFrameGradeView _gradeMarks = null!;

    protected override void Build()
    {
        var lines = Column().Gap(4f).Named("Lines");
        _txtStats = [.. Enumerable.Range(0, MostLines).Select(_ => Plain("", 23f).Wrapped().AddTo(lines.Object).Object.Get<Label>()!)];

        var card = ChoiceCard(
            Layers(
                Picture("kit_glow").Color(Color.White.WithAlpha(0.4f)).Faded(0.45f).With(new Breathing()).As(out _shiny).Size(210f)
                    .On(Pin.Middle),
                Icon(CardIcon).As(out _imgIcon)).Size(CardIcon),
            Plain("", 28f, TextFace.Bold).As(out _txtTitle),
            out _grades,
            Row(Row().As(out _targetTags).Gap(6f).Grow().Shrinking(), Number(22f).As(out _txtLevel)).Height(48f),
            Well(lines.Grow().Shrinking()).Padding(14f, 10f, 12f, 10f).Grow());
        // The order matters: 0 is the face, whose sprite is set by itself, and the rest goes to
        // the grade view. The weapon face also reaches for 1 and 2 by index.
        _imgFrame = _grades[0];
        _gradeMarks = Object.Add(new CommonFrameGradeView(CommonFrameGradeView.FrameGradeType.Grade_2, _grades[1..]));
        // Looked up by the name ChoiceCard gives it; under another name nothing would be found,
        // and SetPointed would fail.
        _goPointed = card.Object.Find("Pointed")!;
        _goSelected = card.Object.Find("Selected")!;
        // A child of the selected state, so it comes and goes with it.
        Icon("ui_check", 44f).Color(Ink.Gain).At(Pin.TopRight, -22f, -150f).AddTo(_goSelected);

        card.Pinned(
            Plain("", 20f, TextFace.Bold).Outlined(2f).As(out _txtGrade).At(Pin.TopLeft, 66f, -10f),
            Mark("ui_upgrade", "module_upgradable", Ink.OfGrade(6)).As(out _goUpgradable),
            Mark("ui_star", "module_guide", Ink.Gain).As(out _goGuide)).AsRoot(Object);
    }

    /// <summary>
    /// Each mark is pinned to the same place at the bottom, so only one should be on at a time;
    /// SetGuide sees to that.
    /// </summary>
    private static Piece Mark(string icon, string key, Color color)
        => Strip(Icon(icon, 22f).Color(color), Small(key).Color(color)).Padding(14f, 0f, 18f, 0f).Height(34f).On(Pin.Bottom, 0f, 2f);
}
