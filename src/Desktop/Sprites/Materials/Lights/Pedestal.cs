/*
 * Builds the plate from the back to the front: shadow, side wall, top face, sunken well and the
 * ring of light in it. Each layer covers part of the one before, so the order matters. The ovals
 * come from the one box, moved or shrunk about its centre, which keeps them concentric in any
 * proportion.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The round steel plate that a model stands on, with a broken ring of light. Its top face is as high as the box.</summary>
public sealed class Pedestal : Material
{
    private const int Lamps = 8;
    private const float ThicknessShare = 0.16f;

    public override Insets Bleed => new(40f, 4f, 40f, 70f);

    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var thickness = box.Height * ThicknessShare;
        using var foot = Oval(box.Moved(0f, thickness));
        canvas.Shadow(foot, 10f, 14f, 0.6f);
        // Joins the lowered oval to the top face at their widest points, which gives the plate its
        // upright sides. It is added after the shadow is drawn, so the shadow keeps the oval's
        // shape.
        foot.AddRect(new SKRect(box.Left, box.MidY, box.Right, box.MidY + thickness));
        SKColor dark = new(0xFF141A19), lit = new(0xFF46524E);
        canvas.Fill(foot, Brush.Horizontal(box.Left, box.Right, [dark, lit, dark], [0f, 0.4f, 1f]));

        using var top = Oval(box);
        canvas.Fill(top, Brush.Vertical(box.Top, box.Bottom, new SKColor(0xFF323B39), new SKColor(0xFF55615D)));
        canvas.Stroke(top, PlateTone.Steel.Line.Fade(0.7f), 2f);

        var hollow = Shrunk(box, 0.84f);
        using var well = Oval(hollow);
        canvas.Fill(well, Brush.Vertical(hollow.Top, hollow.Bottom, new SKColor(0xFF0C110F), new SKColor(0xFF22381A)));
        canvas.Stroke(well, Ink.Outline, 3f);

        using var ring = new SKPath();
        for (var i = 0; i < Lamps; i++)
            ring.AddArc(Shrunk(box, 0.8f), (i * 360f / Lamps) + 3f, (360f / Lamps) - 6f);
        canvas.Stroke(ring, Ink.Ready.Fade(0.16f), 10f);
        canvas.Stroke(ring, Ink.Ready, 3f);
    }

    /// <summary>
    /// A share below 1 gives negative amounts, which shrink the box: at 0.8, a width of 200 loses
    /// 20 on each side.
    /// </summary>
    private static SKRect Shrunk(SKRect box, float share)
        => SKRect.Inflate(box, box.Width * (share - 1f) / 2f, box.Height * (share - 1f) / 2f);

    private static SKPath Oval(SKRect box)
    {
        var oval = new SKPath();
        oval.AddOval(box);
        return oval;
    }
}
