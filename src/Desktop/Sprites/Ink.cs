using SkiaSharp;

namespace Quarnel.Desktop.Sprites;

/// <summary>The interface's colours, named by what they mean.</summary>
public static class Ink
{
    public static readonly SKColor Bone = new(0xFFF2EEDF);
    public static readonly SKColor Dark = new(0xFF121615);
    public static readonly SKColor Outline = new(0xFF060908);

    public static readonly SKColor Ready = new(0xFF96FF1E);
    public static readonly SKColor Danger = new(0xFFFF1E1E);
    public static readonly SKColor DangerText = new(0xFFFF5A4C);
    public static readonly SKColor Caution = new(0xFFFFB52E);
    public static readonly SKColor Rift = new(0xFFA566FF);
    public static readonly SKColor Shield = new(0xFF8FE6FF);

    public static readonly SKColor Crystal = new(0xFF7FE0FF);
    public static readonly SKColor Metal = new(0xFFC9D6DC);
    public static readonly SKColor Power = new(0xFFFFD23E);

    /// <summary>The colour times a factor: below one it darkens, above one it lightens.</summary>
    public static SKColor Times(this SKColor color, float factor) => new(
        Channel(color.Red * factor),
        Channel(color.Green * factor),
        Channel(color.Blue * factor),
        color.Alpha);

    public static SKColor Mix(this SKColor color, SKColor other, float share) => new(
        Channel(color.Red + (other.Red - color.Red) * share),
        Channel(color.Green + (other.Green - color.Green) * share),
        Channel(color.Blue + (other.Blue - color.Blue) * share),
        Channel(color.Alpha + (other.Alpha - color.Alpha) * share));

    public static SKColor Fade(this SKColor color, float alpha) => color.WithAlpha(Channel(255f * alpha));

    private static byte Channel(float value) => (byte)Math.Clamp(MathF.Round(value), 0f, 255f);
}
