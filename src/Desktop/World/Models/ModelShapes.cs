namespace Quarnel.Desktop.World;

/// <summary>All of a model that can be made without the graphics card, and so on any thread.</summary>
internal sealed record ModelShapes(PackedMesh Body, PackedMesh Shadow, PackedMesh Shell, Skeleton? Skeleton)
{
    // A shadow is drawn at half the screen's sharpness and blurred: nobody sees a finger in it.
    private const float ShadowCell = 0.12f;

    /// <summary>What is larger is a ground, which has neither a shadow nor a line around it.</summary>
    private const int MostVerticesOfAFigure = 10_000;

    public static ModelShapes Of(MeshData mesh, Skeleton? skeleton = null)
    {
        var isGround = mesh.Vertices.Count > MostVerticesOfAFigure && skeleton == null;
        var figure = isGround ? new MeshData() : mesh;
        return new ModelShapes(new(mesh.WithFacets()), new(figure.Simplified(ShadowCell)), new(figure.WithoutPaint()), skeleton);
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
