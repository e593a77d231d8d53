using System.Runtime.InteropServices;

namespace RawTextureDataProcessingExamples;

/// <summary>Blurs a texture's pixels in place, by the standard deviation.</summary>
public readonly ref struct GaussianBlurJob<TPixel, TChannel>(Span<TPixel> data, int textureWidth, int textureHeight, float sigma)
    where TPixel : unmanaged
    where TChannel : unmanaged, IBinaryInteger<TChannel>
{
    private readonly ChannelBlur<TChannel> _blur = new(MemoryMarshal.Cast<TPixel, TChannel>(data), textureWidth, textureHeight);

    public void Execute() => _blur.Gaussian(sigma);
}

/// <summary>Makes each pixel the mean of the square around it.</summary>
public readonly ref struct BoxBlurJob<TPixel, TChannel>(Span<TPixel> data, int textureWidth, int textureHeight, int radius)
    where TPixel : unmanaged
    where TChannel : unmanaged, IBinaryInteger<TChannel>
{
    private readonly ChannelBlur<TChannel> _blur = new(MemoryMarshal.Cast<TPixel, TChannel>(data), textureWidth, textureHeight);

    public void Execute() => _blur.Box(radius);
}
