using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A round light that fades out.</summary>
public sealed class Glow(SKColor color) : Material
{
    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box) =>
        canvas.Fill(box, SKShader.CreateRadialGradient(
            new SKPoint(box.MidX, box.MidY),
            Math.Min(box.Width, box.Height) / 2f,
            [color.Fade(0.85f), color.Fade(0.42f), color.Fade(0.12f), color.Fade(0f)],
            [0f, 0.35f, 0.7f, 1f],
            SKShaderTileMode.Clamp));
}
