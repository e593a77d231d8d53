namespace Quarnel.Desktop.World;

/// <summary>A model that can be drawn.</summary>
internal sealed class Model(ModelShapes shapes) : IDisposable
{
    private readonly PackedMesh _shellShape = shapes.Shell;

    private GpuMesh? _shell;

    /// <summary>With all its colours, lit facet by facet.</summary>
    public GpuMesh Body { get; } = new(shapes.Body);

    /// <summary>What throws the shadow.</summary>
    public GpuMesh Shadow { get; } = new(shapes.Shadow);

    /// <summary>The bare shape with smooth normals, for a line around it. Few models ever need it.</summary>
    public GpuMesh Shell => _shell ??= new GpuMesh(_shellShape);

    public Skeleton? Skeleton { get; } = shapes.Skeleton;

    public void Dispose()
    {
        Body.Dispose();
        Shadow.Dispose();
        _shell?.Dispose();
    }
}
