namespace Quarnel.Desktop.World;

/// <summary>A model that can be drawn.</summary>
internal sealed class Model(MeshData mesh, Skeleton? skeleton) : IDisposable
{
    // A shadow is drawn at half the screen's sharpness and blurred: nobody sees a finger in it.
    private const float ShadowCell = 0.12f;

    private GpuMesh? _shell;

    /// <summary>With all its colours, lit facet by facet.</summary>
    public GpuMesh Body { get; } = new(mesh.WithFacets());

    /// <summary>What throws the shadow.</summary>
    public GpuMesh Shadow { get; } = new(mesh.Simplified(ShadowCell));

    /// <summary>The bare shape with smooth normals, for a line around it. Few models ever need it.</summary>
    public GpuMesh Shell => _shell ??= new GpuMesh(mesh.WithoutPaint());

    public Skeleton? Skeleton { get; } = skeleton;

    public void Dispose()
    {
        Body.Dispose();
        Shadow.Dispose();
        _shell?.Dispose();
    }
}
