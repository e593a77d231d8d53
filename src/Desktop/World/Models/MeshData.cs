using System.Numerics;

namespace Quarnel.Desktop.World;

/// <param name="Paint">Colour; alpha 1 is lit by the world, 0 glows by itself.</param>
internal readonly record struct ModelVertex(Vector3 Point, Vector3 Normal, Vector4 Paint, int Bone);

/// <summary>Triangles as they come from a file.</summary>
internal sealed class MeshData
{
    public List<ModelVertex> Vertices { get; } = [];

    public List<int> Indices { get; } = [];

    /// <summary>The same shape without paint: corners that only differ in colour become one.</summary>
    public MeshData WithoutPaint()
    {
        var bare = new MeshData();
        var known = new Dictionary<ModelVertex, int>();
        foreach (var index in Indices)
        {
            var vertex = Vertices[index] with { Paint = Vector4.One };
            if (!known.TryGetValue(vertex, out var at))
            {
                known[vertex] = at = bare.Vertices.Count;
                bare.Vertices.Add(vertex);
            }
            bare.Indices.Add(at);
        }
        return bare;
    }
}
