using Quarnel.Desktop.Sprites;
using Quarnel.Engine;
using SkiaSharp;

namespace Quarnel.Desktop.Interface;

/// <summary>Sprites painted at exactly the pixels in which they are shown.</summary>
internal sealed class SpriteAtlas(Atlas atlas)
{
    private readonly SpritePainter _painter = new();
    private readonly Dictionary<(string Name, int Width, int Height), AtlasSpot> _spots = [];
    private readonly HashSet<string> _missing = [];

    /// <param name="width">Of the sprite on the canvas; materials have lines and corners of set sizes.</param>
    /// <param name="pixelWidth">The same width in pixels.</param>
    public AtlasSpot Get(string name, float width, float height, int pixelWidth, int pixelHeight)
    {
        var key = (name, pixelWidth, pixelHeight);
        if (_spots.TryGetValue(key, out var spot) && spot.IsGood)
            return spot;
        return _spots[key] = Paint(name, width, height, pixelWidth, pixelHeight);
    }

    public Insets Border(string name, float height)
    {
        try
        {
            return _missing.Contains(name) ? default : _painter.Border(name, height);
        }
        catch (Exception failure) when (failure is KeyNotFoundException or FormatException)
        {
            return default; // its painting tells of it
        }
    }

    private AtlasSpot Paint(string name, float width, float height, int pixelWidth, int pixelHeight)
    {
        var (scaleX, scaleY) = (pixelWidth / width, pixelHeight / height);
        try
        {
            var bleed = _painter.Bleed(name);
            var (left, top) = (Pixels(bleed.Left * scaleX), Pixels(bleed.Top * scaleY));
            var (right, bottom) = (Pixels(bleed.Right * scaleX), Pixels(bleed.Bottom * scaleY));
            return atlas.Paint(pixelWidth + left + right, pixelHeight + top + bottom, left, top, canvas =>
            {
                canvas.Translate(left, top);
                canvas.Scale(scaleX, scaleY);
                _painter.Paint(canvas, name, width, height);
            });
        }
        catch (Exception failure) when (failure is KeyNotFoundException or FormatException)
        {
            if (_missing.Add(name))
                Log.Error($"Sprite '{name}' can't be painted: {failure.Message}");
            return atlas.Paint(pixelWidth, pixelHeight, 0, 0, canvas => PaintStandIn(canvas, pixelWidth, pixelHeight));
        }
    }

    /// <summary>Unmistakable, so that nobody ships it.</summary>
    private static void PaintStandIn(SKCanvas canvas, int width, int height)
    {
        canvas.Clear(new SKColor(0xFFFF00C8));
        using var black = new SKPaint { Color = SKColors.Black };
        canvas.DrawRect(0, 0, width / 2f, height / 2f, black);
        canvas.DrawRect(width / 2f, height / 2f, width / 2f, height / 2f, black);
    }

    private static int Pixels(float length) => (int)MathF.Ceiling(length);
}
