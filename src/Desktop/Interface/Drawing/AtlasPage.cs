using Raylib_cs;
using SkiaSharp;

namespace Quarnel.Desktop.Interface;

/// <summary>A texture that many paintings share, filled in shelves from the top.</summary>
internal sealed unsafe class AtlasPage : IDisposable
{
    // A free pixel around each painting, so that smooth scaling takes in nothing of its neighbours.
    private const int Gap = 1;

    private readonly List<Shelf> _shelves = [];
    private int _used;

    public AtlasPage(int width, int height)
    {
        (Width, Height) = (width, height);
        Texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(Texture, 0x2801, 0x2601); // smooth when smaller
        Rlgl.TextureParameters(Texture, 0x2800, 0x2601); // and when larger
        Rlgl.TextureParameters(Texture, 0x2802, 0x812F); // nothing comes in from the other edge
        Rlgl.TextureParameters(Texture, 0x2803, 0x812F);
        NativeMemory.WarmUpSoon();
    }

    public uint Texture { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Its spots are void then.</summary>
    public bool IsGone { get; private set; }

    public int LastUsedFrame { get; set; }

    private struct Shelf
    {
        public int Top;
        public int Height;
        public int Used;
    }

    public bool TryPlace(int width, int height, out int x, out int y)
    {
        (width, height) = (width + Gap, height + Gap);
        (x, y) = (0, 0);
        var best = -1;
        for (var i = 0; i < _shelves.Count; i++)
        {
            var shelf = _shelves[i];
            var fits = shelf.Height >= height && shelf.Height <= (height * 5 / 4) + 4 && shelf.Used + width <= Width;
            if (fits && (best < 0 || shelf.Height < _shelves[best].Height))
                best = i;
        }
        if (best < 0)
        {
            if (_used + height > Height || width > Width)
                return false;
            best = _shelves.Count;
            _shelves.Add(new Shelf { Top = _used, Height = height });
            _used += height;
        }
        var found = _shelves[best];
        (x, y) = (found.Used, found.Top);
        found.Used += width;
        _shelves[best] = found;
        return true;
    }

    public void Write(SKBitmap picture, int x, int y)
        => Rlgl.UpdateTexture(Texture, x, y, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, (void*)picture.GetPixels());

    public void Dispose()
    {
        IsGone = true;
        Rlgl.UnloadTexture(Texture);
    }
}
