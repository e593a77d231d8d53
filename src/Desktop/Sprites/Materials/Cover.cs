using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A flat colour in the shape of what it lies on: over locked things, behind a price on a green button.</summary>
public sealed class Cover(float cut, SKColor color) : Material
{
    public override Insets Border(float height) => new(Math.Min(cut + 8f, height / 2f));

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        using var shape = CutBox.Path(box, cut);
        canvas.Fill(shape, color);
    }
}
