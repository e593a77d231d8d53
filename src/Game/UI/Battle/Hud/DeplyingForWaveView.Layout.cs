/*
 * Builds the panel that stands before a stage: a count for each of four grades of enemy, a start
 * button that leads to SkipTimer, and a root for the countdown's cells. Build fills the fields
 * that Open and CoTimer later work on through ShowCount and AddTimeCell, so it has to run before
 * them.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class DeplyingForWaveView
{
    private readonly List<Label> _gradeCountTexts = [];
    private CustomButton _startButton = null!;
    private GameObject _popupTimeRoot = null!;

    protected override void Build()
    {
        Rect.Stretch();
        (openInGameEventType, closeInGameEventType, _closeDelay) = (InGameEventType.ReadStage, InGameEventType.GameEnd, 0f);

        // The GradeCount calls run from left to right and each adds its label to _gradeCountTexts,
        // so their order must match that of Grades. Swapping two would put counts under the wrong
        // caption.
        var panel = Plate(
            Row(
                Column(
                    Heading("deploy_enemies"),
                    Row(
                        GradeCount("ui_wave", "deploy_normal", Ink.Bone),
                        GradeCount("ui_warning", "deploy_danger", Ink.Caution),
                        GradeCount("ui_skull", "monster_alert_title", Ink.Loss),
                        GradeCount("ui_rift", "disaster_alert_title", Ink.Rift)).Gap(8f)).Gap(8f),
                GreenButton(Icon("ui_play", 28f).Color(Ink.Dark), "start").Main().AtLeast(220f).As(out _startButton).OnClick(SkipTimer))
                .Gap(24f).Across(LayoutAlign.End)).Padding(22f, 14f, 24f, 22f).Light(Ink.Caution).Named("Panel").At(Pin.BottomRight)
                    .AddTo(Object);
        Empty().Size(0f).Untouchable().As(out _popupTimeRoot).On(Pin.BottomRight, -166f, 232f).AddTo(Object);

        var rect = panel.Object.Rect;
        // The panel slides up by 60: at open = 0 it stands at -30, at 0.5 at 0 and at 1 at 30.
        _animator = OpenAndClose(Object, open => rect.AnchoredPosition = new Vector2(-32f, 30f - ((1f - open) * 60f)));
    }

    private Piece GradeCount(string icon, string key, Color color)
    {
        var count = Well(
            Column(
                Row(Icon(icon, 28f).Color(color), Number(32f).As(out Label number)).Gap(8f).Gather(LayoutAlign.Middle),
                Small(key).Centred()).Gap(-4f).Grow()).Padding(10f, 0f).AtLeast(132f).Height(80f);
        _gradeCountTexts.Add(number);
        return count.Named(key);
    }

    private void ShowCount(int grade, int count)
    {
        var text = _gradeCountTexts[grade];
        text.Text = $"{count}";
        // The number's parent is the row that it shares with its icon, so a grade with no enemies
        // dims both and leaves the caption as it is.
        text.Object.Parent!.GetOrAdd<ElementGroup>().Alpha = count > 0 ? 1f : 0.3f;
    }

    /// <summary>Each second springs up in the place of the last, over the start button.</summary>
    private void AddTimeCell(string text)
    {
        // A new cell brings its own PopIn, which new text in the old cell would not.
        _popupTimeRoot.DestroyChildren();
        Strip(Icon("ui_clock", 30f).Color(Ink.Caution), Number(38f, text).Named("TextTime")).Gather(LayoutAlign.Middle).Padding(14f, 0f)
            .AtLeast(170f).Height(62f).Fit(height: false).With(new PopIn { From = 1.15f }).On(Pin.Middle).AddTo(_popupTimeRoot);
    }
}
