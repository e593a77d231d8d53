using System.Runtime.CompilerServices;

namespace RawTextureDataProcessingExamples;

/// <summary>
/// Blurs each channel of an image by itself. A pass along a row or column keeps a running sum, so that its cost doesn't depend
/// on the radius. Beyond the edges the outermost pixel goes on.
/// </summary>
internal readonly ref struct ChannelBlur<TChannel>(Span<TChannel> pixels, int width, int height)
    where TChannel : unmanaged, IBinaryInteger<TChannel>
{
    private readonly Span<TChannel> _results = pixels;
    private readonly int _channels = pixels.Length / (width * height);

    /// <summary>Three box blurs come close to a Gaussian one.</summary>
    public void Gaussian(float sigma)
    {
        Span<float> boxes = stackalloc float[3];
        BoxesForGauss(sigma, boxes);
        var copy = _results.ToArray();
        BoxBlur(copy, _results, RadiusOf(boxes[0]));
        BoxBlur(_results, copy, RadiusOf(boxes[1]));
        BoxBlur(copy, _results, RadiusOf(boxes[2]));
    }

    public void Box(int radius)
    {
        var copy = new TChannel[_results.Length];
        BoxBlurHorizontal(_results, copy, radius);
        BoxBlurTotal(copy, _results, radius);
    }

    /// <summary>The odd widths of boxes that together blur as far as the standard deviation asks.</summary>
    internal static void BoxesForGauss(float sigma, Span<float> boxes)
    {
        var n = boxes.Length;
        var ideal = MathF.Sqrt((sigma * 12f * sigma / n) + 1f);
        var lower = MathF.Floor(ideal);
        if (lower % 2f == 0f)
            lower--;
        var count = MathF.Round(((12f * sigma * sigma) - (n * lower * lower) - (4f * n * lower) - (3f * n)) / ((-4f * lower) - 4f));
        for (var i = 0; i < n; i++)
            boxes[i] = i < count ? lower : lower + 2f;
    }

    private static int RadiusOf(float box) => (int)((box - 1f) * 0.5f);

    /// <summary>The source holds the half-blurred image afterwards.</summary>
    private void BoxBlur(Span<TChannel> src, Span<TChannel> dst, int r)
    {
        src.CopyTo(dst);
        BoxBlurHorizontal(dst, src, r);
        BoxBlurTotal(src, dst, r);
    }

    private void BoxBlurHorizontal(ReadOnlySpan<TChannel> src, Span<TChannel> dst, int r)
    {
        for (var row = 0; row < height; row++)
        {
            for (var channel = 0; channel < _channels; channel++)
                Pass(src, dst, start: (row * width * _channels) + channel, step: _channels, width, r);
        }
    }

    /// <summary>The vertical half.</summary>
    private void BoxBlurTotal(ReadOnlySpan<TChannel> src, Span<TChannel> dst, int r)
    {
        for (var start = 0; start < width * _channels; start++)
            Pass(src, dst, start, step: width * _channels, height, r);
    }

    // Compiled for speed at once: it runs only when a popup opens, and then it counts.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Pass(ReadOnlySpan<TChannel> src, Span<TChannel> dst, int start, int step, int length, int r)
    {
        var last = length - 1;
        var share = 1f / ((2 * r) + 1);
        var sum = 0f;
        for (var i = -r; i <= r; i++)
            sum += At(src, i);
        for (var i = 0; i < length; i++)
        {
            dst[start + (i * step)] = TChannel.CreateTruncating(MathF.Round(sum * share));
            sum += At(src, i + r + 1) - At(src, i - r);
        }

        float At(ReadOnlySpan<TChannel> from, int i) => float.CreateTruncating(from[start + (Math.Clamp(i, 0, last) * step)]);
    }
}
