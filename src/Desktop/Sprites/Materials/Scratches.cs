using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>Faint horizontal grinding marks that make a large plate steel instead of grey.</summary>
internal static class Scratches
{
    private const float SmallestHeight = 90f;

    public static void Paint(SKCanvas canvas, SKPath face, SKRect box)
    {
        if (box.Height < SmallestHeight)
            return;

        canvas.Save();
        canvas.ClipPath(face, antialias: true);
        using var paint = new SKPaint();

        // A plate looks the same each time it is painted, so the marks come from its size.
        var seed = (uint)(box.Width * 31f + box.Height * 17f) | 1u;
        for (var y = box.Top + 8f; y < box.Bottom - 4f; y += 3f + Next(ref seed) * 12f)
        {
            var start = box.Left + (Next(ref seed) - 0.2f) * box.Width;
            var length = (0.15f + Next(ref seed) * 0.5f) * box.Width;
            paint.Color = Ink.Bone.Fade(0.012f + Next(ref seed) * 0.02f);
            canvas.DrawRect(start, y, length, 1f, paint);
        }

        canvas.Restore();
    }

    private static float Next(ref uint seed)
    {
        seed ^= seed << 13;
        seed ^= seed >> 17;
        seed ^= seed << 5;
        return (seed & 0xFFFF) / 65536f;
    }
}
