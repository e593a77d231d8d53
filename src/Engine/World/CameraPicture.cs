namespace Quarnel.Engine.World;

/// <summary>
/// What a camera sees, as a texture for an element of the interface: set it as <see cref="Camera.Target"/> and as the
/// element's texture. It is drawn anew each frame while the camera is on.
/// </summary>
public sealed class CameraPicture(int width, int height) : Texture
{
    public override int Width { get; } = Math.Max(1, width);

    public override int Height { get; } = Math.Max(1, height);

    public float Aspect => (float)Width / Height;

    public bool IsDisposed { get; private set; }

    public override void Dispose() => IsDisposed = true;
}
