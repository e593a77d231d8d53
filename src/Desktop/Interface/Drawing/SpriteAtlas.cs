using Quarnel.Desktop.Sprites;
using Quarnel.Engine;
using SkiaSharp;

namespace Quarnel.Desktop.Interface;

/// <summary>Sprites painted at exactly the pixels in which they are shown.</summary>
internal sealed class SpriteAtlas(Atlas atlas)
{
    private static readonly Errands Helper = new("Sprites");

    private readonly SpritePainter _painter = new();
    private readonly SpritePainter _helpersPainter = new();
    private readonly Dictionary<(string Name, int Width, int Height), AtlasSpot> _spots = [];
    private readonly Dictionary<(string Name, int Width, int Height), Task<Painting?>> _ordered = [];
    private readonly HashSet<string> _missing = [];

    private sealed record Painting(SKBitmap Pixels, int Left, int Top);

    /// <summary>From any thread: its first errand takes long.</summary>
    public static void WakeHelper() => _ = Helper.Run(static () => "");

    public AtlasSpot Get(in SpriteOrder order) =>
        _spots.TryGetValue(order.Key, out var spot) && spot.IsGood ? spot : _spots[order.Key] = Paint(order);

    /// <summary>Whether <see cref="Get"/> would answer at once. If not, another core paints it: a large one takes several frames.</summary>
    public bool Prepare(in SpriteOrder order)
    {
        if (_spots.TryGetValue(order.Key, out var spot) && spot.IsGood)
            return true;
        if (!_ordered.TryGetValue(order.Key, out var painting))
            _ordered[order.Key] = painting = Order(order);
        return painting is { IsCompleted: true, Result: null } && _ordered.Remove(order.Key); // painting it here tells what is wrong
    }

    /// <summary>Takes in what the other core has finished, as far as the frame has time for it.</summary>
    public void Collect()
    {
        foreach (var (key, task) in _ordered)
        {
            if (atlas.IsLate || task is not { IsCompleted: true, Result: { } painting })
                continue;
            using var pixels = painting.Pixels;
            if (!_spots.GetValueOrDefault(key).IsGood)
                _spots[key] = atlas.Keep(pixels, painting.Left, painting.Top);
            _ordered.Remove(key);
        }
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

    private Task<Painting?> Order(SpriteOrder order) => Helper.Run(() =>
    {
        try
        {
            var (width, height, left, top) = order.Measure(_helpersPainter);
            var pixels = new SKBitmap(Atlas.FormatOf(width, height));
            using var canvas = new SKCanvas(pixels);
            canvas.Clear();
            order.Paint(_helpersPainter, canvas, left, top);
            return new Painting(pixels, left, top);
        }
        catch (Exception)
        {
            return null; // whatever it is: a failed task would be asked in every frame, and blank the whole interface
        }
    });

    private AtlasSpot Paint(SpriteOrder order)
    {
        try
        {
            var (width, height, left, top) = order.Measure(_painter);
            return atlas.Paint(width, height, left, top, canvas => order.Paint(_painter, canvas, left, top));
        }
        catch (Exception failure) when (failure is KeyNotFoundException or FormatException)
        {
            if (_missing.Add(order.Name))
                Log.Error($"Sprite '{order.Name}' can't be painted: {failure.Message}");
            var (_, width, height) = order.Key;
            return atlas.Paint(width, height, 0, 0, canvas => PaintStandIn(canvas, width, height));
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
}
