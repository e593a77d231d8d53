using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>Dark at the upper and lower edge, where the HUD is, and clear over the battlefield between.</summary>
public sealed class Vignette : Material
{
    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var dark = new SKColor(0xFF060A09);
        canvas.Fill(box, Brush.Vertical(box.Top, box.Bottom, [dark, dark, dark.Fade(0f), dark.Fade(0f), dark, dark],
            [0f, 0.12f, 0.26f, 0.68f, 0.8f, 1f]));
    }
}
