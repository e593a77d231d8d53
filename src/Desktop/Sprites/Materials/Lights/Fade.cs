using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A colour that rises from the lower edge and fades out.</summary>
public sealed class Fade(SKColor color) : Material
{
    public override Insets Border(float height) => new(8f, height / 2f, 8f, height / 2f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        using var shape = CutBox.Path(box, 0f);
        canvas.Fill(shape, Brush.Vertical(box.Top, box.Bottom, color.Fade(0.04f), color.Fade(0.16f), color.Fade(0.45f)));
    }
}
