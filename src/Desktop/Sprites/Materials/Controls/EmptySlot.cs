/*
 * Paints a well and a dashed line inside it, with the corner taken from GradeFrame so that empty
 * and filled slots of one size match.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A place where something can be put, marked by a broken line.</summary>
public sealed class EmptySlot : Material
{
    public override Insets Bleed => new(2f);

    public override Insets Border(float height) => new(height / 2f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var cut = GradeFrame.CutFor(box);
        new Well(cut).Paint(canvas, box);

        // The line lies further in, so its corner is cut less: 18 where the slot has 20.
        using var line = CutBox.Path(box.Inset(4f), cut - 2f, radius: 3f);
        // The phase of 4 starts the path in the middle of a dash.
        using var dashes = SKPathEffect.CreateDash([8f, 6f], 4f);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 2f,
            Color = new SKColor(0xFF5B645F),
            PathEffect = dashes,
        };
        canvas.DrawPath(line, paint);
    }
}
