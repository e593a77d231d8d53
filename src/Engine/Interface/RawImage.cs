using System.Numerics;

namespace Quarnel.Engine;

/// <summary>Shows a texture: a unit's portrait from its own camera, or the blurred screen behind a popup.</summary>
public sealed class RawImage : Graphic
{
    private Texture? _texture;
    private Vector2 _from = Vector2.Zero;
    private Vector2 _to = Vector2.One;

    public Texture? Texture
    {
        get => _texture;
        set => Set(ref _texture, value);
    }

    /// <summary>The part of the texture that is shown: its lower left corner as a share.</summary>
    public Vector2 From
    {
        get => _from;
        set => Set(ref _from, value);
    }

    /// <summary>The part of the texture that is shown: its upper right corner as a share.</summary>
    public Vector2 To
    {
        get => _to;
        set => Set(ref _to, value);
    }
}
