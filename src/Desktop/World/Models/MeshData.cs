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
    public MeshData WithoutPaint() => Rebuild(static vertex => vertex with { Paint = Vector4.One });

    /// <summary>
    /// The same triangles, each with its own normal in its last corner: there the graphics card takes it from for the
    /// whole facet. Corners are shared as far as that allows.
    /// </summary>
    public MeshData WithFacets()
    {
        var shared = Rebuild(static vertex => vertex with { Normal = Vector3.Zero });
        var vertices = shared.Vertices;
        var indices = shared.Indices;
        Span<int> corners = stackalloc int[3];
        for (var i = 0; i < indices.Count; i += 3)
        {
            for (var corner = 0; corner < 3; corner++)
                corners[corner] = indices[i + corner];
            var normal = NormalOf(vertices[corners[0]].Point, vertices[corners[1]].Point, vertices[corners[2]].Point);

            var last = 0;
            while (last < 3 && vertices[corners[last]].Normal != Vector3.Zero && vertices[corners[last]].Normal != normal)
                last++;
            if (last == 3)
            {
                last = 2;
                vertices.Add(vertices[corners[last]]);
                corners[last] = vertices.Count - 1;
            }
            vertices[corners[last]] = vertices[corners[last]] with { Normal = normal };
            for (var corner = 0; corner < 3; corner++)
                indices[i + corner] = corners[(last + 1 + corner) % 3];
        }
        return shared;
    }

    /// <summary>A rough copy for shadows: corners within one cell of that size become one.</summary>
    public MeshData Simplified(float cell)
    {
        var places = new Dictionary<(int, int, int, int), (Vector3 Sum, int Count)>();
        foreach (var vertex in Vertices)
        {
            var (sum, count) = places.GetValueOrDefault(CellOf(vertex));
            places[CellOf(vertex)] = (sum + vertex.Point, count + 1);
        }
        return Rebuild(vertex =>
        {
            var (sum, count) = places[CellOf(vertex)];
            return new ModelVertex(sum / count, Vector3.Zero, Vector4.One, vertex.Bone);
        });

        (int, int, int, int) CellOf(ModelVertex vertex)
        {
            var at = vertex.Point / cell;
            return ((int)MathF.Floor(at.X), (int)MathF.Floor(at.Y), (int)MathF.Floor(at.Z), vertex.Bone);
        }
    }

    private static Vector3 NormalOf(Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a);
        return normal.LengthSquared() < 1e-16f ? Vector3.UnitY : Vector3.Normalize(normal);
    }

    /// <summary>Changes all corners, then makes equal ones one and drops triangles that have become lines.</summary>
    private MeshData Rebuild(Func<ModelVertex, ModelVertex> change)
    {
        var rebuilt = new MeshData { Vertices = { Capacity = Vertices.Count }, Indices = { Capacity = Indices.Count } };
        var known = new Dictionary<ModelVertex, int>(Vertices.Count);
        for (var i = 0; i + 2 < Indices.Count; i += 3)
        {
            var (a, b, c) = (Place(Indices[i]), Place(Indices[i + 1]), Place(Indices[i + 2]));
            if (a != b && b != c && c != a)
                rebuilt.Indices.AddRange([a, b, c]);
        }
        return rebuilt;

        int Place(int index)
        {
            var vertex = change(Vertices[index]);
            if (!known.TryGetValue(vertex, out var at))
            {
                known[vertex] = at = rebuilt.Vertices.Count;
                rebuilt.Vertices.Add(vertex);
            }
            return at;
        }
    }
}
