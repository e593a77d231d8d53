/*
 * Builds and fills the card for one expansion, from its icon, name, grade and two descriptions.
 * Build has to run first, as it creates the labels and the grade frame that Initialize fills from
 * the tables. SetClickEvent belongs after Initialize, which drops the old handler; a click then
 * hands the stored id to the new one.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>The card of an expansion that is on offer.</summary>
[Template]
public class CellExpansion : View
{
    private static readonly Vector2 TextRoom = new(340f, 160f);

    private Image _imgIcon = null!;
    private Label _txtName = null!;
    private Label _txtGrade = null!;
    private Label _txtDescShort = null!;
    private Label _txtDescLong = null!;
    private Image[] _grades = [];
    private Action<Expansion>? _onClick;
    private Expansion _id;

    /// <summary>
    /// Levels count from zero and the text from one: level 0 shows the bare name, level 2 adds
    /// "lv.3".
    /// </summary>
    public static string GetName(Expansion id, int level) =>
        Table.StringExpansions.GetName(id) + (level > 0 ? $" lv.{level + 1}".WrapHTMLColor(Ink.GainOnTag) : "");

    /// <summary>It takes no click until it is told what to do with one.</summary>
    public void Initialize(Expansion id, int level)
    {
        (_id, _onClick) = (id, null);
        var row = Table.Expansions.ItemMap[id];
        _imgIcon.SetSprite(row.IconName);
        _txtName.Text = GetName(id, level);
        _txtGrade.Text = row.GradeName;
        _txtGrade.SetColor(row.GradeGradient);
        _txtDescShort.Text = Table.StringExpansions.GetShortDesc(id);
        // The long text needs the stats of a rift battle; in another mode, or when the table gives
        // null, it stays empty.
        _txtDescLong.Text = GameSystem.InGameModeBase is IRiftBattleStats run
            ? Table.StringExpansions.GetLongDesc(run, id, level) ?? "" : "";
        // Fitted only now, since the fit depends on the text just set.
        FitCardText(TextRoom, _txtDescLong);
        Object.Get<CommonFrameGradeView>()!.Initialize(row.Grade);
    }

    public void SetClickEvent(Action<Expansion> onClick) => _onClick = onClick;

    public void OnClick() => _onClick?.Invoke(_id);

    protected override void Build()
    {
        var card = ChoiceCard(
            Icon(CardIcon).As(out _imgIcon),
            Plain("", 28f, TextFace.Bold).As(out _txtName),
            out _grades,
            Plain("", 23f, TextFace.Bold).Wrapped().Centred().As(out _txtDescShort).AtLeast(0f, 66f),
            Well(Plain("", 23f).Wrapped().As(out _txtDescLong).Grow()).Padding(14f, 10f, 12f, 10f).Grow());
        card.Pinned(Plain("", 20f, TextFace.Bold).Outlined(2f).As(out _txtGrade).At(Pin.TopLeft, 66f, -10f));
        Object.Add(new CommonFrameGradeView(CommonFrameGradeView.FrameGradeType.Grade_2, _grades));
        Rising(card, "kit_focus_44", rise: 14f).OnClick(OnClick).AsRoot(Object);
    }
}
