using Quarnel.Engine;
using Raylib_cs;

namespace Quarnel.Desktop.Interface;

/// <summary>Computed pixels on the graphics card.</summary>
internal sealed class DrawnPixels : ITextureSource, IDisposable
{
    private int _version = -1;

    public Texture2D Picture { get; private set; }

    public bool IsUpsideDown => true;

    public static DrawnPixels Of(PixelTexture texture)
    {
        var drawn = (DrawnPixels)(texture.Drawing ??= new DrawnPixels());
        drawn.Follow(texture);
        return drawn;
    }

    public void Dispose()
    {
        var spent = Picture;
        SpentTextures.Add(() => Raylib.UnloadTexture(spent));
        Picture = default;
    }

    private unsafe void Follow(PixelTexture texture)
    {
        if (_version == texture.Version)
            return;
        _version = texture.Version;
        fixed (byte* first = texture.Pixels)
        {
            if (Picture.Id != 0)
            {
                Raylib.UpdateTexture(Picture, first);
                return;
            }
            Picture = Raylib.LoadTextureFromImage(new Raylib_cs.Image
            {
                Data = first,
                Width = texture.Width,
                Height = texture.Height,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8,
            });
            Raylib.SetTextureFilter(Picture, TextureFilter.Bilinear);
            Raylib.SetTextureWrap(Picture, TextureWrap.Clamp);
        }
    }
}
