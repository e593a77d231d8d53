using SkiaSharp;

namespace Quarnel.Desktop.Interface;

/// <summary>Glyphs in white, each painted once for a size and a quarter of a pixel.</summary>
internal sealed class GlyphAtlas(Atlas atlas)
{
    public const int Steps = 4;

    private readonly Dictionary<Key, AtlasSpot> _spots = [];

    public int Frame => atlas.Frame;

    private readonly record struct Key(int Font, ushort Glyph, int Size, int Step, int Outline);

    /// <summary>False when the frame has painted enough: then it gets the same glyph a little to the left, or none if it can wait.</summary>
    /// <param name="step">Quarters of a pixel to the right.</param>
    /// <param name="outline">Width in pixels of the line around it; 0 for the glyph itself.</param>
    public bool TryGet(in ShapedGlyph glyph, float pixels, int step, float outline, bool canWait, out AtlasSpot spot)
    {
        // Sizes within an eighth of a pixel look the same.
        var size = (int)MathF.Round(pixels * 8f);
        var key = new Key(glyph.Font.Id, glyph.Glyph, size, step, (int)MathF.Round(outline * 8f));
        if (TryFind(key, out spot))
            return true;
        if (atlas.IsLate && (TryFind(key with { Step = 0 }, out spot) || canWait))
            return false;
        _spots[key] = spot = Paint(glyph.Font, glyph.Glyph, size / 8f, step, outline);
        return true;
    }

    private bool TryFind(Key key, out AtlasSpot spot)
    {
        spot = _spots.TryGetValue(key, out var known) && known.IsGood ? known : default;
        return spot.IsGood;
    }

    private AtlasSpot Paint(FontFace font, ushort glyph, float pixels, int step, float outline)
    {
        using var path = font.Outline(glyph, pixels);
        if (path == null)
            return atlas.Paint(1, 1, 0, 0, static _ => { });
        var bounds = path.Bounds;
        var margin = 1f + outline;
        var (left, top) = ((int)MathF.Floor(bounds.Left - margin), (int)MathF.Floor(bounds.Top - margin));
        var (right, bottom) = ((int)MathF.Ceiling(bounds.Right + margin + 1f), (int)MathF.Ceiling(bounds.Bottom + margin));
        return atlas.Paint(right - left, bottom - top, -left, -top, canvas =>
        {
            canvas.Translate(-left + ((float)step / Steps), -top);
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
            if (outline > 0f)
                (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, outline * 2f, SKStrokeJoin.Round);
            canvas.DrawPath(path, paint);
        });
    }
}
