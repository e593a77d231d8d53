namespace Quarnel.Engine;

/// <summary>Pixels that code computes: red, green and blue in a byte each, row by row from the lower left corner.</summary>
public sealed class PixelTexture(int width, int height, byte[] pixels) : Texture
{
    public override int Width { get; } = width;

    public override int Height { get; } = height;

    public byte[] Pixels { get; } = pixels;

    /// <summary>Grows with each <see cref="Apply"/>, so that whoever draws it knows when its copy is old.</summary>
    public int Version { get; private set; }

    /// <summary>The copy of whoever draws it.</summary>
    public IDisposable? Drawing { get; set; }

    /// <summary>Shows what was changed in the pixels.</summary>
    public void Apply()
    {
        Version++;
        InterfaceSystem.LookChanges++;
    }

    public override void Dispose()
    {
        Drawing?.Dispose();
        Drawing = null;
    }
}
