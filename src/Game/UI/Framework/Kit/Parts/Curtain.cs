namespace Quarnel;

/// <summary>Hides the whole screen. As soon as nothing shines through it any more, the world behind it isn't drawn.</summary>
[Element]
public sealed class Curtain : Component
{
    private bool _isClosed;

    // Late: what fades has found its share of this frame.
    protected override void OnLateUpdate() => Set(IsOpaque());

    protected override void OnDisable() => Set(false);

    private bool IsOpaque()
    {
        if (Object.Get<RawImage>() is { Texture: null })
            return false;
        for (var at = Object; at != null; at = at.Parent)
        {
            if (at.Get<ElementGroup>() is { Alpha: < 1f } or { IsDrawn: false })
                return false;
        }
        return true;
    }

    private void Set(bool isClosed)
    {
        if (isClosed == _isClosed)
            return;
        _isClosed = isClosed;
        VisibleWorld.Current.Curtains += isClosed ? 1 : -1;
    }
}
