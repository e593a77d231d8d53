using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>What can't be drawn from a recipe: portraits and backgrounds.</summary>
public sealed class Picture(SKImage image) : Material
{
    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box) =>
        canvas.DrawImage(image, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
}
