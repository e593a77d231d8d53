using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The card that explains what lies under the pointer. Its tip is a sprite of its own, since it must follow its target.</summary>
public sealed class Tooltip : Material
{
    private const float Cut = 16f;

    public override Insets Bleed => new(24f, 14f, 24f, 34f);

    public override Insets Border(float height) => new(Cut + 8f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        using var face = CutBox.Path(box, Cut, radius: 4f);
        canvas.Shadow(face, 10f, 9f, 0.55f);
        canvas.Fill(face, Brush.Vertical(box.Top, box.Bottom, new SKColor(0xFFFBF8EC), new SKColor(0xFFDDD8C4)));
        canvas.InnerLine(face, Brush.Vertical(box.Top, box.Bottom, SKColors.White.Fade(0.6f), SKColors.White.Fade(0.15f)), 1.6f);
    }
}
