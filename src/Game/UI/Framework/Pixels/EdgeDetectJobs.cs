/*
 * Compares pixels with their neighbours in six layouts and overwrites them with the result. A job
 * views its pixels as a flat span of channels and tells EdgeFinder how many make up one pixel,
 * while textureWidth stays in pixels. Making a job takes the finder's snapshot, so pixels changed
 * later need a new job before Execute runs over the indices below data.Length.
 */
using System.Runtime.InteropServices;

namespace RawTextureDataProcessingExamples;

// One for each pixel layout. Execute is called for each pixel, in any order.

public readonly ref struct EdgeDetectR16Job(Span<ushort> data, int textureWidth)
{
    private readonly EdgeFinder<ushort> _finder = new(data, 1, textureWidth);

    public void Execute(int i) => _finder.Find(i);
}

public readonly ref struct EdgeDetectRG32Job(Span<RG32> data, int textureWidth)
{
    /// <summary>
    /// The cast copies nothing, so what the finder writes lands in data; the 2 must match the count
    /// of ushorts in an RG32.
    /// </summary>
    private readonly EdgeFinder<ushort> _finder = new(MemoryMarshal.Cast<RG32, ushort>(data), 2, textureWidth);

    public void Execute(int i) => _finder.Find(i);
}

public readonly ref struct EdgeDetectRGB24Job(Span<RGB24> data, int textureWidth)
{
    private readonly EdgeFinder<byte> _finder = new(MemoryMarshal.Cast<RGB24, byte>(data), 3, textureWidth);

    public void Execute(int i) => _finder.Find(i);
}

public readonly ref struct EdgeDetectRGB48Job(Span<RGB48> data, int textureWidth)
{
    private readonly EdgeFinder<ushort> _finder = new(MemoryMarshal.Cast<RGB48, ushort>(data), 3, textureWidth);

    public void Execute(int i) => _finder.Find(i);
}

public readonly ref struct EdgeDetectRGBA32Job(Span<RGBA32> data, int textureWidth)
{
    /// <summary>
    /// Four is the stride from pixel to pixel; the finder still compares and overwrites only the
    /// first three channels.
    /// </summary>
    private readonly EdgeFinder<byte> _finder = new(MemoryMarshal.Cast<RGBA32, byte>(data), 4, textureWidth);

    public void Execute(int i) => _finder.Find(i);
}

public readonly ref struct EdgeDetectRGBA64Job(Span<RGBA64> data, int textureWidth)
{
    private readonly EdgeFinder<ushort> _finder = new(MemoryMarshal.Cast<RGBA64, ushort>(data), 4, textureWidth);

    public void Execute(int i) => _finder.Find(i);
}
