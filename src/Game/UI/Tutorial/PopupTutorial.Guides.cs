/*
 * Runs the guide of the present row. BeginGuide makes a MoveGuide or a ControlGuide and starts the
 * finger's animation; WatchGuide updates the guide and moves on once it is done or has been
 * impossible for too long; ClearGuide disposes of it and hides the finger. The animation writes
 * _slideShare, from which PlaceFinger works out the finger's place between From and To.
 */
namespace View;

// The one thing that a row lets the player do, and the mouse pointer that does it before him.
public partial class PopupTutorial
{
    private const string Touching = "TutorialFingerEffect_Touching";
    private const string Slide = "TutorialFingerEffect_Slide";
    private const float PressSeconds = 0.15f;
    private const float SlideSeconds = 1f;
    private const float RestSeconds = 1f;

    private TutorialGuide? _guide;
    private float _brokenSeconds;
    private float _slideShare;

    /// <summary>What the present row asks for; none while it talks, or when a click anywhere will do.</summary>
    public TutorialGuide? Guide => _guide;

    private void BeginGuide(Table.Tutorial row)
    {
        if (TutorialPath.Find(row.TouchPath) is not { } target)
            return;
        _guide = row.DragTargetName.Count > 0 ? MoveGuide.Make(target, row) : ControlGuide.Make(target, row, _buttonRoot);
        if (_guide == null)
            return;
        _brokenSeconds = 0f;
        _dialogTouchGo.SetActive(false);

        // A press that an element answers never reaches the field.
        _backBlockGo.Get<PlainButton>()!.Enabled = _guide is not MoveGuide;
        _touchRect.Object.SetActive(true);
        _touchAnimator.Play(_guide.To == null ? Touching : Slide);
        _slideShare = 0f;
        PlaceFinger(_guide);
    }

    private void WatchGuide()
    {
        if (_guide is not { } guide)
            return;
        guide.Update();
        // Only unbroken time counts: a single frame in which the step is possible, or IsAside
        // holds, sets it back to 0.
        _brokenSeconds = guide.IsPossible || IsAside ? 0f : _brokenSeconds + Time.RealDelta;
        if (_brokenSeconds >= Patience)
            Log.Warning($"Row {CurrentTutorialTable.Id} of the tutorials is left out: what it asks for can't be done any more");
        if (guide.IsDone || _brokenSeconds >= Patience)
            OnNextTutorial();
        else
            PlaceFinger(guide);
    }

    private void PlaceFinger(TutorialGuide guide)
    {
        _touchRect.Object.SetActive(!guide.IsUnderWay);
        _touchRect.Position = Canvas.PositionAt(Vector2.Lerp(guide.From, guide.To ?? guide.From, _slideShare));
        if (guide.To == null)
            return;
        // Circle 0 marks where the drag starts. MoveCircles leaves it alone as long as the guide
        // has a To.
        _circleRect[0].Object.SetActive(!guide.IsUnderWay);
        _circleRect[0].Position = Canvas.PositionAt(guide.From);
    }

    private void ClearGuide()
    {
        _guide?.Dispose();
        _guide = null;
        _touchRect.Object.SetActive(false);
        _backBlockGo.Get<PlainButton>()?.Enabled = true;
    }

    private void PoseClick(float share)
    {
        const float Down = 0.3f;
        var ripple = Math.Clamp((share - Down) / (1f - Down), 0f, 1f);
        // The press peaks at share 0.3 and is gone 0.14 to either side, while the ripple starts at
        // the peak. At share 0.65 the ripple is half way, so its alpha is 0.5.
        var press = MathF.Max(0f, 1f - (MathF.Abs(share - Down) / 0.14f));
        PoseFinger(press, 1f, 0.3f + Ease.OutCubic.Apply(ripple), ripple > 0f ? 1f - ripple : 0f);
    }

    private void PoseSlide(float share)
    {
        // A full share is 2.15 seconds: 0.15 to press, 1 to slide, 1 to rest. Share 0.5 is second
        // 1.075, so 0.925 of the slide is over, which Smooth turns into about 0.98.
        var seconds = share * (PressSeconds + SlideSeconds + RestSeconds);
        var rested = Math.Max(0f, seconds - PressSeconds - SlideSeconds) / RestSeconds;
        var press = rested > 0f ? Math.Max(0f, 1f - (rested * 6f)) : Math.Min(1f, seconds / PressSeconds);
        _slideShare = Smooth(Math.Clamp((seconds - PressSeconds) / SlideSeconds, 0f, 1f));
        // The finger stays opaque for two thirds of the rest and fades in the last third, so its
        // jump back to the start isn't seen.
        PoseFinger(press, Math.Min(1f, (1f - rested) * 3f), 0.5f + rested, rested > 0f ? 1f - rested : press);

        static float Smooth(float it) => it * it * (3f - (2f * it));
    }

    private void PoseFinger(float press, float alpha, float rippleSize, float rippleAlpha)
    {
        (_arrow.Rect.LocalScale, _arrow.Alpha) = (new Vector3(1f - (0.18f * press)), alpha);
        (_ripple.Rect.LocalScale, _ripple.Alpha) = (new Vector3(rippleSize), rippleAlpha);
    }
}
