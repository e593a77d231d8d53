using Raylib_cs;

namespace Quarnel.Desktop;

/// <summary>Keeps the window's picture in a file.</summary>
internal static unsafe class ScreenPicture
{
    /// <summary>What was drawn so far in this frame, letter boxes included.</summary>
    public static void Save(string file)
    {
        Rlgl.DrawRenderBatchActive();
        // Not by raylib's own call, which takes the desktop's scale for that of the window.
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var image = new Image
        {
            Data = Rlgl.ReadScreenPixels(width, height),
            Width = width,
            Height = height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        };
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8);
        if (!Raylib.ExportImage(image, file))
            Engine.Log.Error($"The picture can't be written to {file}");
        Raylib.UnloadImage(image);
    }
}
