using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A line of light that fades out to the left (or, mirrored, to the right), as beside a banner's tag.</summary>
public sealed class LightLine(SKColor color) : Material
{
    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box) =>
        canvas.Fill(box, Brush.Horizontal(box.Left, box.Right, [color.Fade(0f), color]));
}
