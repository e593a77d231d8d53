using Quarnel.Desktop.Interface;
using Quarnel.Engine;
using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>A camera's picture on the graphics card, drawn twice as sharp as it is shown: that smooths its edges.</summary>
internal sealed class DrawnPicture(int width, int height, WorldRenderer renderer) : CameraPicture(width, height), ITextureSource
{
    private const float Sharpness = 2f;

    private WorldPicture _picture = new();

    public Texture2D Picture => _picture.Color;

    public bool IsUpsideDown => true;

    public override void Take(Camera camera)
    {
        var began = Cost.Now;

        // Its size is meant in canvas units; smaller than that on the screen, it would flicker.
        var sharpness = Sharpness * ScreenSpace.Scale;
        _picture.Fit((int)(Width * sharpness), (int)(Height * sharpness));
        _picture.Clear();
        renderer.PaintAlone(camera, Aspect, _picture);
        _picture.End();
        renderer.NoteDrawing(began);
    }

    public override byte[] ReadPixels()
    {
        var pixels = base.ReadPixels();
        if (_picture.Width == 0)
            return pixels;
        var began = Cost.Now;
        var image = Raylib.LoadImageFromTexture(_picture.Color);
        renderer.NoteDrawing(began);
        Raylib.ImageResize(ref image, Width, Height);
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8);
        unsafe
        {
            new ReadOnlySpan<byte>(image.Data, pixels.Length).CopyTo(pixels);
        }
        Raylib.UnloadImage(image);
        return pixels;
    }

    public override void Rest()
    {
        SpentTextures.Add(_picture.Dispose);
        _picture = new WorldPicture();
    }

    public override void Dispose()
    {
        Rest();
        base.Dispose();
    }
}
