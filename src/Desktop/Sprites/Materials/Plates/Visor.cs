/*
 * Paints a trapezoid, widest at the top of its box, in layers from its shadow up to a thin line.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>Steel that hangs from the screen's upper edge and narrows downwards.</summary>
public sealed class Visor : Material
{
    private const float Slant = 0.5f;

    public override Insets Bleed => new(16f, 0f, 16f, 26f);

    /// <summary>
    /// Each slanted end must stay unstretched: at a height of 40 it is 20 wide, so the border is
    /// 28.
    /// </summary>
    public override Insets Border(float height) => new((height * Slant) + 8f, height / 2f, (height * Slant) + 8f, height / 2f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var tone = PlateTone.Steel;
        var slant = box.Height * Slant;
        // The path isn't closed, so the strokes leave the top edge bare.
        using var edge = new SKPath();
        edge.MoveTo(box.Left, box.Top);
        edge.LineTo(box.Left + slant, box.Bottom);
        edge.LineTo(box.Right - slant, box.Bottom);
        edge.LineTo(box.Right, box.Top);

        canvas.Shadow(edge, 8f, 6f, 0.55f);
        canvas.Stroke(edge, new SKColor(0xFF090C0C), 8f);
        canvas.FillDown(edge, box, tone.Bottom, tone.Middle, tone.Top);
        canvas.Stroke(edge, tone.Line.Fade(0.5f), 2f);
    }
}
