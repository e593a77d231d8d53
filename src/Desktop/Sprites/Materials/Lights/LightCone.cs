/*
 * Fills a trapezoid, half as wide at the top as at the bottom, with pale light through a blur. The
 * gradient is clear at both ends, so the beam has no hard edge there, and the blur softens its
 * slanted sides.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The beam of a lamp above a pedestal.</summary>
public sealed class LightCone : Material
{
    private const float Blur = 6f;
    private const float TopShare = 0.5f;

    /// <summary>
    /// Three times the blur's sigma, 18 units, beyond which a Gaussian blur has practically nothing
    /// left to show.
    /// </summary>
    public override Insets Bleed => new(Blur * 3f);

    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var light = new SKColor(0xFFF2F6DF);
        using var beam = new SKPath();
        beam.MoveTo(box.MidX - (box.Width * TopShare / 2f), box.Top);
        beam.LineTo(box.MidX + (box.Width * TopShare / 2f), box.Top);
        beam.LineTo(box.Right, box.Bottom);
        beam.LineTo(box.Left, box.Bottom);
        // Brightest at 14 percent of the way down, then weaker as the beam widens.
        using var shader = Brush.Vertical(
            box.Top, box.Bottom, [light.Fade(0f), light.Fade(0.22f), light.Fade(0.08f), light.Fade(0f)], [0f, 0.14f, 0.6f, 1f]);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Blur);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true, Shader = shader, MaskFilter = blur };
        canvas.DrawPath(beam, paint);
    }
}
