using SkiaSharp;

namespace Quarnel.Desktop.Sprites;

/// <summary>One of the six grades as the player sees it: a colour and up to three squares, hollow for the half grades.</summary>
public sealed record Grade(SKColor Color, int Squares, bool IsSemi)
{
    private static readonly Grade[] All =
    [
        new(new SKColor(0xFF8B958F), 1, true),
        new(new SKColor(0xFFDEDACA), 1, false),
        new(new SKColor(0xFF3C86B8), 2, true),
        new(new SKColor(0xFF4AC3FF), 2, false),
        new(new SKColor(0xFFBD7F28), 3, true),
        new(new SKColor(0xFFFFC02E), 3, false),
    ];

    /// <param name="number">1 (semi-common) to 6 (superior).</param>
    public static Grade Of(int number) => All[Math.Clamp(number, 1, All.Length) - 1];
}
