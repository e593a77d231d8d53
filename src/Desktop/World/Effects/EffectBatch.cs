using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>How the inside of a flat piece is filled; the numbers are those in <c>effect.frag</c>.</summary>
internal enum Filling
{
    Solid = 0,
    Glow = 1,
    Ring = 2,
    SoftRing = 3,
    Disc = 4,
    Beam = 5,
}

/// <summary>Collects the triangles of all effects and draws them in one go, in the order in which they came.</summary>
internal sealed unsafe class EffectBatch : IDisposable
{
    private readonly Shader _shader = new("effect");
    private readonly uint _layout;

    private uint _buffer;
    private int _room;
    private Vertex[] _vertices = new Vertex[4096];
    private int _count;

    public EffectBatch() => _layout = Rlgl.LoadVertexArray();

    /// <param name="color">Multiplied by its alpha; alpha 0 with colour left adds light.</param>
    public void AddTriangle(Vector3 a, Vector3 b, Vector3 c, Vector4 color)
    {
        Reserve(3);
        var paint = Pack(color);
        _vertices[_count++] = new Vertex { Point = a, Paint = paint };
        _vertices[_count++] = new Vertex { Point = b, Paint = paint };
        _vertices[_count++] = new Vertex { Point = c, Paint = paint };
    }

    /// <summary>A piece of a ribbon, whose colour runs from one end to the other.</summary>
    public void AddStrip(Vector3 fromLeft, Vector3 fromRight, Vector4 fromColor, Vector3 toLeft, Vector3 toRight, Vector4 toColor)
    {
        Reserve(6);
        var (from, to) = (Pack(fromColor), Pack(toColor));
        _vertices[_count++] = new Vertex { Point = fromLeft, Paint = from };
        _vertices[_count++] = new Vertex { Point = fromRight, Paint = from };
        _vertices[_count++] = new Vertex { Point = toRight, Paint = to };
        _vertices[_count++] = new Vertex { Point = fromLeft, Paint = from };
        _vertices[_count++] = new Vertex { Point = toRight, Paint = to };
        _vertices[_count++] = new Vertex { Point = toLeft, Paint = to };
    }

    /// <summary>A piece between the corners <paramref name="at"/> ± <paramref name="x"/> ± <paramref name="y"/>.</summary>
    public void AddPiece(Vector3 at, Vector3 x, Vector3 y, Vector4 color, Filling filling, float line = 0f, float arcFrom = 0f, float arcTo = 360f)
    {
        Reserve(6);
        var corner = new Vertex { Paint = Pack(color), Filling = (float)filling, Line = line, ArcFrom = arcFrom, ArcTo = arcTo };
        var (lowerLeft, lowerRight, upperLeft, upperRight) = (corner, corner, corner, corner);
        (lowerLeft.Point, lowerLeft.Place) = (at - x - y, new Vector2(-1f, -1f));
        (lowerRight.Point, lowerRight.Place) = (at + x - y, new Vector2(1f, -1f));
        (upperLeft.Point, upperLeft.Place) = (at - x + y, new Vector2(-1f, 1f));
        (upperRight.Point, upperRight.Place) = (at + x + y, new Vector2(1f, 1f));
        _vertices[_count++] = lowerLeft;
        _vertices[_count++] = lowerRight;
        _vertices[_count++] = upperRight;
        _vertices[_count++] = lowerLeft;
        _vertices[_count++] = upperRight;
        _vertices[_count++] = upperLeft;
    }

    /// <param name="nearer">Moves everything so far towards the camera, in world units: effects show in front of what they hit.</param>
    public void Draw(in Eye eye, float nearer, bool isHidden)
    {
        if (_count == 0)
            return;
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply); // first, since raylib forgets the shader over it
        Upload();
        _shader.Use();
        _shader.Set("toScreen", eye.ToScreen);
        _shader.Set("nearer", nearer * eye.DepthOfUnit);
        if (isHidden)
            Rlgl.EnableDepthTest();
        else
            Rlgl.DisableDepthTest();
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.EnableVertexArray(_layout);
        Rlgl.DrawVertexArray(0, _count);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
        _count = 0;
    }

    public void Dispose()
    {
        _shader.Dispose();
        Rlgl.UnloadVertexArray(_layout);
        Rlgl.UnloadVertexBuffer(_buffer);
    }

    private static uint Pack(Vector4 color)
    {
        var bytes = Vector4.Clamp(color, Vector4.Zero, Vector4.One) * 255f;
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
    }

    private void Reserve(int more)
    {
        if (_count + more > _vertices.Length)
            Array.Resize(ref _vertices, _vertices.Length * 2);
    }

    private void Upload()
    {
        fixed (Vertex* first = _vertices)
        {
            if (_room < _count)
            {
                if (_buffer != 0)
                    Rlgl.UnloadVertexBuffer(_buffer);
                _room = _vertices.Length;
                Rlgl.EnableVertexArray(_layout);
                _buffer = Rlgl.LoadVertexBuffer(first, _room * sizeof(Vertex), true);
                VertexLayout.Set((3, VertexValue.Float), (4, VertexValue.Share), (2, VertexValue.Float), (4, VertexValue.Float));
                Rlgl.DisableVertexArray();
                return;
            }
            Rlgl.UpdateVertexBuffer(_buffer, first, _count * sizeof(Vertex), 0);
        }
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Vertex
    {
        public Vector3 Point;
        public uint Paint;
        public Vector2 Place;
        public float Filling;
        public float Line;
        public float ArcFrom;
        public float ArcTo;
    }
}
