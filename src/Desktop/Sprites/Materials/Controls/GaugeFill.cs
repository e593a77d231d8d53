using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The filled part of a gauge. Its white tip is a sprite of its own and stays at the end.</summary>
public sealed class GaugeFill(SKColor color) : Material
{
    public override Insets Border(float height) => new(0f, height / 2f, 0f, height / 2f);

    public override void Paint(SKCanvas canvas, SKRect box) =>
        canvas.Fill(box, Brush.Vertical(
            box.Top,
            box.Bottom,
            [color.Mix(SKColors.White, 0.45f), color, color.Times(0.69f)],
            [0f, 0.46f, 1f]));
}
