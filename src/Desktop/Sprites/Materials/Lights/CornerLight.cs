using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>
/// The lamp in a plate's cut corner; its colour tells the state. Its box is the cut corner itself. White, so that
/// the same painting can be tinted.
/// </summary>
public sealed class CornerLight(SKColor? color = null) : Material
{
    private const float Gap = 0.22f;
    private readonly SKColor _color = color ?? SKColors.White;

    public override Insets Bleed => new(20f);

    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var side = Math.Min(box.Width, box.Height) * (1f - Gap);
        using var lamp = new SKPath();
        lamp.MoveTo(box.Right - side, box.Top);
        lamp.LineTo(box.Right - 1.5f, box.Top);
        lamp.LineTo(box.Right, box.Top + 1.5f);
        lamp.LineTo(box.Right, box.Top + side);
        lamp.Close();

        canvas.Glow(lamp, _color.Fade(0.6f), Math.Clamp(side * 0.3f, 4f, 8f));
        canvas.Fill(lamp, Brush.Vertical(box.Top, box.Top + side, _color.Mix(SKColors.White, 0.18f), _color));
    }
}
