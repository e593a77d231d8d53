using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Triangles on the graphics card, in the layout that <c>model.vert</c> reads.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private const int Float = 0x1406;
    private const int SignedByte = 0x1400;
    private const int Byte = 0x1401;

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
        SetAttribute(0, 3, Float, isShare: false, 0);
        SetAttribute(1, 3, SignedByte, isShare: true, 12);
        SetAttribute(2, 4, Byte, isShare: true, 16);
        SetAttribute(3, 1, Byte, isShare: false, 20);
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

    private static void SetAttribute(uint place, int width, int kind, bool isShare, int offset)
    {
        Rlgl.SetVertexAttribute(place, width, kind, isShare, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(place);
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
