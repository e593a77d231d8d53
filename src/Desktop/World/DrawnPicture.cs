/*
 * Renders a camera's view into a texture of twice the width and height, which the interface can
 * show directly or ReadPixels can shrink to plain bytes. The texture is made by the first Take and
 * painted over by later ones. Until then its Id is 0, which the other methods take to mean that
 * there is nothing to read or unload.
 */
using Quarnel.Desktop.Interface;
using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>A camera's picture on the graphics card, drawn twice as sharp as it is shown: that smooths its edges.</summary>
internal sealed class DrawnPicture(int width, int height, WorldRenderer renderer) : CameraPicture(width, height), ITextureSource
{
    private const int Sharpness = 2;

    private RenderTexture2D _texture;

    public Texture2D Picture => _texture.Texture;

    /// <summary>
    /// OpenGL counts the rows of a render texture from the bottom.
    /// </summary>
    public bool IsUpsideDown => true;

    public override void Take(Camera camera)
    {
        if (_texture.Id == 0)
        {
            _texture = Raylib.LoadRenderTexture(Width * Sharpness, Height * Sharpness);
            Raylib.SetTextureFilter(_texture.Texture, TextureFilter.Bilinear);
        }
        Raylib.BeginTextureMode(_texture);
        Raylib.ClearBackground(Raylib_cs.Color.Blank);
        renderer.PaintPicture(camera, Aspect);
        Raylib.EndTextureMode();
    }

    public override byte[] ReadPixels()
    {
        var pixels = base.ReadPixels();
        if (_texture.Id == 0)
            return pixels;
        var image = Raylib.LoadImageFromTexture(_texture.Texture);
        Raylib.ImageResize(ref image, Width, Height);
        // Three bytes per pixel, without alpha, before the bytes are copied out.
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8);
        unsafe
        {
            new ReadOnlySpan<byte>(image.Data, pixels.Length).CopyTo(pixels);
        }
        Raylib.UnloadImage(image);
        return pixels;
    }

    public override void Dispose()
    {
        // The last scene ends after its window, which has taken all textures along.
        if (_texture.Id != 0 && Raylib.IsWindowReady())
            Raylib.UnloadRenderTexture(_texture);
        // With the Id back at 0, a second Dispose doesn't unload the texture again.
        _texture = default;
        base.Dispose();
    }
}
