/*
 * Does colour arithmetic in floats whose channels may leave 0 to 1 while they are mixed or
 * multiplied; only ToBytes clamps them, on the way to four bytes.
 */
namespace Quarnel.Engine;

/// <summary>Red, green, blue and opacity, each from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1f)
{
    public static readonly Color White = new(1f, 1f, 1f);
    public static readonly Color Black = new(0f, 0f, 0f);
    public static readonly Color Clear = new(0f, 0f, 0f, 0f);

    /// <summary>From 0xRRGGBB.</summary>
    public static Color FromHex(uint rgb, float alpha = 1f)
        => new((rgb >> 16 & 0xFF) / 255f, (rgb >> 8 & 0xFF) / 255f, (rgb & 0xFF) / 255f, alpha);

    /// <summary>
    /// The share isn't clamped, so beyond 0 to 1 it runs past either colour: from 0.2 to 0.6, a
    /// share of 1.5 gives 0.8.
    /// </summary>
    public static Color Lerp(Color from, Color to, float share)
    {
        return new Color(Mix(from.R, to.R), Mix(from.G, to.G), Mix(from.B, to.B), Mix(from.A, to.A));

        float Mix(float a, float b) => a + ((b - a) * share);
    }

    public static Color operator *(Color one, Color other) => new(one.R * other.R, one.G * other.G, one.B * other.B, one.A * other.A);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Below 1 it darkens, above 1 it lightens; the opacity stays.</summary>
    public Color Times(float factor) => new(R * factor, G * factor, B * factor, A);

    public Color32 ToBytes()
    {
        return new Color32(Byte(R), Byte(G), Byte(B), Byte(A));

        // Clamps before the cast, as a byte can't hold what lies outside 0 to 255. Halves round to
        // the even number: 0.5 gives 127.5, then 128.
        static byte Byte(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0f, 1f) * 255f);
    }
}

/// <summary>A colour in four bytes.</summary>
public readonly record struct Color32(byte R, byte G, byte B, byte A = 255)
{
    public Color ToColor() => new(R / 255f, G / 255f, B / 255f, A / 255f);
}
