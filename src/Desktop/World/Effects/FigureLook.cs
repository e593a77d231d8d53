using System.Numerics;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>One figure as it is to be drawn.</summary>
internal struct FigureLook
{
    private static readonly Engine.Color Ink = Engine.Color.FromHex(0x120D18);

    public Figure Figure;

    /// <summary>The middle, and the figure's whole width and height as directions of the world.</summary>
    public Vector3 At;

    public Vector3 X;
    public Vector3 Y;

    public Engine.Color Color;
    public bool IsLight;
    public bool IsShaded;
    public float Line;
    public float Edge;
    public float ArcFrom;
    public float ArcTo;

    /// <summary>Chooses among the many forms that a figure can have.</summary>
    public uint Seed;

    public readonly Vector4 EdgePaint => new Vector4(Ink.R, Ink.G, Ink.B, 1f) * Color.A;

    /// <summary>The same in ink and wider by its edge, to lie behind it.</summary>
    public readonly FigureLook Backing()
    {
        var (wide, high) = (Math.Max(X.Length(), 1e-4f), Math.Max(Y.Length(), 1e-4f));
        var backing = this with { Color = Ink with { A = Color.A }, IsLight = false, Edge = 0f };
        switch (Figure)
        {
            case Figure.Bolt:
                return backing with { Line = Line + (Edge / high) };
            case Figure.Needle: // its flanks are so flat that only a much longer one shows beside them
                return backing with { X = X * (1f + (8f * Edge / wide)), Y = Y * (1f + (2.4f * Edge / high)) };
            case Figure.Spike or Figure.Flame or Figure.Star: // they stand on their middle
                var foot = Figure == Figure.Star ? X / wide : Y / high;
                return backing with { At = At - (foot * Edge), X = X * (1f + (5f * Edge / wide)), Y = Y * (1f + (4f * Edge / high)) };
            default:
                var line = ((Line * wide) + (2f * Edge)) / (wide + (2f * Edge));
                return backing with { X = X * (1f + (2f * Edge / wide)), Y = Y * (1f + (2f * Edge / high)), Line = line };
        }
    }

    public readonly Vector4 Paint(float brightness = 1f)
        => new(Color.R * Color.A * brightness, Color.G * Color.A * brightness, Color.B * Color.A * brightness, IsLight ? 0f : Color.A);

    /// <summary>The shade of what glows is richer, not greyer: yellow turns orange, orange red.</summary>
    public readonly Vector4 Deepened(float depth)
    {
        var color = new Vector3(Color.R, Color.G, Color.B);
        var strongest = Math.Max(1e-3f, Math.Max(color.X, Math.Max(color.Y, color.Z)));
        var loss = (new Vector3(2.2f) - (color * (1.85f / strongest))) * depth;
        return new Vector4(color * Vector3.Max(Vector3.Zero, Vector3.One - loss), IsLight ? 0f : 1f) * Color.A;
    }

    public readonly Vector3 Point(float x, float y) => At + (X * x) + (Y * y);

    /// <summary>From 0 to 1, always the same for one seed and number.</summary>
    public readonly float Chance(int number)
    {
        var mixed = (Seed + ((uint)number * 0x9E3779B9)) * 0x85EBCA6B;
        mixed ^= mixed >> 15;
        return ((mixed * 0xC2B2AE35) >> 8) / (float)(1 << 24);
    }
}
