using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>Thick armour steel, lit from above. It holds content.</summary>
/// <param name="cut">12 for heights up to 60, 20 for cells, 26 to 34 for panels, 44 for choice cards.</param>
/// <param name="light">The colour of the lamp in the cut corner; none when it is an element of its own.</param>
public sealed class Plate(float cut, PlateTone? tone = null, SKColor? light = null) : Material
{
    private const float Lip = 6f;
    private readonly PlateTone _tone = tone ?? PlateTone.Steel;

    public override Insets Bleed => new(26f, 14f, 26f, 42f);

    public override Insets Border(float height) => new(cut + 8f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        using var face = CutBox.Path(box, cut);
        using var lip = CutBox.Path(SKRect.Create(box.Left, box.Top + Lip, box.Width, box.Height), cut);

        PaintShadow(canvas, box);
        canvas.Fill(lip, new SKColor(0xFF090C0C));
        canvas.FillDown(face, box, _tone.Top, _tone.Middle, _tone.Bottom);
        Scratches.Paint(canvas, face, box);

        // The light falls from above: the line is bright on the top edge and fades within 14 units.
        var fade = Math.Min(0.5f, 14f / box.Height);
        canvas.InnerLine(
            face,
            Brush.Vertical(
                box.Top,
                box.Bottom,
                [_tone.Line.Fade(0.85f), _tone.Line.Fade(0.85f), _tone.Line.Fade(0.22f), _tone.Line.Fade(0.1f)],
                [0f, Math.Min(fade, 3f / box.Height), fade, 1f]),
            2f);

        if (light is { } lamp)
            new CornerLight(lamp).Paint(canvas, SKRect.Create(box.Right - cut, box.Top, cut, cut));
    }

    /// <summary>Blurred as a round box, which Skia does fast; the cut corner lies in the light anyway.</summary>
    private static void PaintShadow(SKCanvas canvas, SKRect box)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 12f);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.Black.Fade(0.55f), MaskFilter = blur };
        canvas.DrawRoundRect(box.Moved(0f, 14f), CutBox.Radius, CutBox.Radius, paint);
    }
}
