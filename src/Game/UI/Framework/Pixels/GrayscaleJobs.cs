/*
 * Replaces the colours of a pixel by their weighted brightness, in place. A job reads and writes
 * only the pixel at its index, so it needs no copy of the image; the weights lie in Gray, shared
 * by the four layouts.
 */
namespace RawTextureDataProcessingExamples;

// One for each pixel layout with three colours. Execute is called for each pixel, in any order.

public readonly ref struct GrayscaleRGB24Job(Span<RGB24> data)
{
    private readonly Span<RGB24> _data = data;

    public void Execute(int i)
    {
        // The cast drops the fraction: 200, 100, 50 gives 60 + 59 + 5.5 = 124.5, stored as 124.
        var grey = (byte)Gray.Of(_data[i].R, _data[i].G, _data[i].B);
        _data[i] = new RGB24(grey, grey, grey);
    }
}

public readonly ref struct GrayscaleRGB48Job(Span<RGB48> data)
{
    private readonly Span<RGB48> _data = data;

    public void Execute(int i)
    {
        // The weights hold for 16 bits without scaling: 40000, 20000, 10001 gives about 24900.11,
        // stored as 24900.
        var grey = (ushort)Gray.Of(_data[i].R, _data[i].G, _data[i].B);
        _data[i] = new RGB48(grey, grey, grey);
    }
}

public readonly ref struct GrayscaleRGBA32Job(Span<RGBA32> data)
{
    private readonly Span<RGBA32> _data = data;

    public void Execute(int i)
    {
        var grey = (byte)Gray.Of(_data[i].R, _data[i].G, _data[i].B);
        _data[i] = new RGBA32(grey, grey, grey, _data[i].A);
    }
}

public readonly ref struct GrayscaleRGBA64Job(Span<RGBA64> data)
{
    private readonly Span<RGBA64> _data = data;

    public void Execute(int i)
    {
        var grey = (ushort)Gray.Of(_data[i].R, _data[i].G, _data[i].B);
        _data[i] = new RGBA64(grey, grey, grey, _data[i].A);
    }
}

/// <summary>
/// The weights add up to 1, so the result stays within the range of its inputs and fits the channel
/// type they came from.
/// </summary>
internal static class Gray
{
    /// <summary>As bright as the eye sees the three.</summary>
    public static float Of(float r, float g, float b) => (r * 0.3f) + (g * 0.59f) + (b * 0.11f);
}
