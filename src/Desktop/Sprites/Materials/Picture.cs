using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>What can't be drawn from a recipe: portraits and backgrounds.</summary>
public sealed class Picture(SKImage image) : Material
{
    private const int PixelsOfABackground = 1 << 20;

    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        // A background pushes all else out of Skia's cache anyway, but only after it has taken memory of its own.
        if (image.Width * image.Height > PixelsOfABackground)
            SKGraphics.PurgeResourceCache();
        var isMuchSmaller = box.Width * canvas.TotalMatrix.ScaleX < image.Width * 0.6f;
        canvas.DrawImage(image, box, new SKSamplingOptions(SKFilterMode.Linear, isMuchSmaller ? SKMipmapMode.Linear : SKMipmapMode.None));
    }
}
