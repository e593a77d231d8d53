namespace Quarnel.Engine.World;

/// <summary>
/// What a camera sees, as a texture for an element of the interface: set it as <see cref="Camera.Target"/> and as the
/// element's texture. It is drawn anew each frame while the camera is on.
/// </summary>
public class CameraPicture : Texture
{
    protected CameraPicture(int width, int height) => (Width, Height) = (Math.Max(1, width), Math.Max(1, height));

    /// <summary>Whoever has a graphics card makes pictures that can be seen; without one they stay blank.</summary>
    public static Func<int, int, CameraPicture> Maker { get; set; } = static (width, height) => new CameraPicture(width, height);

    public override int Width { get; }

    public override int Height { get; }

    public float Aspect => (float)Width / Height;

    public static CameraPicture Make(int width, int height) => Maker(width, height);

    /// <summary>Gives its memory back, until it is taken again.</summary>
    public virtual void Rest() { }

    /// <summary>Draws at once what the camera sees, whatever its own target is.</summary>
    public virtual void Take(Camera camera) { }

    /// <summary>Its pixels in three bytes each, from the lower left corner.</summary>
    public virtual byte[] ReadPixels() => new byte[Width * Height * 3];

    public override void Dispose() => GC.SuppressFinalize(this);
}
