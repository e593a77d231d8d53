using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>What can't be drawn from a recipe: portraits and backgrounds.</summary>
public sealed class Picture(SKImage image) : Material
{
    // Pictures are kept at twice their size on the canvas, for sharp large windows.
    private const float PixelsPerUnit = 2f;

    public SKSize Size => new(image.Width / PixelsPerUnit, image.Height / PixelsPerUnit);

    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box) =>
        canvas.DrawImage(image, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
}
