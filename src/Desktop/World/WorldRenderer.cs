using System.Numerics;
using Quarnel.Engine;
using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Draws what the engine's world looks like, camera by camera.</summary>
internal sealed class WorldRenderer : IDisposable
{
    private static readonly WorldLight PlainLight = new();

    private readonly ModelLibrary _library = new();
    private readonly ModelPainter _models;
    private readonly GroundPainter _grounds;
    private readonly LampList _lamps = new();
    private readonly EffectPainter _effects = new();

    private RenderTexture2D _shadows;

    public WorldRenderer()
    {
        _models = new ModelPainter(_library);
        _grounds = new GroundPainter(_models);
        CameraPicture.Maker = (width, height) => new DrawnPicture(width, height, this);
    }

    /// <summary>Everything that is drawn beside the screen first.</summary>
    public void Prepare(VisibleWorld world)
    {
        _lamps.Collect(world);
        foreach (var viewer in world.Cameras)
            viewer.Target?.Take(viewer);
        if (Camera.Main is not { } camera || FindGround(world, camera) is not { } ground)
            return;
        var height = (int)(ScreenSpace.Height * ScreenSpace.Scale);
        var eye = new Eye(camera.View, camera.FarClip);
        _grounds.Prepare(ground, eye, height);

        FitShadows((int)(height * eye.View.Aspect / 2f), height / 2);
        Raylib.BeginTextureMode(_shadows);
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        _models.PaintShadows(world, camera, eye);
        Raylib.EndTextureMode();
    }

    /// <summary>On the screen.</summary>
    public void Paint(VisibleWorld world)
    {
        foreach (var camera in world.Cameras)
        {
            if (camera.Target != null)
                continue;
            SetViewport(camera.Viewport);
            if (camera.Veil.A > 0f)
                _effects.PaintVeil(camera.Veil);
            ClearDepth();
            Paint(world, camera, camera.View);
        }
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>On whatever raylib draws on now.</summary>
    public void PaintPicture(Camera camera, float aspect)
        => Paint(VisibleWorld.Current, camera, camera.View with { Aspect = aspect });

    public void Dispose()
    {
        if (_shadows.Id != 0)
            Raylib.UnloadRenderTexture(_shadows);
        _effects.Dispose();
        _grounds.Dispose();
        _models.Dispose();
        _library.Dispose();
    }

    private static GroundView? FindGround(VisibleWorld world, Camera camera)
    {
        foreach (var ground in world.Grounds)
        {
            if (camera.Shows(ground.Object))
                return ground;
        }
        return null;
    }

    private void Paint(VisibleWorld world, Camera camera, CameraView view)
    {
        var eye = new Eye(view, camera.FarClip);
        var ground = FindGround(world, camera);
        if (ground != null && camera == Camera.Main)
            _grounds.Paint(ground, eye, _shadows.Texture, _lamps);
        _effects.PaintGround(world, camera, eye);
        _models.Paint(world, camera, eye, ground?.Light ?? PlainLight, _lamps);
        _effects.Paint(world, camera, eye);
    }

    private static void SetViewport(ViewBox box)
    {
        var picture = ScreenSpace.Size * ScreenSpace.Scale;
        var from = ScreenSpace.Margin + (new Vector2(box.X, box.Y) * picture);
        var size = new Vector2(box.Width, box.Height) * picture;
        Rlgl.DrawRenderBatchActive();
        Rlgl.Viewport((int)from.X, (int)from.Y, (int)size.X, (int)size.Y);
    }

    private static void ClearDepth()
    {
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    private void FitShadows(int width, int height)
    {
        if (_shadows.Texture.Width == width && _shadows.Texture.Height == height)
            return;
        if (_shadows.Id != 0)
            Raylib.UnloadRenderTexture(_shadows);
        _shadows = Raylib.LoadRenderTexture(width, height);
        Raylib.SetTextureFilter(_shadows.Texture, TextureFilter.Bilinear);
    }
}
