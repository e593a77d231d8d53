/*
 * Composes other materials: a plate in the danger tone, a hatched strip along its top and bottom,
 * and a lamp in the cut corner. The lamp comes last, once the clip is lifted, since it lies
 * outside the clipped shape.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The red plate between two hatched strips that announces danger.</summary>
public sealed class DangerPlate : Material
{
    private const float Cut = 20f;
    private const float StripHeight = 12f;

    private readonly Plate _plate = new(Cut, PlateTone.Danger);

    public override Insets Bleed => _plate.Bleed;

    public override Insets Border(float height) => new(height / 2f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        _plate.Paint(canvas, box);

        var strip = SKRect.Create(box.Left + 8f, box.Top + 8f, box.Width - 16f, StripHeight);
        using var inside = CutBox.Path(box.Inset(6f), Cut);
        var hatching = new Hatching();
        canvas.Save();
        // Without the clip, the upper strip's right end would run across the cut corner.
        canvas.ClipPath(inside, antialias: true);
        hatching.Paint(canvas, strip);
        // Mirrors the upper strip: in a box 100 high they span 8 to 20 and 80 to 92.
        hatching.Paint(canvas, strip.Moved(0f, box.Height - 16f - StripHeight));
        canvas.Restore();

        new CornerLight(Ink.DangerText).Paint(canvas, SKRect.Create(box.Right - Cut, box.Top, Cut, Cut));
    }
}
