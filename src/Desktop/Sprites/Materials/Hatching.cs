/*
 * Builds the slanted bars as one path, running past both ends of the box, and clips them to it
 * when filling.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A strip of slanted red bars. Only for danger.</summary>
public sealed class Hatching : Material
{
    private const float Bar = 16f;

    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        using var bars = new SKPath();
        // Each bar leans right by the box's height, so starting at the left edge would leave the
        // upper left corner bare. Steps of 28 leave gaps of 12 between bars 16 wide.
        for (var x = box.Left - box.Height; x < box.Right; x += Bar * 1.75f)
        {
            bars.MoveTo(x, box.Bottom);
            bars.LineTo(x + box.Height, box.Top);
            bars.LineTo(x + box.Height + Bar, box.Top);
            bars.LineTo(x + Bar, box.Bottom);
            bars.Close();
        }

        canvas.Save();
        canvas.ClipRect(box);
        canvas.Fill(bars, new SKColor(0xFFE11C1C));
        canvas.Restore();
    }
}
