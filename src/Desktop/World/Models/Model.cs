namespace Quarnel.Desktop.World;

/// <summary>A model that can be drawn.</summary>
internal sealed class Model(GpuMesh body, GpuMesh shell, Skeleton? skeleton) : IDisposable
{
    /// <summary>With all its colours.</summary>
    public GpuMesh Body { get; } = body;

    /// <summary>The bare shape, for outline and shadow.</summary>
    public GpuMesh Shell { get; } = shell;

    public Skeleton? Skeleton { get; } = skeleton;

    public void Dispose()
    {
        Body.Dispose();
        Shell.Dispose();
    }
}
