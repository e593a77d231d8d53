using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>What cameras are painted into: a picture whose depth can be looked up afterwards.</summary>
internal sealed class WorldPicture : IDisposable
{
    private uint _whole;
    private uint _colorOnly;

    public int Width { get; private set; }

    public int Height { get; private set; }

    public Texture2D Color { get; private set; }

    /// <summary>0 at the camera, 1 where nothing was drawn. It holds until the next picture is painted.</summary>
    public uint Depth { get; private set; }

    /// <summary>Empties it too when its size changes.</summary>
    public void Fit(int width, int height)
    {
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        if (width == Width && height == Height)
            return;
        Dispose();
        (Width, Height) = (width, height);
        Color = LoadColor(width, height);
        Raylib.SetTextureFilter(Color, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(Color, TextureWrap.Clamp);
        Depth = SharedDepth.Take(width, height);

        _whole = Attach(Color.Id);
        AttachDepth(_whole, Depth);
        _colorOnly = Attach(Color.Id);
        Rlgl.DisableFramebuffer();
        NativeMemory.WarmUpSoon();
    }

    public void Clear()
    {
        Begin(ViewBox.Whole);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>From now on everything is painted into that part of it.</summary>
    public void Begin(ViewBox part) => Begin(_whole, part);

    /// <summary>Without its depth, which can be looked up meanwhile.</summary>
    public void BeginColorOnly(ViewBox part) => Begin(_colorOnly, part);

    public void End()
    {
        Rlgl.DrawRenderBatchActive();
        DrawingOrders.Close();
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    public void Dispose()
    {
        if (Width == 0)
            return;
        AttachDepth(_whole, 0); // or rlgl unloads it with the framebuffer
        SharedDepth.GiveBack(Width, Height);
        Rlgl.UnloadFramebuffer(_colorOnly);
        Rlgl.UnloadFramebuffer(_whole);
        Rlgl.UnloadTexture(Color.Id);
        (Width, Height, Color, Depth) = (0, 0, default, 0);
    }

    public static unsafe Texture2D LoadColor(int width, int height) => new()
    {
        Id = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1),
        Width = width,
        Height = height,
        Mipmaps = 1,
        Format = PixelFormat.UncompressedR8G8B8A8,
    };

    /// <summary>A framebuffer that paints into it; it is left enabled.</summary>
    public static uint Attach(uint color)
    {
        var buffer = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(buffer);
        Rlgl.FramebufferAttach(buffer, color, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        return buffer;
    }

    public static void AttachDepth(uint buffer, uint depth) =>
        Rlgl.FramebufferAttach(buffer, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);

    private void Begin(uint buffer, ViewBox part)
    {
        Rlgl.DrawRenderBatchActive();
        if (Rlgl.GetActiveFramebuffer() != buffer)
            DrawingOrders.Close();
        Rlgl.EnableFramebuffer(buffer);
        Rlgl.Viewport((int)(part.X * Width), (int)(part.Y * Height), (int)(part.Width * Width), (int)(part.Height * Height));
    }
}
