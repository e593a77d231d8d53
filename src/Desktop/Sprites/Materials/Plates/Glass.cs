using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>An upright tube: dark towards its sides, with the lamp's streaks on it. What it holds lies below it.</summary>
public sealed class Glass : Material
{
    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var (light, dark) = (SKColors.White, SKColors.Black);
        canvas.Fill(box, Brush.Horizontal(
            box.Left, box.Right, [dark.Fade(0.6f), dark.Fade(0f), dark.Fade(0f), dark.Fade(0.7f)], [0f, 0.25f, 0.65f, 1f]));
        foreach (var (at, width, alpha) in new[] { (0f, 0.01f, 0.4f), (0.09f, 0.06f, 0.2f), (0.17f, 0.015f, 0.14f), (0.99f, 0.01f, 0.3f) })
        {
            var streak = SKRect.Create(box.Left + (box.Width * at), box.Top, box.Width * width, box.Height);
            canvas.Fill(streak, Brush.Vertical(box.Top, box.Bottom, light.Fade(alpha), light.Fade(alpha * 0.3f)));
        }
    }
}
