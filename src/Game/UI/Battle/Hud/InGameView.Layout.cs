/*
 * Lays out the HUD that a mode's view gets by calling BuildHud from its Build. Pieces lie above
 * those added before them, so the order of the calls is the order of the layers. The pieces hang
 * in the main group, which can fade as one, except for the fade image, which hangs beside it on
 * the root. Event handlers and properties of the class read the fields set here, so BuildHud has
 * to run before the first event.
 */
using static Quarnel.Kit;

namespace View;

public partial class InGameView
{
    private ElementGroup _mainGroup = null!;
    private SkillUsingInfoView _skillUsingInfoView = null!;
    private TroopInfoViewContainer _troopInfoViewContainer = null!;
    private DeplyingForWaveView _deplyingForWaveView = null!;
    private InGameInfoView _inGameInfoView = null!;
    private FastForwardButtonView _fastForwardButtonView = null!;
    private ElementGroup _systemDeployingCanvasGroup = null!;
    private Image _fadeImage = null!;

    /// <param name="deployment">Carries a <see cref="DeplyingForWaveView"/>.</param>
    /// <param name="own">What only this mode has. It lies above the cards and below the panel of bullet time.</param>
    protected void BuildHud(Piece deployment, params ReadOnlySpan<Piece> own)
    {
        Rect.Stretch();
        var main = Empty().Cover().As(out _mainGroup).AddTo(Object).Object;
        Picture("kit_dusk").Color(Color.White.WithAlpha(0.6f)).Cover(0f, 850f, 0f, 0f).AddTo(main);
        Child<InGameInfoView>().As(out _inGameInfoView).AddTo(main);
        Row(
            Child<FastForwardButtonView>().As(out _fastForwardButtonView).Named(nameof(FastForwardButtonView)),
            Column(
                IconButton("ui_pause").Size(64f, 60f).Hint("pause_title").Named("PauseButton").OnClick(OnClickPause),
                KeyCap("Esc")).Gap(14f).Across(LayoutAlign.Middle)).Gap(16f).Across(LayoutAlign.Start)
            .Named("Controls").At(Pin.TopRight, -32f, -26f).AddTo(main);
        // It stays in the layout at alpha 0 and takes no clicks; SetActiveDeployingMsg fades it in
        // and out.
        DeployMessage().Faded(0f).Untouchable().As(out _systemDeployingCanvasGroup).AddTo(main);
        Child<TroopInfoViewContainer>().As(out _troopInfoViewContainer).AddTo(main);
        foreach (var piece in own)
            piece.AddTo(main);
        deployment.As(out _deplyingForWaveView).AddTo(main);

        // The wave banner and the alerts after it open by the event each is made for, so no field
        // keeps them.
        WaveAlertMessageView.Make().AddTo(main);
        AlertMessageView.Make(InGameEventType.HighDangerSpawned, sound: "boss_arrives").Named("HighDangerAlert").AddTo(main);
        AlertMessageView.Make(InGameEventType.DisasterSpawned, "disaster_alert_title", sound: "boss_arrives").Named("DisasterAlert").AddTo(main);
        AlertMessageView.Make(InGameEventType.RCRLowHp, "rover_alert_title").Named("RoverAlert").AddTo(main);
        // In overtime the battle runs up to four times as fast, and its seconds with it.
        AlertMessageView.Make(InGameEventType.EnemiesEnraged, "rage_alert_title", seconds: 12f).Named("RageAlert").AddTo(main);
        InGamePopupView.MakeStageClear().Named("StageClearPopupView").AddTo(main);
        Child<SkillUsingInfoView>().As(out _skillUsingInfoView).AddTo(main);
        // Added last and outside the main group, so it covers that group and stays when the group
        // fades away. It is clear until the scene fades it.
        Block(Color.Clear).As(out _fadeImage).Cover().AddTo(Object);
    }

    /// <summary>
    /// BuildHud makes the piece invisible and untouchable, so an override gives only content and
    /// place.
    /// </summary>
    protected virtual Piece DeployMessage() =>
        Row(Icon("ui_move", 34f).Color(Ink.Gain), Headline("deploy_message").Outlined()).On(Pin.Top, 0f, -100f);
}
