namespace Quarnel.Engine.World;

/// <summary>
/// A picture that a camera draws in place of the screen, for a flat panel to show: set it as <see cref="Camera.Target"/>.
/// The renderer keeps its pixels as long as this lives.
/// </summary>
public sealed class CameraPicture(int width, int height) : IDisposable
{
    public int Width { get; } = Math.Max(1, width);

    public int Height { get; } = Math.Max(1, height);

    public float Aspect => (float)Width / Height;

    public bool IsDisposed { get; private set; }

    public void Dispose() => IsDisposed = true;
}
