using Quarnel.Engine;
using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Draws what the engine's world looks like, camera by camera.</summary>
internal sealed class WorldRenderer : IDisposable
{
    private static readonly WorldLight PlainLight = new();

    private readonly ModelLibrary _library = new();
    private readonly ShapePainter _shapes;
    private readonly ModelPainter _models;
    private readonly SceneryPainter _scenery;
    private readonly GroundPainter _grounds;
    private readonly LampList _lamps = new();
    private readonly EffectPainter _effects = new();
    private readonly InkPainter _ink = new();
    private readonly PictureFinisher _finisher = new();
    private readonly WorldPicture _picture = new();
    private readonly PictureSharpness _sharpness = new();

    private RenderTexture2D _shadows;

    public WorldRenderer()
    {
        var bones = new BonePen();
        _shapes = new ShapePainter(_library, bones);
        _models = new ModelPainter(_library, bones, _shapes);
        _scenery = new SceneryPainter(_library, bones);
        _grounds = new GroundPainter(_scenery);
        CameraPicture.Maker = (width, height) => new DrawnPicture(width, height, this);
    }

    /// <summary>Draws everything beside the screen.</summary>
    public void Prepare(VisibleWorld world)
    {
        _sharpness.Begin();
        _lamps.Collect(world);
        var height = (int)(ScreenSpace.Height * ScreenSpace.Scale);
        var sharpness = _sharpness.For(height);
        PrepareGround(world, height, (int)(height * sharpness / 2f));
        foreach (var camera in world.Cameras)
            camera.Target?.Take(camera);

        _picture.Fit((int)(ScreenSpace.Width * ScreenSpace.Scale * sharpness), (int)(height * sharpness));
        _picture.Clear();
        foreach (var camera in world.Cameras)
        {
            if (camera.Target != null)
                continue;
            _picture.Begin(camera.Viewport);
            if (camera.Veil.A > 0f)
                _effects.PaintVeil(camera.Veil);
            Paint(world, camera, camera.View, _picture, camera.Viewport, isCutOut: false);
        }
        _picture.End();
        _sharpness.End(_finisher.Prepare(_picture, height));
    }

    /// <summary>Shows the picture on the screen.</summary>
    public void Paint()
    {
        var size = ScreenSpace.Size * ScreenSpace.Scale;
        Rlgl.DrawRenderBatchActive();
        Rlgl.Viewport((int)ScreenSpace.Margin.X, (int)ScreenSpace.Margin.Y, (int)size.X, (int)size.Y);
        _finisher.Paint(_picture);
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>What one camera sees, over whatever that picture holds already.</summary>
    public void PaintAlone(Camera camera, float aspect, WorldPicture onto)
    {
        onto.Begin(ViewBox.Whole);
        Paint(VisibleWorld.Current, camera, camera.View with { Aspect = aspect }, onto, ViewBox.Whole, isCutOut: true);
    }

    public void Dispose()
    {
        if (_shadows.Id != 0)
            Raylib.UnloadRenderTexture(_shadows);
        _picture.Dispose();
        _finisher.Dispose();
        _ink.Dispose();
        _effects.Dispose();
        _grounds.Dispose();
        _scenery.Dispose();
        _models.Dispose();
        _shapes.Dispose();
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

    private static void ClearDepth()
    {
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    private void PrepareGround(VisibleWorld world, int height, int shadowHeight)
    {
        if (Camera.Main is not { } camera || FindGround(world, camera) is not { } ground)
            return;
        var eye = new Eye(camera.View, camera.FarClip);
        _grounds.Prepare(ground, eye, height);

        FitShadows((int)(shadowHeight * eye.View.Aspect), shadowHeight);
        Raylib.BeginTextureMode(_shadows);
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        _shapes.PaintShadows(world, camera, eye);
        Raylib.EndTextureMode();
    }

    private void Paint(VisibleWorld world, Camera camera, CameraView view, WorldPicture onto, ViewBox part, bool isCutOut)
    {
        var eye = new Eye(view, camera.FarClip);
        var ground = FindGround(world, camera);
        ClearDepth();
        if (ground != null && camera == Camera.Main)
            _grounds.Paint(ground, eye, _shadows.Texture, _lamps, isCutOut);
        _effects.PaintGround(world, camera, eye);
        _models.Paint(world, camera, eye, ground?.Light ?? PlainLight, _lamps, isCutOut);
        _ink.Paint(onto, part, eye, camera.FarClip);
        _effects.Paint(world, camera, eye);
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
