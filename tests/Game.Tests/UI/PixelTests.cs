/*
 * Checks the pixel jobs on small images whose results can be worked out by hand. The blurs handle
 * the whole image in one Execute(), while the other jobs take an index and are called pixel by
 * pixel. All of them write into the array they were given, so the tests read that same array
 * afterwards.
 */
using RawTextureDataProcessingExamples;

namespace Quarnel.Game.Tests.UI;

public sealed class PixelTests
{
    /// <summary>
    /// A box holds 2 * radius + 1 pixels, and places outside the image count as the nearest edge
    /// pixel. For { 10, 20 } at radius 2 the first result is (10 + 10 + 10 + 20 + 20) / 5 = 14.
    /// </summary>
    [Theory]
    [InlineData(1, new ushort[] { 0, 0, 0, 255, 0, 0, 0 }, new ushort[] { 0, 0, 85, 85, 85, 0, 0 })]
    [InlineData(1, new ushort[] { 90, 0, 0, 0, 0 }, new ushort[] { 60, 30, 0, 0, 0 })] // the edge goes on beyond itself
    [InlineData(1, new ushort[] { 0, 0, 0, 0, 90 }, new ushort[] { 0, 0, 0, 30, 60 })]
    [InlineData(0, new ushort[] { 7, 0, 65535 }, new ushort[] { 7, 0, 65535 })]
    [InlineData(2, new ushort[] { 10, 20 }, new ushort[] { 14, 16 })] // smaller than the box
    public void ABoxBlurSpreadsEachPixelBothWays(int radius, ushort[] image, ushort[] blurred)
    {
        // Copied before the first job runs, because Execute overwrites image.
        var column = image.ToArray();
        new BoxBlurJob<ushort, ushort>(image, image.Length, 1, radius).Execute();
        new BoxBlurJob<ushort, ushort>(column, 1, column.Length, radius).Execute();
        Assert.Equal(blurred, image);
        Assert.Equal(blurred, column);
    }

    [Fact]
    public void AGaussianBlurKeepsChannelsApartAndReachesFourPixelsAtMost()
    {
        const int Side = 21;
        var image = new RGBA32[Side * Side];
        Array.Fill(image, new RGBA32(0, 9, 0, 255));
        image[(10 * Side) + 10] = new RGBA32(255, 9, 0, 255);
        new GaussianBlurJob<RGBA32, byte>(image, Side, Side, sigma: 2f).Execute();

        Assert.All(image, static pixel => Assert.Equal(new RGBA32(pixel.R, 9, 0, 255), pixel));
        Assert.InRange(image[(10 * Side) + 10].R, 5, 30);
        Assert.Equal(image[(10 * Side) + 12].R, image[(12 * Side) + 10].R);
        Assert.Equal(0, image[(10 * Side) + 15].R);
    }

    [Fact]
    public void SinglePixelsTurnGreyInverseOrToEdges()
    {
        RGB24[] greys = [new(255, 255, 255), new(100, 100, 100), new(255, 0, 0)];
        RGB48[] fine = [new(65535, 65535, 65535)];
        for (var i = 0; i < greys.Length; i++)
            new GrayscaleJob<RGB24, byte>(greys).Execute(i);
        new GrayscaleJob<RGB48, ushort>(fine).Execute(0);
        // Pure red gives 76, about 0.3 of 255, so the channels are weighted; a plain average would
        // give 85.
        Assert.Equal([255, 100, 76], greys.Select(static pixel => (int)pixel.B));
        Assert.Equal(65535, fine[0].G);

        RGB565[] small = [new(0)];
        new InvertJob<RGB565, ushort>(small).Execute(0);
        Assert.Equal(new RGB565(31, 63, 31), small[0]);

        // Two rows of three: only the middle one of the upper row differs.
        RGBA32[] edges = [new(0, 0, 0, 1), new(100, 100, 100, 2), new(0, 0, 0, 3), new(0, 0, 0, 4), new(0, 0, 0, 5), new(0, 0, 0, 6)];
        var finder = new EdgeDetectJob<RGBA32, byte>(edges, 3);
        for (var i = edges.Length - 1; i >= 0; i--)
            finder.Execute(i);
        // Pixel 0 has the odd one to its right and is marked; pixels 2 and 4 have it to their left
        // and above and stay 0.
        Assert.Equal([255, 255, 0, 0, 0, 0], edges.Select(static pixel => (int)pixel.R));
        Assert.Equal([1, 2, 3, 4, 5, 6], edges.Select(static pixel => (int)pixel.A));
    }
}
