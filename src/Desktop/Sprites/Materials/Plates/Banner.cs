using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The dark strip across the battlefield behind a banner's tag, fading out at both ends.</summary>
public sealed class Banner : Material
{
    public override Insets Border(float height) => new(0f, height / 2f, 0f, height / 2f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var dark = new SKColor(0xFF060A09);
        canvas.Fill(box, Brush.Horizontal(box.Left, box.Right, [dark.Fade(0f), dark.Fade(0.86f), dark.Fade(0.86f), dark.Fade(0f)],
            [0f, 0.25f, 0.75f, 1f]));
    }
}
