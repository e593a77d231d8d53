/*
 * Keeps a colour texture inside a framebuffer, so that what is drawn between Begin and End can be
 * sampled afterwards through Texture. Fit has to come first, as it alone loads the picture; at an
 * unchanged size it keeps the contents.
 */
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>A picture to draw on and to take from afterwards.</summary>
/// <param name="hasDepth">for models; it takes half as much memory again</param>
internal sealed class PlainPicture(bool hasDepth = false) : IDisposable
{
    private RenderTexture2D _picture;

    public Texture2D Texture => _picture.Texture;

    /// <summary>Empties it too when its size changes.</summary>
    public void Fit(int width, int height)
    {
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        // Sizes are at least 1 by now, so an unloaded picture, 0 by 0, never matches.
        if (Texture.Width == width && Texture.Height == height)
            return;
        Dispose();
        _picture = Load(width, height);
        Raylib.SetTextureFilter(Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(Texture, TextureWrap.Clamp);
    }

    public void Begin()
    {
        DrawingOrders.Close();
        Raylib.BeginTextureMode(_picture);
    }

    public void Begin(Color background)
    {
        Begin();
        Raylib.ClearBackground(background);
    }

    public void End()
    {
        DrawingOrders.Close();
        Raylib.EndTextureMode();
    }

    public void Dispose()
    {
        // Id 0 means that nothing is loaded: so Fit can call this before its first load.
        if (_picture.Id != 0)
            Raylib.UnloadRenderTexture(_picture);
        _picture = default;
    }

    private RenderTexture2D Load(int width, int height)
    {
        var color = WorldPicture.LoadColor(width, height);
        var picture = new RenderTexture2D { Id = WorldPicture.Attach(color.Id), Texture = color };
        if (hasDepth)
            WorldPicture.AttachDepth(picture.Id, OpenGl.LoadCoarseDepth(width, height));
        // Attach left the new framebuffer enabled. This returns to the screen's, so Fit does not
        // belong between Begin and End.
        Rlgl.DisableFramebuffer();
        return picture;
    }
}
