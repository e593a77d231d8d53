using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The colours of a plate from top to bottom, and of the light on its edge.</summary>
public sealed record PlateTone(SKColor Top, SKColor Middle, SKColor Bottom, SKColor Line)
{
    public static readonly PlateTone Steel =
        new(new SKColor(0xFF36403D), new SKColor(0xFF283030), new SKColor(0xFF1D2423), new SKColor(0xFF94A29A));

    /// <summary>Under the pointer.</summary>
    public static readonly PlateTone Lit =
        new(new SKColor(0xFF55645F), new SKColor(0xFF46534F), new SKColor(0xFF36413E), new SKColor(0xFFB9C6BE));

    public static readonly PlateTone Danger =
        new(new SKColor(0xFF3B1412), new SKColor(0xFF2C100F), new SKColor(0xFF1F0C0B), new SKColor(0xFFFF8A78));
}
