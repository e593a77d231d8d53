/*
 * Stacks three discs about the box's centre, each smaller than the last, so that what stays
 * visible of the lower two forms a dark and a pale rim around the shaded red ball. A box 20 wide
 * gives radii of 12.5, 10 and 8.2; the first reaches past the box and needs the bleed.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The red dot on what holds something to collect. Its pale rim is for those to whom red is dark.</summary>
public sealed class NewsDot : Material
{
    public override Insets Bleed => new(4f);

    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var radius = box.Width / 2f;
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0xFF150505) };
        canvas.DrawCircle(box.MidX, box.MidY, radius + 2.5f, paint);
        paint.Color = new SKColor(0xFFFFE0DA);
        canvas.DrawCircle(box.MidX, box.MidY, radius, paint);
        radius -= 1.8f;

        // The centre sits up and to the left, about 0.28 of the radius away, so the far rim lies
        // at 1.28 radii, just within the gradient's 1.3.
        using var ball = SKShader.CreateRadialGradient(
            new SKPoint(box.MidX - radius * 0.2f, box.MidY - radius * 0.2f),
            radius * 1.3f,
            [new SKColor(0xFFFF8474), new SKColor(0xFFFF2A28), new SKColor(0xFFD81212)],
            [0f, 0.6f, 1f],
            SKShaderTileMode.Clamp);
        paint.Shader = ball;
        canvas.DrawCircle(box.MidX, box.MidY, radius, paint);
    }
}
