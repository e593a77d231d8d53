using System.Diagnostics;
using Quarnel.Engine;
using SkiaSharp;

namespace Quarnel.Desktop.Interface;

/// <summary>Where a painting lies: pixels in its page.</summary>
/// <param name="Left">From the painting's left edge to that of the thing it shows, whose shadow reaches beyond.</param>
/// <param name="Top">The same from the top.</param>
internal readonly record struct AtlasSpot(AtlasPage Page, int X, int Y, int Width, int Height, int Left, int Top)
{
    public bool IsGood => Page is { IsGone: false };
}

/// <summary>All paintings of the interface on few textures. The page that was out of use the longest makes room for new ones.</summary>
internal sealed class Atlas : IDisposable
{
    /// <summary>
    /// Small enough to be made in the middle of a frame. No power of two, like all other pictures: drivers compile the shader anew
    /// for the other kind.
    /// </summary>
    private const int PageSize = 1000;

    /// <summary>Beyond so many times the picture's pixels, pages that are out of use go.</summary>
    private const int MostScreens = 8;

    private const double Patience = 0.002;

    /// <summary>Of a slow machine's frame: with the patience of a fast one a room would fill for seconds.</summary>
    private const double PatientShare = 0.1;

    private List<AtlasPage> _pages = MakeFirstPages();
    private long? _paintingSince;

    public int Frame { get; private set; }

    /// <summary>This frame has painted enough: what can wait should wait for the next.</summary>
    public bool IsLate => _paintingSince is { } since
        && Stopwatch.GetElapsedTime(since).TotalSeconds > Math.Max(Patience, Time.PictureDelta * PatientShare);

    public static SKImageInfo FormatOf(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    public void BeginFrame() => (Frame, _paintingSince) = (Frame + 1, null);

    /// <summary>Paints something and keeps it; the canvas begins clear, one unit is one pixel.</summary>
    public AtlasSpot Paint(int width, int height, int left, int top, Action<SKCanvas> paint)
    {
        _paintingSince ??= Stopwatch.GetTimestamp();
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        using var easel = new SKBitmap(FormatOf(width, height));
        using (var canvas = new SKCanvas(easel))
        {
            canvas.Clear();
            paint(canvas);
        }
        return Keep(easel, left, top);
    }

    public AtlasSpot Keep(SKBitmap painting, int left, int top)
    {
        _paintingSince ??= Stopwatch.GetTimestamp();
        var page = Place(painting.Width, painting.Height, out var x, out var y);
        page.Write(painting, x, y);
        page.LastUsedFrame = Frame;
        return new AtlasSpot(page, x, y, painting.Width, painting.Height, left, top);
    }

    /// <summary>Forgets all paintings, and gives back what they have needed.</summary>
    public void Clear()
    {
        Dispose();
        _pages = MakeFirstPages();
    }

    public void Dispose()
    {
        foreach (var page in _pages)
            page.Dispose();
    }

    /// <summary>As many as a battle and its popups fill.</summary>
    private static List<AtlasPage> MakeFirstPages() => [new(PageSize, PageSize), new(PageSize, PageSize), new(PageSize, PageSize)];

    private AtlasPage Place(int width, int height, out int x, out int y)
    {
        foreach (var page in _pages)
        {
            if (page.TryPlace(width, height, out x, out y))
                return page;
        }

        // What would fill much of a page gets its own.
        var isLarge = width * height > PageSize * PageSize / 4 || Math.Max(width, height) >= PageSize;
        var (pageWidth, pageHeight) = isLarge ? (width + 1, height + 1) : (PageSize, PageSize);
        MakeRoom(pageWidth, pageHeight);
        var fresh = new AtlasPage(pageWidth, pageHeight);
        _pages.Add(fresh);
        fresh.TryPlace(width, height, out x, out y);
        return fresh;
    }

    private void MakeRoom(int width, int height)
    {
        var screen = ScreenSpace.Size * ScreenSpace.Scale;
        var most = MostScreens * Math.Max(screen.X * screen.Y, 1280 * 720); // glyphs and gaps don't shrink with a small window
        while (_pages.Sum(static page => page.Width * page.Height) + (width * height) > most
            && _pages.MinBy(static page => page.LastUsedFrame) is { } oldest && oldest.LastUsedFrame < Frame - 1)
        {
            _pages.Remove(oldest);
            oldest.Dispose();

            // Only the lobby's rooms bring one background after the other, and they leave many holes. In a battle it would stall.
            if (width >= screen.X && height >= screen.Y)
                NativeMemory.GiveBackWhatIsFree();
        }
    }
}
