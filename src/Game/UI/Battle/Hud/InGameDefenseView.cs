/*
 * Adds the rover's weapon to the HUD that BuildHud makes. The weapon view lies in a group of its
 * own, so its alpha can change apart from the rest: it goes when the player begins to place the
 * squad and fades in when that ends.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>The screen of a defense battle: it adds the rover's tactical weapon.</summary>
[Template]
public class InGameDefenseView : InGameView
{
    private ElementGroup _twButtonCanvasGroup = null!;
    private TacticalWeaponUIView _tacticalWeaponUIView = null!;
    private Tween? _twTween;

    public TacticalWeaponUIView TacticalWeaponUIView => _tacticalWeaponUIView;

    /// <summary>It goes at once, for the panel of the deployment takes its place.</summary>
    public void SetActiveTWButton(bool isActive)
    {
        // A fade-in that still runs would raise the alpha again after it was set to 0.
        _twTween?.Kill();
        if (isActive)
            Fade(ref _twTween, _twButtonCanvasGroup, 1f);
        else
            _twButtonCanvasGroup.FadeTo(0f);
    }

    protected override void Build()
        => BuildHud(
            Child<DeplyingForWaveView>(),
            Layers(Child<TacticalWeaponUIView>().As(out _tacticalWeaponUIView).At(Pin.BottomRight, -32f, 30f).Hidden())
                .As(out _twButtonCanvasGroup).Cover());

    protected override void OnChangeReadyStage(bool isReady)
    {
        base.OnChangeReadyStage(isReady);
        // The opposite of the deploy message, which the base fades in when isReady is true.
        SetActiveTWButton(!isReady);
    }

    protected override void OnClearStageTutorial(bool isRunning)
    {
        base.OnClearStageTutorial(isRunning);
        if (isRunning)
            SoundPlayerManger.Instance.FadeOutLoopSound(FadeSeconds, 0f);
        else
            SoundPlayerManger.Instance.FadeInLoopSound(FadeSeconds, 1f);
    }
}
