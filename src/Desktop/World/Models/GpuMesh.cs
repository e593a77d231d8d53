using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Triangles on the graphics card, in the layout that <c>model.vert</c> reads.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private readonly uint _layout;
    private readonly uint _vertices;
    private readonly uint _indices;
    private readonly int _count;

    public GpuMesh(MeshData data)
    {
        if (data.Vertices.Count > ushort.MaxValue)
            throw new InvalidDataException($"{data.Vertices.Count} vertices are more than one mesh can hold");
        var vertices = new Vertex[data.Vertices.Count];
        for (var i = 0; i < vertices.Length; i++)
            vertices[i] = new Vertex(data.Vertices[i]);
        var indices = new ushort[data.Indices.Count];
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (ushort)data.Indices[i];
        _count = indices.Length;

        _layout = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_layout);
        fixed (Vertex* first = vertices)
            _vertices = Rlgl.LoadVertexBuffer(first, vertices.Length * sizeof(Vertex), false);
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

    [StructLayout(LayoutKind.Sequential)]
    private readonly struct Vertex(ModelVertex from)
    {
        private readonly Vector3 _point = from.Point;
        private readonly sbyte _normalX = (sbyte)(from.Normal.X * 127f);
        private readonly sbyte _normalY = (sbyte)(from.Normal.Y * 127f);
        private readonly sbyte _normalZ = (sbyte)(from.Normal.Z * 127f);
        private readonly sbyte _unused;
        private readonly byte _red = Share(from.Paint.X);
        private readonly byte _green = Share(from.Paint.Y);
        private readonly byte _blue = Share(from.Paint.Z);
        private readonly byte _lit = Share(from.Paint.W);
        private readonly int _bone = from.Bone;

        private static byte Share(float value) => (byte)MathF.Round(Math.Clamp(value, 0f, 1f) * 255f);
    }
}
