namespace Quarnel.Engine;

/// <summary>A picture made while the game runs: what a camera saw, or pixels computed by code.</summary>
public abstract class Texture : IDisposable
{
    public abstract int Width { get; }

    public abstract int Height { get; }

    public abstract void Dispose();
}
