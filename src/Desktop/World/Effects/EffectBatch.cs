using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Collects the triangles of all effects and draws them in one go, in the order in which they came.</summary>
internal sealed unsafe class EffectBatch : IDisposable
{
    /// <summary>A hundred fighters need about half of it, and growing would fall into their busiest frame.</summary>
    private const int UsualMost = 16_384;

    private readonly Shader _shader = new("effect");
    private readonly uint _layout;

    private uint _buffer;
    private int _room;
    private Vertex[] _vertices = new Vertex[UsualMost];
    private int _count;

    public EffectBatch() => _layout = Rlgl.LoadVertexArray();

    /// <param name="color">Multiplied by its alpha; alpha 0 with colour left adds light.</param>
    public void AddTriangle(Vector3 a, Vector3 b, Vector3 c, Vector4 color)
    {
        Reserve(3);
        var paint = Pack(color);
        AddPlain(a, paint);
        AddPlain(b, paint);
        AddPlain(c, paint);
    }

    /// <summary>A piece of a ribbon, whose colour runs from one end to the other.</summary>
    public void AddStrip(Vector3 fromLeft, Vector3 fromRight, Vector4 fromColor, Vector3 toLeft, Vector3 toRight, Vector4 toColor)
    {
        Reserve(6);
        var (from, to) = (Pack(fromColor), Pack(toColor));
        AddPlain(fromLeft, from);
        AddPlain(fromRight, from);
        AddPlain(toRight, to);
        AddPlain(fromLeft, from);
        AddPlain(toRight, to);
        AddPlain(toLeft, to);
    }

    /// <summary>The whole piece between the corners <paramref name="at"/> ± <paramref name="x"/> ± <paramref name="y"/>.</summary>
    public void AddPiece(Vector3 at, Vector3 x, Vector3 y, Vector4 color, Filling filling)
    {
        var piece = new Piece(at, x, y, Pack(color), filling.ToShader());
        if (filling.Hole > 0.6f && x.LengthSquared() > 0.25f)
        {
            AddAroundHole(piece, filling.Hole);
            return;
        }
        AddCorners(piece, new Vector2(-1f, -1f), new Vector2(1f, -1f), new Vector2(1f, 1f));
        AddCorners(piece, new Vector2(-1f, -1f), new Vector2(1f, 1f), new Vector2(-1f, 1f));
    }

    /// <summary>Only what lies between two directions, in degrees clockwise from the top.</summary>
    public void AddSector(Vector3 at, Vector3 x, Vector3 y, Vector4 color, Filling filling, float from, float to)
    {
        const float WidestStep = 22.5f;
        const float Reach = 1.03f; // so that the straight sides stay outside the circle
        var piece = new Piece(at, x, y, Pack(color), filling.ToShader());
        var steps = Math.Max(1, (int)MathF.Ceiling((to - from) / WidestStep));
        var last = Direction(from);
        for (var i = 1; i <= steps; i++)
        {
            var next = Direction(from + ((to - from) * i / steps));
            AddCorners(piece, Vector2.Zero, next, last);
            last = next;
        }

        static Vector2 Direction(float degrees)
        {
            var (sin, cos) = MathF.SinCos(Engine.Rotations.Radians(degrees));
            return new Vector2(sin, cos) * Reach;
        }
    }

    /// <summary>A soft light along x that fades towards its ends and sides.</summary>
    public void AddBeam(Vector3 at, Vector3 x, Vector3 y, Vector4 color)
    {
        ReadOnlySpan<float> stops = [-1f, -0.8f, -0.45f, 0f, 0.45f, 0.8f, 1f];
        for (var i = 1; i < stops.Length; i++)
        {
            var (from, to) = (stops[i - 1], stops[i]);
            var (fromPaint, toPaint) = (Pack(color * (1f - (from * from))), Pack(color * (1f - (to * to))));
            var (left, right) = (at + (x * from), at + (x * to));
            Reserve(6);
            Add(left - y, fromPaint, -1f);
            Add(right - y, toPaint, -1f);
            Add(right + y, toPaint, 1f);
            Add(left - y, fromPaint, -1f);
            Add(right + y, toPaint, 1f);
            Add(left + y, fromPaint, 1f);
        }

        void Add(Vector3 point, uint paint, float side)
            => _vertices[_count++] =
                new Vertex { Point = point, Paint = paint, Place = new Vector2(0f, side), Band = Filling.Glow.ToShader() };
    }

    /// <param name="nearer">Moves everything so far towards the camera, in world units: effects show in front of what they hit.</param>
    /// <param name="isCutOut">
    /// The picture's alpha says what is covered. Otherwise it says what shines, and effects take it away: they bring their
    /// own glow, and a second one would melt their shapes.
    /// </param>
    /// <param name="leavesDepth">For who looks up afterwards where anything was drawn.</param>
    public void Draw(in Eye eye, float nearer, bool isHidden, bool isCutOut, bool leavesDepth = false)
    {
        if (_count == 0)
            return;
        Rlgl.SetBlendFactorsSeparate(
            Rlgl.ONE, Rlgl.ONE_MINUS_SRC_ALPHA, isCutOut ? Rlgl.ONE : Rlgl.ZERO, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.FUNC_ADD, Rlgl.FUNC_ADD);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate); // first, since raylib forgets the shader over it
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
        if (leavesDepth) // only now, or they would hide each other
        {
            Rlgl.ColorMask(false, false, false, false);
            Rlgl.EnableDepthMask();
            Rlgl.DrawVertexArray(0, _count);
            Rlgl.ColorMask(true, true, true, true);
        }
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

    private void AddPlain(Vector3 point, uint paint)
        => _vertices[_count++] = new Vertex { Point = point, Paint = paint, Band = Filling.Glow.ToShader() };

    /// <summary>A wide ring is nearly all hole, and in software each empty point costs as much as a full one.</summary>
    private void AddAroundHole(in Piece piece, float hole)
    {
        const int Sides = 12;
        const float Reach = 1.04f; // so that the straight sides stay outside the circle
        var last = Vector2.UnitX;
        for (var i = 1; i <= Sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i % Sides * MathF.Tau / Sides);
            var next = new Vector2(cos, sin);
            AddCorners(piece, last * hole, last * Reach, next * Reach);
            AddCorners(piece, last * hole, next * Reach, next * hole);
            last = next;
        }
    }

    private void AddCorners(in Piece piece, Vector2 a, Vector2 b, Vector2 c)
    {
        Reserve(3);
        foreach (var corner in (ReadOnlySpan<Vector2>)[a, b, c])
        {
            _vertices[_count++] = new Vertex
            {
                Point = piece.At + (piece.X * corner.X) + (piece.Y * corner.Y),
                Paint = piece.Paint,
                Place = corner,
                Band = piece.Band,
            };
        }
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
                VertexLayout.Set((3, VertexValue.Float), (4, VertexValue.Share), (2, VertexValue.Float), (3, VertexValue.Float));
                Rlgl.DisableVertexArray();
                return;
            }
            Rlgl.UpdateVertexBuffer(_buffer, first, _count * sizeof(Vertex), 0);
        }
    }

    /// <summary>A flat piece whose corners are shares of its half sides.</summary>
    private readonly record struct Piece(Vector3 At, Vector3 X, Vector3 Y, uint Paint, Vector3 Band);

    [StructLayout(LayoutKind.Sequential)]
    private struct Vertex
    {
        public Vector3 Point;
        public uint Paint;
        public Vector2 Place;
        public Vector3 Band;
    }
}
