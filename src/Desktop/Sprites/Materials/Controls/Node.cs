/*
 * Paints a regular polygon in layers, from the back: a glow if there is a colour, a shadow, the
 * outer shape as a rim, and a smaller inner shape that covers its middle. Shape builds both
 * polygons about the same centre, so the rim stays even. Without a colour, the grey of Shut stands
 * in and the glow is left out.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A place in the lab's growth chart. More corners stand for a stronger mutation; without a colour it is still shut.</summary>
public sealed class Node(int corners, SKColor? color = null) : Material
{
    private static readonly SKColor Shut = new(0xFF55605B);

    public override Insets Bleed => new(16f);

    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var line = color ?? Shut;
        using var outer = Shape(box, 1f);
        using var inner = Shape(box, 0.86f);

        if (color is { } lit)
            canvas.Glow(outer, lit.Fade(0.5f), 9f);
        canvas.Shadow(outer, 4f, 5f, 0.45f);
        canvas.Fill(outer, Brush.Vertical(box.Top, box.Bottom, line.Mix(SKColors.White, color == null ? 0f : 0.3f), line.Times(0.6f)));
        // Centred on the lower edge with the box's height as radius, so the face is brightest at
        // the bottom and darkens upwards.
        canvas.Fill(inner, SKShader.CreateRadialGradient(
            new SKPoint(box.MidX, box.Bottom),
            box.Height,
            [color == null ? new SKColor(0xFF1D2423) : line.Times(0.55f), new SKColor(0xFF121616)],
            SKShaderTileMode.Clamp));
        canvas.InnerLine(inner, Brush.Vertical(box.Top, box.Bottom, SKColors.Black.Fade(0.5f), line.Fade(0.2f)), 2f);
    }

    private SKPath Shape(SKRect box, float share)
    {
        var path = new SKPath();
        // Half the shorter side keeps the polygon regular in an oblong box: 100 by 80 gives a
        // radius of 40, or 34.4 for the inner shape.
        var radius = Math.Min(box.Width, box.Height) / 2f * share;

        // Shapes with a flat top stand; the square stands on its corner.
        var start = corners == 4 ? -MathF.PI / 2f : -MathF.PI / 2f + MathF.PI / corners;
        // Six corners start at -60 degrees and end at -120, which makes the flat top.
        for (var i = 0; i < corners; i++)
        {
            var angle = start + i * MathF.Tau / corners;
            var point = new SKPoint(box.MidX + radius * MathF.Cos(angle), box.MidY + radius * MathF.Sin(angle));
            if (i == 0)
                path.MoveTo(point);
            else
                path.LineTo(point);
        }

        path.Close();
        return path;
    }
}
