/*
 * Defines the pixel types that the jobs lay over raw texture memory. The order and width of the
 * fields are the memory layout: the jobs cast spans of pixels to spans of channels by size alone,
 * so a field added or moved changes what they read. The number in a name counts the bits of a
 * whole pixel: RG32 has two channels of 16, RGBA32 four of 8. Casting to a tuple of ints gives
 * room for sums beyond a channel's range.
 */
namespace RawTextureDataProcessingExamples;

// Pixels as textures keep them: channel after channel, nothing in between. Sums and differences wrap within a channel.

public readonly record struct RG32(ushort R, ushort G)
{
    public static explicit operator (int R, int G)(RG32 pixel) => (pixel.R, pixel.G);

    /// <summary>
    /// Keeps the low 16 bits and doesn't clamp: 70000 becomes 4464, so bring values into range
    /// before casting.
    /// </summary>
    public static explicit operator RG32((int R, int G) channels) => new((ushort)channels.R, (ushort)channels.G);

    public static RG32 operator +(RG32 a, RG32 b) => new((ushort)(a.R + b.R), (ushort)(a.G + b.G));

    public static RG32 operator -(RG32 a, RG32 b) => new((ushort)(a.R - b.R), (ushort)(a.G - b.G));
}

public readonly record struct RGB24(byte R, byte G, byte B)
{
    public static explicit operator (int R, int G, int B)(RGB24 pixel) => (pixel.R, pixel.G, pixel.B);

    public static explicit operator RGB24((int R, int G, int B) channels) => new((byte)channels.R, (byte)channels.G, (byte)channels.B);

    /// <summary>
    /// 200 + 100 is stored as 44. Subtracting the same pixel again restores the first, because both
    /// operators wrap alike.
    /// </summary>
    public static RGB24 operator +(RGB24 a, RGB24 b) => new((byte)(a.R + b.R), (byte)(a.G + b.G), (byte)(a.B + b.B));

    public static RGB24 operator -(RGB24 a, RGB24 b) => new((byte)(a.R - b.R), (byte)(a.G - b.G), (byte)(a.B - b.B));
}

public readonly record struct RGB48(ushort R, ushort G, ushort B)
{
    public static explicit operator (int R, int G, int B)(RGB48 pixel) => (pixel.R, pixel.G, pixel.B);

    public static explicit operator RGB48((int R, int G, int B) channels) =>
        new((ushort)channels.R, (ushort)channels.G, (ushort)channels.B);

    public static RGB48 operator +(RGB48 a, RGB48 b) => new((ushort)(a.R + b.R), (ushort)(a.G + b.G), (ushort)(a.B + b.B));

    public static RGB48 operator -(RGB48 a, RGB48 b) => new((ushort)(a.R - b.R), (ushort)(a.G - b.G), (ushort)(a.B - b.B));
}

public readonly record struct RGBA32(byte R, byte G, byte B, byte A)
{
    public static explicit operator (int R, int G, int B, int A)(RGBA32 pixel) => (pixel.R, pixel.G, pixel.B, pixel.A);

    public static explicit operator RGBA32((int R, int G, int B, int A) channels) =>
        new((byte)channels.R, (byte)channels.G, (byte)channels.B, (byte)channels.A);

    /// <summary>
    /// Opacity is added like a colour and wraps as well: two opaque pixels give 255 + 255 = 510,
    /// stored as 254.
    /// </summary>
    public static RGBA32 operator +(RGBA32 a, RGBA32 b) => new((byte)(a.R + b.R), (byte)(a.G + b.G), (byte)(a.B + b.B), (byte)(a.A + b.A));

    /// <summary>
    /// The difference of two opaque pixels has opacity 0.
    /// </summary>
    public static RGBA32 operator -(RGBA32 a, RGBA32 b) => new((byte)(a.R - b.R), (byte)(a.G - b.G), (byte)(a.B - b.B), (byte)(a.A - b.A));
}

public readonly record struct RGBA64(ushort R, ushort G, ushort B, ushort A)
{
    public static explicit operator (int R, int G, int B, int A)(RGBA64 pixel) => (pixel.R, pixel.G, pixel.B, pixel.A);

    public static explicit operator RGBA64((int R, int G, int B, int A) channels) =>
        new((ushort)channels.R, (ushort)channels.G, (ushort)channels.B, (ushort)channels.A);

    public static RGBA64 operator +(RGBA64 a, RGBA64 b) =>
        new((ushort)(a.R + b.R), (ushort)(a.G + b.G), (ushort)(a.B + b.B), (ushort)(a.A + b.A));

    public static RGBA64 operator -(RGBA64 a, RGBA64 b) =>
        new((ushort)(a.R - b.R), (ushort)(a.G - b.G), (ushort)(a.B - b.B), (ushort)(a.A - b.A));
}

/// <summary>Three channels in two bytes: five bits, six and five.</summary>
public readonly record struct RGB565(ushort Value)
{
    /// <summary>
    /// Takes channels already scaled to 0..31, 0..63 and 0..31. The masks keep higher bits out of
    /// the neighbouring fields but don't scale: a red of 32 becomes 0. For example, 31, 0, 1 packs
    /// to 63488 + 1 = 63489.
    /// </summary>
    public RGB565(byte r, byte g, byte b)
        : this((ushort)(((r & 31) << 11) | ((g & 63) << 5) | (b & 31)))
    {
    }

    /// <summary>
    /// Red is the top field, so the shift alone isolates it; the result is 0..31, not stretched to
    /// 0..255.
    /// </summary>
    public byte R => (byte)(Value >> 11);

    /// <summary>
    /// The shift leaves red above green, and the mask removes it.
    /// </summary>
    public byte G => (byte)((Value >> 5) & 63);

    public byte B => (byte)(Value & 31);
}
