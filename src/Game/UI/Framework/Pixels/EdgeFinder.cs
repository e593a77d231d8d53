/*
 * Finds edges in a flat span of channels: Find sums the colours of a pixel and two neighbours
 * through SumOf, then writes the larger difference back.
 */
using System.Numerics;

namespace RawTextureDataProcessingExamples;

/// <summary>Makes a pixel as bright as it differs from its neighbours below and to the right. A fourth channel stays.</summary>
internal readonly ref struct EdgeFinder<TChannel>(Span<TChannel> pixels, int channels, int width)
    where TChannel : unmanaged, IBinaryInteger<TChannel>, IMinMaxValue<TChannel>
{
    private readonly Span<TChannel> _results = pixels;
    /// <summary>
    /// Find compares only within this snapshot, so pixels already overwritten don't affect their
    /// neighbours and the order of calls doesn't matter.
    /// </summary>
    private readonly TChannel[] _copy = pixels.ToArray();

    private int Colors => Math.Min(channels, 3);

    public void Find(int i)
    {
        var last = (_copy.Length / channels) - 1;
        // In the last row a pixel is compared with itself, which adds no edge: with width 4 and 12
        // pixels, 8 + 4 > 11 leaves 8.
        var below = i + width > last ? i : i + width;
        var beside = (i + 1) % width == 0 ? i : i + 1;
        var edge = Math.Max(Math.Abs(SumOf(i) - SumOf(below)), Math.Abs(SumOf(i) - SumOf(beside)));
        // A difference of sums can exceed one channel: for bytes, 400 is stored as 255 instead of
        // wrapping to 144.
        _results.Slice(i * channels, Colors).Fill(TChannel.CreateSaturating(edge));
    }

    private int SumOf(int pixel)
    {
        var sum = 0;
        foreach (var color in _copy.AsSpan(pixel * channels, Colors))
            sum += int.CreateTruncating(color);
        return sum;
    }
}
