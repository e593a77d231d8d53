using static Quarnel.Kit;

namespace View;

[Template]
public partial class DeplyingForWaveView
{
    private static readonly Vector2 CellPopupTimeSpawnOffset = new(10f, -20f);

    private readonly List<Label> _gradeCountTexts = [];
    private CustomButton _startButton = null!;
    private GameObject _popupTimeRoot = null!;

    protected override void Build()
    {
        Rect.Stretch();
        (openInGameEventType, closeInGameEventType, _closeDelay) = (InGameEventType.ReadStage, InGameEventType.GameEnd, 0f);

        var panel = Plate(
            Row(
                Column(
                    Heading("deploy_enemies"),
                    Row(
                        GradeCount("ui_person", "deploy_normal", Ink.Bone),
                        GradeCount("ui_warning", "deploy_danger", Ink.Caution),
                        GradeCount("ui_skull", "monster_alert_title", Ink.Loss),
                        GradeCount("ui_rift", "disaster_alert_title", Ink.Rift)).Gap(8f)).Gap(8f),
                GreenButton(Icon("ui_play", 28f).Color(Ink.Dark), "start").Main().AtLeast(220f).As(out _startButton).OnClick(SkipTimer))
                .Gap(24f).Across(LayoutAlign.End)).Padding(22f, 14f, 24f, 22f).Light(Ink.Caution).Named("Panel").At(Pin.BottomRight)
                    .AddTo(Object);
        Empty().Size(0f).Untouchable().As(out _popupTimeRoot).On(Pin.BottomRight, -236f, 520f).AddTo(Object);

        var rect = panel.Object.Rect;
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
        text.Object.Parent!.GetOrAdd<ElementGroup>().Alpha = count > 0 ? 1f : 0.3f;
    }

    /// <summary>Like alarms that nobody has cleared, the seconds pile up. The older ones fade.</summary>
    private void AddTimeCell(int index, string text)
    {
        foreach (var older in _popupTimeRoot.Children)
        {
            older.Find("Face")!.SetActive(false);
            older.Get<Image>()!.Alpha *= 0.62f;
        }

        var at = CellPopupTimeSpawnOffset * index;
        var face = Row(Icon("ui_clock", 28f).Color(Ink.Caution), Number(34f, text).Named("TextTime")).Gap(8f).Gather(LayoutAlign.Middle);
        Strip(face.Named("Face").Grow()).Size(140f, 58f).Springing().On(Pin.Middle, at.X, at.Y).AddTo(_popupTimeRoot);
    }
}
