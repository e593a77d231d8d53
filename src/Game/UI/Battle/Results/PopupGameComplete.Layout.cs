/*
 * Lays out the victory screen: five troop views at the bottom, a title at the top and a bar of
 * figures with the closing button. Build creates the tree and stores in fields the parts that
 * OnBeforeShow later fills, so it must have run before a show. Backdrop and content hang side by
 * side under the popup's object, which lets the closing hide the content while the backdrop stays
 * for the fade. The button's click goes to OnClose, which decides whether it may close.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupGameComplete
{
    private readonly SleepTroopView[] _sleepTroopViews = new SleepTroopView[5];
    private GameObject _content = null!;
    private GameObject _backdrop = null!;
    private Label _modeNameText = null!;
    private Label _stageNameText = null!;
    private GameObject _battlePoints = null!;
    private Label _totalBattlePointText = null!;
    private Label _returnBtnText = null!;
    private InGameUpgradeInfoView _totalSquadModuleText = null!;
    private GameObject _riftRoot = null!;
    private Label _waveText = null!;
    private Label _topWaveText = null!;
    private Label _newTopWaveText = null!;
    private GameObject _newTopWaveGo = null!;
    private DataValueView _playTimeText = null!;
    private DataValueView _killCountText = null!;
    private CustomButton _closeButton = null!;

    protected override void Build()
    {
        Rect.Stretch();
        var troops = Layers().Named("Troops");
        // All five start at the same spot: Place later sets X by rank and keeps this height. 176
        // clears the figures bar, whose top edge is at 36 + 124 = 160.
        for (var i = 0; i < _sleepTroopViews.Length; i++)
            Child<SleepTroopView>().As(out _sleepTroopViews[i]).Named($"Troop_{i + 1}").At(Pin.Bottom, 0f, 176f).AddTo(troops.Object);

        Backdrop(0.45f).As(out _backdrop).AddTo(Object);
        Layers(
            Halo(Ink.Power, 1300f).On(Pin.Middle, 0f, 40f),
            troops.Cover(),
            Column(
                TagBanner(Banner().As(out _modeNameText), isGood: true).Size(1700f, 108f),
                Headline().Outlined(3f).As(out _stageNameText),
                Row(
                    Headline().Color(Ink.Second).As(out _topWaveText),
                    Headline().As(out _waveText),
                    Row(Icon("ui_record", 72f).Color(Ink.Power), Banner().Color(Ink.Power).Outlined(4f).As(out _newTopWaveText)).Gap(16f)
                        .Pinned(Halo(Ink.Power, 900f).On(Pin.Middle)).With(new PopIn { From = 2.2f, Seconds = 0.5f }).As(out _newTopWaveGo))
                    .Gap(40f).As(out _riftRoot))
                .Gap(6f).Across(LayoutAlign.Middle).With(new PopIn { From = 1.4f, Seconds = 0.35f }).Named("Title").On(Pin.Top, 0f, -116f),
            Cell(
                Row(
                    BattleEnd.Figure("ui_clock", "result_play_time", out _).As(out _playTimeText),
                    BattleEnd.Figure("ui_skull", "result_kills", out _).As(out _killCountText),
                    BattleEnd.Figure("ui_star", "result_points", out _totalBattlePointText).As(out _battlePoints),
                    Child<InGameUpgradeInfoView>().As(out _totalSquadModuleText),
                    Filler(),
                    GreenButton(Heading().As(out _returnBtnText)).Main().AtLeast(360f).As(out _closeButton).OnClick(OnClose)).Gap(16f)
                        .Grow())
                .Padding(20f, 12f, 32f, 14f).Size(1612f, 124f).Light(Ink.Gain).Named("Figures").At(Pin.Bottom, 0f, 36f))
            .As(out _content).Cover().AddTo(Object);
        _animator = OpenAndClose(Object);
    }
}
