/*
 * Strokes twenty separate arcs as one path, at a width that follows the box.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A white circle of thick dashes, for time that runs out.</summary>
public sealed class Dial : Material
{
    private const int Dashes = 20;

    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var width = box.Width * 0.07f;
        using var dashes = new SKPath();
        // Each dash has 18 degrees, of which it fills 16. The inset by half the width keeps the
        // stroke inside the box.
        for (var i = 0; i < Dashes; i++)
            dashes.AddArc(box.Inset(width / 2f), (i * 360f / Dashes) + 1f, (360f / Dashes) - 2f);
        canvas.Stroke(dashes, SKColors.White, width);
    }
}
