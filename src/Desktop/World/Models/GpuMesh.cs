/*
 * Copies a packed mesh into two static buffers when constructed and draws it through the one
 * vertex array that remembers both, until Dispose frees all three.
 */
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Triangles on the graphics card.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private readonly uint _layout;
    private readonly uint _vertices;
    private readonly uint _indices;
    private readonly int _count;

    public GpuMesh(PackedMesh mesh)
    {
        var (vertices, indices) = (mesh.Vertices, mesh.Indices);
        _count = indices.Length;

        _layout = Rlgl.LoadVertexArray();
        // Enabled before the buffers load, because it records the attributes and the index buffer
        // set from here on; Draw then needs nothing else.
        Rlgl.EnableVertexArray(_layout);
        fixed (PackedMesh.Vertex* first = vertices)
            _vertices = Rlgl.LoadVertexBuffer(first, vertices.Length * sizeof(PackedMesh.Vertex), false);
        // Follows PackedMesh.Vertex field by field: 12 + 4 + 4 + 4 = 24 bytes. Change both
        // together.
        VertexLayout.Set((3, VertexValue.Float), (4, VertexValue.SignedShare), (4, VertexValue.Share), (4, VertexValue.Byte));
        fixed (ushort* first = indices)
            _indices = Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public void Draw()
    {
        Rlgl.EnableVertexArray(_layout);
        Rlgl.DrawVertexArrayElements(0, _count, null);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_layout);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
    }
}
