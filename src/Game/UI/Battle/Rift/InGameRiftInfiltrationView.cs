using static Quarnel.Kit;

namespace View;

/// <summary>The screen of the rift: cards that are only looked at, the excavation, and the barrier's health.</summary>
[Template]
public class InGameRiftInfiltrationView : InGameView
{
    /// <summary>Where the timer stands while the barrier's bar has the middle.</summary>
    private const float TimerBesideBarrier = -390f;

    private ElementGroup _bottomCanvasGroup = null!;
    private ExcavationView _excavationView = null!;
    private MiningMachineBarrierHeadBarView _barrierHeadBarView = null!;
    private Tween? _bottomTween;

    public ExcavationView ExcavationView => _excavationView;

    public void OnBottomCanvasGroupFadeIn() => Fade(ref _bottomTween, _bottomCanvasGroup, 1f);

    public void OnBottomCanvasGroupFadeOut() => Fade(ref _bottomTween, _bottomCanvasGroup, 0f);

    public void RefreshMiningMachineBarrierHeadBarView(IActionActor barrier)
    {
        _barrierHeadBarView.Show().Forget();
        _barrierHeadBarView.Initialize(barrier);
        var timer = InGameInfoView.GoTimer.Parent!.Rect; // with the sign of burning time
        timer.AnchoredPosition = timer.AnchoredPosition with { X = TimerBesideBarrier };
    }

    public override void HandleInGameEvent(InGameEventType type, object[] args)
    {
        base.HandleInGameEvent(type, args);
        if (type == InGameEventType.GameEnd)
            _excavationView.Object.SetActive(false);
    }

    protected override void Build() => BuildHud(
        Child<RiftDeplyingForWaveView>(),
        Child<MiningMachineBarrierHeadBarView>().As(out _barrierHeadBarView).On(Pin.Top, 0f, -82f).Hidden(),
        Layers(RiftTroopInfoViewContainer.Make().At(Pin.BottomLeft, 32f, 26f), Child<ExcavationView>().As(out _excavationView).Cover())
            .Faded(0f).Untouchable().As(out _bottomCanvasGroup).Cover());

    /// <summary>One troop alone has nobody to change posts with.</summary>
    protected override void OnChangeReadyStage(bool isReady) =>
        base.OnChangeReadyStage(isReady && GameSystem.InGameModeBase is { SubUnits.Count: > 1 });

    protected override Piece DeployMessage() =>
        Row(Icon("ui_swap", 30f).Color(Ink.Gain), Heading("deploy_message_rift").Outlined()).At(Pin.BottomLeft, 36f, 186f);
}
