using System.Runtime.InteropServices;

namespace RawTextureDataProcessingExamples;

// Execute is called for each pixel, in any order. A fourth channel is opacity and stays as it is.

/// <summary>Makes a pixel as bright as it differs from its neighbours below and to the right.</summary>
public readonly ref struct EdgeDetectJob<TPixel, TChannel>(Span<TPixel> data, int textureWidth)
    where TPixel : unmanaged
    where TChannel : unmanaged, IBinaryInteger<TChannel>
{
    private readonly Span<TPixel> _results = data;
    private readonly TPixel[] _copy = data.ToArray();

    public void Execute(int i)
    {
        var below = i + textureWidth < _copy.Length ? i + textureWidth : i;
        var beside = (i + 1) % textureWidth == 0 ? i : i + 1;
        var edge = Math.Max(Math.Abs(SumOf(i) - SumOf(below)), Math.Abs(SumOf(i) - SumOf(beside)));
        ColorsOf<TPixel, TChannel>.At(ref _results[i]).Fill(TChannel.CreateSaturating(edge));
    }

    private int SumOf(int pixel)
    {
        var sum = 0;
        foreach (var color in ColorsOf<TPixel, TChannel>.At(ref _copy[pixel]))
            sum += int.CreateTruncating(color);
        return sum;
    }
}

/// <summary>Takes the colour away and keeps the brightness as the eye sees it.</summary>
public readonly ref struct GrayscaleJob<TPixel, TChannel>(Span<TPixel> data)
    where TPixel : unmanaged
    where TChannel : unmanaged, IBinaryInteger<TChannel>
{
    private readonly Span<TPixel> _data = data;

    public void Execute(int i)
    {
        var colors = ColorsOf<TPixel, TChannel>.At(ref _data[i]);
        var (r, g, b) = (float.CreateTruncating(colors[0]), float.CreateTruncating(colors[1]), float.CreateTruncating(colors[2]));
        colors.Fill(TChannel.CreateTruncating((r * 0.3f) + (g * 0.59f) + (b * 0.11f)));
    }
}

public readonly ref struct InvertJob<TPixel, TChannel>(Span<TPixel> data)
    where TPixel : unmanaged
    where TChannel : unmanaged, IBinaryInteger<TChannel>
{
    private readonly Span<TPixel> _data = data;

    public void Execute(int i)
    {
        foreach (ref var color in ColorsOf<TPixel, TChannel>.At(ref _data[i]))
            color = ~color;
    }
}

internal static class ColorsOf<TPixel, TChannel>
    where TPixel : unmanaged
    where TChannel : unmanaged
{
    /// <summary>A pixel's channels but for its opacity.</summary>
    public static Span<TChannel> At(ref TPixel pixel)
    {
        var channels = MemoryMarshal.Cast<TPixel, TChannel>(new Span<TPixel>(ref pixel));
        return channels[..Math.Min(3, channels.Length)];
    }
}
