namespace Quarnel;

/// <summary>Outside battle: what is shown is never narrower or wider than its pictures bear.</summary>
public sealed class OutGameLetterBox(Camera mainCamera, Camera backgroundCamera, float minAspectRatio, float maxAspectRatio)
    : LetterBox(mainCamera, backgroundCamera)
{
    /// <summary>Marks the notice that goes out after each fit, so that it isn't taken for a change of the screen.</summary>
    private const int NoticeId = 10;

    private readonly float _minAspectRatio = minAspectRatio;
    private readonly float _maxAspectRatio = maxAspectRatio;

    public override void OnEvent(SystemEventParam? param, object[] args)
    {
        if (param?.EventId != NoticeId)
            base.OnEvent(param, args);
    }

    public void SetRatio()
    {
        if (ScreenRatio < _minAspectRatio)
            SetScreenRatio(_minAspectRatio);
        else if (ScreenRatio > _maxAspectRatio)
            SetScreenRatio(_maxAspectRatio);
        else
            SetToOrigin();
        GameSystem.SystemEvent.DispatchEvent(new AspectChanged(0f, 0f) { EventId = NoticeId });
    }

    public void SetScreenRatio(float aspectRatio)
    {
        var viewport = ScreenRatio > aspectRatio ? BesideBars(aspectRatio / ScreenRatio) : BetweenBars(ScreenRatio / aspectRatio);
        ForEachCamera(camera => camera.Viewport = viewport);
    }

    public void SetToOrigin() => ForEachCamera(static camera => camera.Viewport = ViewBox.Whole);

    protected override void Fit() => SetRatio();
}
