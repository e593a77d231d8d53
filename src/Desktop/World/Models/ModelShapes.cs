namespace Quarnel.Desktop.World;

/// <summary>All of a model that can be made without the graphics card, and so on any thread.</summary>
internal sealed record ModelShapes(PackedMesh Body, PackedMesh Shadow, PackedMesh Shell, Skeleton? Skeleton)
{
    // A shadow is drawn at half the screen's sharpness and blurred: nobody sees a finger in it.
    private const float ShadowCell = 0.12f;

    /// <summary>What is larger is a ground, and never has a line around it.</summary>
    private const int MostVerticesOfAFigure = 10_000;

    public static ModelShapes Of(MeshData mesh, Skeleton? skeleton = null)
    {
        var shadow = new PackedMesh(mesh.Simplified(ShadowCell));
        var shell = mesh.Vertices.Count > MostVerticesOfAFigure && skeleton == null ? shadow : new PackedMesh(mesh.WithoutPaint());
        return new ModelShapes(new PackedMesh(mesh.WithFacets()), shadow, shell, skeleton);
    }

    /// <exception cref="InvalidDataException">whatever is wrong with the file</exception>
    public static ModelShapes Read(string file)
    {
        try
        {
            var (mesh, skeleton) = ModelReader.Read(File.ReadAllBytes(file));
            return Of(mesh, skeleton);
        }
        catch (Exception failure) when (failure is not InvalidDataException)
        {
            throw new InvalidDataException(failure.Message, failure);
        }
    }
}
