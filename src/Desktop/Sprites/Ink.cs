/*
 * Holds the interface's fixed colours and the arithmetic that derives others from them. Computed
 * channels pass through Channel, so a factor or share beyond its range saturates.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites;

/// <summary>The interface's colours, named by what they mean.</summary>
public static class Ink
{
    public static readonly SKColor Bone = new(0xFFF2EEDF);
    public static readonly SKColor Dark = new(0xFF121615);
    public static readonly SKColor Outline = new(0xFF060908);

    public static readonly SKColor Ready = new(0xFF96FF1E);
    public static readonly SKColor DangerText = new(0xFFFF5A4C);

    /// <summary>The colour times a factor: below one it darkens, above one it lightens.</summary>
    public static SKColor Times(this SKColor color, float factor) => new(
        Channel(color.Red * factor),
        Channel(color.Green * factor),
        Channel(color.Blue * factor),
        color.Alpha);

    /// <summary>
    /// Share 0 gives this colour, 1 the other; red 100 towards 200 at 0.25 gives 125.
    /// </summary>
    public static SKColor Mix(this SKColor color, SKColor other, float share) => new(
        Channel(color.Red + (other.Red - color.Red) * share),
        Channel(color.Green + (other.Green - color.Green) * share),
        Channel(color.Blue + (other.Blue - color.Blue) * share),
        Channel(color.Alpha + (other.Alpha - color.Alpha) * share));

    /// <summary>
    /// Replaces the alpha instead of scaling it, so a half-clear colour turns opaque at 1.
    /// </summary>
    public static SKColor Fade(this SKColor color, float alpha) => color.WithAlpha(Channel(255f * alpha));

    /// <summary>
    /// Clamped before the cast: 306 becomes 255.
    /// </summary>
    private static byte Channel(float value) => (byte)Math.Clamp(MathF.Round(value), 0f, 255f);
}
