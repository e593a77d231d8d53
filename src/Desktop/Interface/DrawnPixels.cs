/*
 * Keeps a PixelTexture's three-byte pixels on the graphics card as a texture that the interface
 * can draw. Of finds or makes the one drawing stored with the texture and lets Follow upload the
 * pixels again when the version has changed. Dispose leaves the unloading to SpentTextures.
 */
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
        // The action gets a copy, because Picture is emptied below and would give it no texture to
        // unload if it ran later.
        var spent = Picture;
        SpentTextures.Add(() => Raylib.UnloadTexture(spent));
        Picture = default;
    }

    private unsafe void Follow(PixelTexture texture)
    {
        if (_version == texture.Version)
            return;
        _version = texture.Version;

        // With alpha, like all other pictures: drivers compile the shader anew for another format.
        var colors = new Raylib_cs.Color[texture.Width * texture.Height];
        for (var i = 0; i < colors.Length; i++)
            colors[i] = new Raylib_cs.Color(texture.Pixels[i * 3], texture.Pixels[(i * 3) + 1], texture.Pixels[(i * 3) + 2]);
        fixed (Raylib_cs.Color* first = colors)
        {
            // Later versions overwrite the texture made by the first upload, so width and height
            // must stay as they were.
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
                Format = PixelFormat.UncompressedR8G8B8A8,
            });
            Raylib.SetTextureFilter(Picture, TextureFilter.Bilinear);
            Raylib.SetTextureWrap(Picture, TextureWrap.Clamp);
        }
    }
}
