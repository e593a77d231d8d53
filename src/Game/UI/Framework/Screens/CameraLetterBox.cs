namespace Quarnel;

/// <summary>
/// Shows as much of the world from left to right on every screen. Very wide ones would show too little of its height, and get
/// bars at their sides.
/// </summary>
public sealed class CameraLetterBox(Camera mainCamera, Camera backgroundCamera) : LetterBox(mainCamera, backgroundCamera)
{
    private const float SmallestSize = 3f;

    private readonly Vector2 _baseAspect = new(16f, 9f);

    /// <summary>Half the height that is shown on a screen of the usual shape, in world units.</summary>
    public float OrthographicSize { get; init; } = 5f;

    private float BaseRatio => _baseAspect.X / _baseAspect.Y;

    public void SetSize()
    {
        SetToOrigin();
        var size = OrthographicSize * (BaseRatio / ScreenRatio);
        if (size < SmallestSize)
        {
            SetScreenRatio(BaseRatio * (((OrthographicSize - SmallestSize) / OrthographicSize) + 1f + 0.05f));
            size = SmallestSize;
        }
        ForEachCamera(camera => camera.OrthographicSize = size);
    }

    public void SetToOrigin()
        => ForEachCamera(camera => (camera.Viewport, camera.OrthographicSize) = (ViewBox.Whole, OrthographicSize));

    public void SetScreenRatio(float aspectRatio)
    {
        var viewport = ScreenRatio > aspectRatio ? BesideBars(aspectRatio / ScreenRatio) : ViewBox.Whole;
        ForEachCamera(camera => camera.Viewport = viewport);
    }

    protected override void Fit() => SetSize();
}
