/*
 * Paints a diamond as two nested shapes: a pale outer one, and over it a smaller one that darkens
 * downwards, so that the outer shows as a rim.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The badge of a level: danger and expedition in amber or red, the squad's own in green.</summary>
public sealed class Diamond(SKColor color) : Material
{
    public override Insets Bleed => new(5f);

    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var line = box.Width * 0.05f;
        using var outer = Shape(box);
        // The factor is about the root of two, as the edges are slanted: in a square box of 100
        // the corners move in by 7.1 and the rim is 5 wide.
        using var inner = Shape(box.Inset(line * 1.42f));

        canvas.Stroke(outer, new SKColor(0xFF0B0E0D), 4f);
        canvas.Fill(outer, color.Mix(SKColors.White, 0.4f));
        canvas.Fill(inner, Brush.Vertical(box.Top, box.Bottom, color.Times(0.9f), color.Times(0.42f)));
    }

    private static SKPath Shape(SKRect box)
    {
        var path = new SKPath();
        path.MoveTo(box.MidX, box.Top);
        path.LineTo(box.Right, box.MidY);
        path.LineTo(box.MidX, box.Bottom);
        path.LineTo(box.Left, box.MidY);
        path.Close();
        return path;
    }
}
