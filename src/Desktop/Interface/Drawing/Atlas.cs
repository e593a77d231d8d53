using SkiaSharp;

namespace Quarnel.Desktop.Interface;

/// <summary>Where a painting lies: pixels in its page.</summary>
/// <param name="Left">From the painting's left edge to that of the thing it shows, whose shadow reaches beyond.</param>
/// <param name="Top">The same from the top.</param>
internal readonly record struct AtlasSpot(AtlasPage Page, int Life, int X, int Y, int Width, int Height, int Left, int Top)
{
    public bool IsGood => Page != null && Page.Life == Life;
}

/// <summary>All paintings of the interface on few textures. The page that was out of use the longest makes room for new ones.</summary>
internal sealed class Atlas : IDisposable
{
    public const int PageSize = 2048;

    private const int MostPages = 10;

    private readonly List<AtlasPage> _pages = [];
    private SKBitmap? _easel;

    public int Frame { get; set; }

    /// <summary>Paints something and keeps it; the canvas begins clear, one unit is one pixel.</summary>
    public AtlasSpot Paint(int width, int height, int left, int top, Action<SKCanvas> paint)
    {
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        using var easel = GetEasel(width, height);
        using (var canvas = new SKCanvas(easel))
        {
            canvas.Clear();
            paint(canvas);
        }
        var page = Place(width, height, out var x, out var y);
        page.Write(easel, x, y);
        page.LastUsedFrame = Frame;
        return new AtlasSpot(page, page.Life, x, y, width, height, left, top);
    }

    public void Clear()
    {
        foreach (var page in _pages)
            page.Clear();
    }

    public void Dispose()
    {
        foreach (var page in _pages)
            page.Dispose();
        _easel?.Dispose();
    }

    /// <summary>A bitmap over pixels that are used again: large panels would make a lot of garbage.</summary>
    private SKBitmap GetEasel(int width, int height)
    {
        if (_easel == null || _easel.ByteCount < width * height * 4)
        {
            _easel?.Dispose();
            _easel = new SKBitmap(new SKImageInfo(Math.Max(width, 512), Math.Max(height, 512), SKColorType.Rgba8888, SKAlphaType.Premul));
        }
        var picture = new SKBitmap();
        picture.InstallPixels(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), _easel.GetPixels(), width * 4);
        return picture;
    }

    private AtlasPage Place(int width, int height, out int x, out int y)
    {
        foreach (var page in _pages)
        {
            if (page.TryPlace(width, height, out x, out y))
                return page;
        }
        var oldest = _pages.Where(page => page.Width > width && page.Height > height).MinBy(static page => page.LastUsedFrame);
        if (_pages.Count >= MostPages && oldest != null && oldest.LastUsedFrame < Frame - 1)
        {
            oldest.Clear();
            oldest.TryPlace(width, height, out x, out y);
            return oldest;
        }
        var fresh = new AtlasPage(Math.Max(PageSize, width + 1), Math.Max(PageSize, height + 1));
        _pages.Add(fresh);
        fresh.TryPlace(width, height, out x, out y);
        return fresh;
    }
}
