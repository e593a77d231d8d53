using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarnel.Desktop;

/// <summary>
/// A copy of the window's picture as the player sees it. The window is drawn with several samples a pixel; copying it
/// into a plain texture merges them, while reading it directly gives jagged edges.
/// </summary>
internal sealed partial class ScreenPicture : IDisposable
{
    private const uint ReadFramebuffer = 0x8CA8;
    private const uint DrawFramebuffer = 0x8CA9;
    private const int ColorBuffer = 0x4000;

    private RenderTexture2D _copy;

    /// <summary>The whole window as it stands now; good until the next call.</summary>
    public Texture2D Copy()
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (_copy.Texture.Width != width || _copy.Texture.Height != height)
        {
            Dispose();
            _copy = Raylib.LoadRenderTexture(width, height);
        }
        Rlgl.DrawRenderBatchActive();
        Rlgl.BindFramebuffer(ReadFramebuffer, 0);
        Rlgl.BindFramebuffer(DrawFramebuffer, _copy.Id);
        Blit(0, 0, width, height, 0, 0, width, height, ColorBuffer);
        Rlgl.DisableFramebuffer();
        return _copy.Texture;
    }

    public void Save(string file)
    {
        var image = Raylib.LoadImageFromTexture(Copy());
        Raylib.ImageFlipVertical(ref image);
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8);
        if (!Raylib.ExportImage(image, file))
            Engine.Log.Error($"The picture can't be written to {file}");
        Raylib.UnloadImage(image);
    }

    public void Dispose()
    {
        if (_copy.Id != 0)
            Raylib.UnloadRenderTexture(_copy);
        _copy = default;
    }

    // The binding's own version lacks the arguments.
    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void Blit(int x, int y, int width, int height, int toX, int toY, int toWidth, int toHeight, int buffers);
}
