/*
 * Fills 18 wedges around the box's middle with a radial gradient that is clear at half the shorter
 * side, where the wedges end.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>White rays from the middle, which fade out.</summary>
public sealed class Rays : Material
{
    private const int Count = 18;

    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var (center, reach) = (new SKPoint(box.MidX, box.MidY), Math.Min(box.Width, box.Height) / 2f);
        using var rays = Path(center, reach);
        canvas.Fill(rays, SKShader.CreateRadialGradient(
            center, reach, [SKColors.White, SKColors.White.Fade(0.4f), SKColors.White.Fade(0f)], [0f, 0.45f, 1f], SKShaderTileMode.Clamp));
    }

    /// <summary>
    /// The caller owns the path and has to dispose of it, as Paint does.
    /// </summary>
    internal static SKPath Path(SKPoint center, float reach)
    {
        var rays = new SKPath();
        for (var i = 0; i < Count; i++)
        {
            // Uneven widths keep the rays from looking like a fan blade.
            var from = (i + 0.12f * MathF.Sin(i * 2.3f)) * MathF.Tau / Count;
            // Each ray has a slot of 20 degrees and fills about 7 to 11 of them. Its start strays
            // by 0.12 of a slot at most, so neighbours never overlap.
            var to = from + (0.44f + 0.1f * MathF.Sin(i * 4.1f)) * MathF.Tau / Count;
            rays.MoveTo(center);
            rays.LineTo(center.X + reach * MathF.Cos(from), center.Y + reach * MathF.Sin(from));
            rays.LineTo(center.X + reach * MathF.Cos(to), center.Y + reach * MathF.Sin(to));
            rays.Close();
        }

        return rays;
    }
}
