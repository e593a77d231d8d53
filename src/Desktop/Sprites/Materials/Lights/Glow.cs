using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A light that fades out, as round or as flat as its box.</summary>
public sealed class Glow(SKColor color) : Material
{
    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box) =>
        canvas.Fill(box, SKShader.CreateRadialGradient(
            SKPoint.Empty,
            1f,
            [color.Fade(0.85f), color.Fade(0.42f), color.Fade(0.12f), color.Fade(0f)],
            [0f, 0.35f, 0.7f, 1f],
            SKShaderTileMode.Clamp,
            SKMatrix.CreateScaleTranslation(box.Width / 2f, box.Height / 2f, box.MidX, box.MidY)));
}
