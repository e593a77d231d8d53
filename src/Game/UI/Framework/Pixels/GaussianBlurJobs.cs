/*
 * Blurs a whole image in one of six pixel layouts by handing its channels to ChannelBlur. Making a
 * job changes no pixel; a single call of Execute does all the work, and a second call blurs the
 * result again. Width and height are in pixels and neither may be zero, since ChannelBlur divides
 * by their product.
 */
using System.Runtime.InteropServices;

namespace RawTextureDataProcessingExamples;

// One for each pixel layout. They change the pixels in place.

public readonly ref struct GaussianBlurR16Job(Span<ushort> data, int textureWidth, int textureHeight, float sigma)
{
    private readonly ChannelBlur<ushort> _blur = new(data, 1, textureWidth, textureHeight);

    public void Execute() => _blur.Gaussian(sigma);
}

public readonly ref struct GaussianBlurRG32Job(Span<RG32> data, int textureWidth, int textureHeight, float sigma)
{
    private readonly ChannelBlur<ushort> _blur = new(MemoryMarshal.Cast<RG32, ushort>(data), 2, textureWidth, textureHeight);

    public void Execute() => _blur.Gaussian(sigma);
}

public readonly ref struct GaussianBlurRGB24Job(Span<RGB24> data, int textureWidth, int textureHeight, float sigma)
{
    private readonly ChannelBlur<byte> _blur = new(MemoryMarshal.Cast<RGB24, byte>(data), 3, textureWidth, textureHeight);

    /// <summary>
    /// Sigma is a standard deviation in pixels, not a box radius: 2 gives boxes 3, 3 and 5 wide,
    /// thus passes of radius 1, 1 and 2. With 0 the boxes are 1 wide and the image stays as it was.
    /// </summary>
    public void Execute() => _blur.Gaussian(sigma);
}

public readonly ref struct GaussianBlurRGB48Job(Span<RGB48> data, int textureWidth, int textureHeight, float sigma)
{
    private readonly ChannelBlur<ushort> _blur = new(MemoryMarshal.Cast<RGB48, ushort>(data), 3, textureWidth, textureHeight);

    public void Execute() => _blur.Gaussian(sigma);
}

public readonly ref struct GaussianBlurRGBA32Job(Span<RGBA32> data, int textureWidth, int textureHeight, float sigma)
{
    /// <summary>
    /// Opacity is blurred like the colours, unlike in the edge and greyscale jobs, which leave it
    /// alone.
    /// </summary>
    private readonly ChannelBlur<byte> _blur = new(MemoryMarshal.Cast<RGBA32, byte>(data), 4, textureWidth, textureHeight);

    public void Execute() => _blur.Gaussian(sigma);
}

public readonly ref struct GaussianBlurRGBA64Job(Span<RGBA64> data, int textureWidth, int textureHeight, float sigma)
{
    private readonly ChannelBlur<ushort> _blur = new(MemoryMarshal.Cast<RGBA64, ushort>(data), 4, textureWidth, textureHeight);

    public void Execute() => _blur.Gaussian(sigma);
}
