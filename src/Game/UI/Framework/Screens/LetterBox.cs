namespace Quarnel;

/// <summary>Fits what a scene's cameras show into screens of another shape, and again whenever that shape changes.</summary>
public abstract class LetterBox(Camera mainCamera, Camera backgroundCamera) : GameSystemComponent, IEventListener<SystemEventParam>
{
    protected readonly Camera _mainCamera = mainCamera;

    // Covers the whole screen, so its picture has the screen's shape.
    private readonly Camera _backgroundCamera = backgroundCamera;

    protected float ScreenRatio => _backgroundCamera.View.Aspect;

    public virtual void OnEvent(SystemEventParam? param, object[] args)
    {
        if (param is AspectChanged or OrientationChanged)
            Fit();
    }

    protected abstract void Fit();

    protected override void OnCreate() => Fit();

    protected override void OnEnable() => GameSystem.SystemEvent.AddListener(this);

    protected override void OnDisable() => GameSystem.SystemEvent.RemoveListener(this);

    /// <summary>For the main camera and those that draw over it.</summary>
    protected void ForEachCamera(Action<Camera> change)
    {
        change(_mainCamera);
        foreach (var camera in VisibleWorld.Current.Cameras)
        {
            if (camera != _mainCamera && camera != _backgroundCamera && camera.Target == null && camera.Order > _mainCamera.Order)
                change(camera);
        }
    }

    /// <summary>Bars of the same width at both sides.</summary>
    protected static ViewBox BesideBars(float share) => new((1f - share) * 0.5f, 0f, share, 1f);

    /// <summary>Bars of the same height above and below.</summary>
    protected static ViewBox BetweenBars(float share) => new(0f, (1f - share) * 0.5f, 1f, share);
}
