/*
 * Paints a cut box as a faint rim, a nearly black hollow over it and a dark inner line that fades
 * out 12 units below the top. The hollow must follow the rim, of which it leaves only a sliver in
 * view.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A hollow in the steel for values, gauges and rows.</summary>
public sealed class Well(float cut = 12f) : Material
{
    private static readonly SKColor Edge = new(0xFF7A8880);

    public override Insets Bleed => new(2f);

    public override Insets Border(float height) => new(cut + 8f, Math.Min(cut + 8f, height / 2f), cut + 8f, Math.Min(8f, height / 2f));

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var radius = Math.Min(CutBox.Radius, box.Height * 0.25f);
        // The rim reaches 1 past the sides and 1.6 below, within the bleed of 2.
        using var rim = CutBox.Path(new SKRect(box.Left - 1f, box.Top, box.Right + 1f, box.Bottom + 1.6f), cut, radius: radius);
        using var hollow = CutBox.Path(box, cut, radius: radius);

        // Only the lower edge catches light.
        canvas.Fill(rim, Brush.Vertical(box.Top + box.Height * 0.3f, box.Bottom, Edge.Fade(0f), Edge.Fade(0.38f)));
        canvas.Fill(hollow, Brush.Vertical(box.Top, box.Bottom, new SKColor(0xFF080B0B), new SKColor(0xFF0E1212), new SKColor(0xFF141919)));
        canvas.InnerLine(hollow, Brush.Vertical(box.Top, box.Top + 12f, SKColors.Black.Fade(0.4f), SKColors.Black.Fade(0f)), 2f);
    }
}
