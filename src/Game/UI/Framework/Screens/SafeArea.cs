/*
 * Turns the uncovered part of the screen into the panel's left and right anchors, as shares of the
 * canvas width. This happens on start, on an orientation change heard while enabled, and when a
 * caller asks.
 */
using Bootstrap.Initializer;

namespace Quarnel;

/// <summary>Keeps a panel between the left and right edge of what nothing covers, at full height.</summary>
[Element]
public sealed class SafeArea : GameSystemComponent, IEventListener<SystemEventParam>
{
    private static readonly SafeAreaCache _safeAreaCache = new();

    public void OnEvent(SystemEventParam? param, object[] args)
    {
        if (param is OrientationChanged)
            ApplySafeArea();
    }

    public void RefreshSafeArea() => ApplySafeArea();

    public void OnAspectChanged() => ApplySafeArea();

    public void ApplySafeArea()
    {
        // With no canvas above it, the anchors stay as they are.
        if (Object.GetInParents<Canvas>() == null)
            return;
        var canvasWidth = ScreenSpace.Width * ScreenSpace.Scale;
        var safe = _safeAreaCache.Cache;
        // From 100 to 1900 on a canvas 2000 wide gives anchors 0.05 and 0.95; a wider area than
        // the canvas gives 0 and 1.
        var (left, right) = safe.Width > canvasWidth ? (0f, canvasWidth) : (safe.X, safe.X + safe.Width);
        Rect.AnchorMin = new Vector2(left / canvasWidth, 0f);
        Rect.AnchorMax = new Vector2(right / canvasWidth, 1f);
    }

    protected override void OnEnable() => GameSystem.SystemEvent.AddListener(this);

    protected override void OnDisable() => GameSystem.SystemEvent.RemoveListener(this);

    protected override void OnStart() => ApplySafeArea();
}
