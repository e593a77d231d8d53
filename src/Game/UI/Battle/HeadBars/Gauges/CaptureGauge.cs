/*
 * Shows a capture as two fills laid over each other that share one amount: amber while it runs,
 * green once its state is Captured. OnUpdate reads the actor's capture system anew each time and
 * switches between them.
 */
namespace View;

/// <summary>How far a capture has come.</summary>
public sealed class CaptureGauge : HeadBarGaugeBase
{
    private Image _imgCapture = null!;
    private Image _imgCaptureProcess = null!;

    /// <summary>
    /// The cast throws for an actor that is no CaptureObject, so the gauge fits only on the bars of
    /// those.
    /// </summary>
    public static ICaptureSystem SystemOf(IActionActor actor) => ((CaptureObject)actor).ActorSystems.CaptureSystem;

    public static Piece Make()
    {
        var view = new CaptureGauge();
        return Kit.Empty().Named(nameof(CaptureGauge)).With(view)
            .Pinned(Fill("amber").As(out view._imgCaptureProcess), Fill("green").As(out view._imgCapture));
    }

    protected override void OnUpdate()
    {
        var capture = SystemOf(Actor);
        _imgCapture.FillAmount = _imgCaptureProcess.FillAmount = capture.CaptureProgress;
        _imgCapture.Object.SetActive(capture.CurrentState == CaptureState.Captured);
        _imgCaptureProcess.Object.SetActive(capture.CurrentState != CaptureState.Captured);
    }
}
