using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A flat colour in the shape of what it lies on: over locked things, behind a price on a green button.</summary>
/// <param name="cut">Without one it follows the corner of an item's slot.</param>
public sealed class Cover(float? cut, SKColor color) : Material
{
    public override Insets Border(float height) => new(Math.Min((cut ?? 32f) + 8f, height / 2f));

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        using var shape = CutBox.Path(box, cut ?? GradeFrame.CutFor(box));
        canvas.Fill(shape, color);
    }
}
