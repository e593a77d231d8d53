using Quarnel.Engine;
using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Draws what the engine's world looks like, camera by camera.</summary>
internal sealed class WorldRenderer : IDisposable
{
    private static readonly WorldLight PlainLight = new();

    private readonly ModelLibrary _library = new();
    private readonly Action<Cost> _noteDrawing;
    private readonly ShapePainter _shapes;
    private readonly ModelPainter _models;
    private readonly SceneryPainter _scenery;
    private readonly GroundPainter _grounds;
    private readonly LampList _lamps = new();
    private readonly EffectPainter _effects = new();
    private readonly InkPainter _ink = new();
    private readonly PictureFinisher _finisher = new();
    private readonly PictureSharpness _sharpness = new(OpenGl.IsSoftware);

    private WorldPicture _picture = new();
    private WorldPicture _nextPicture = new();
    private bool _hasPicture;
    private bool _hasFlatEdges;
    private bool _isSmall;
    private bool _isRehearsed;
    private bool _isTakingPictures;
    private int _frame;
    private int _scene;

    /// <param name="noteDrawing">hears what is drawn in the middle of the game's own frame</param>
    public WorldRenderer(Action<Cost> noteDrawing)
    {
        _noteDrawing = noteDrawing;
        var bones = new BonePen();
        _shapes = new ShapePainter(_library, bones);
        _models = new ModelPainter(_library, bones, _shapes);
        _scenery = new SceneryPainter(_library, bones);
        _grounds = new GroundPainter(_scenery, _shapes);
        CameraPicture.Maker = (width, height) => new DrawnPicture(width, height, this);
    }

    /// <summary>
    /// In software, the picture of the last frame is shown while the next is drawn: otherwise most processor cores would
    /// wait for each other.
    /// </summary>
    public static bool IsBehind => OpenGl.IsSoftware;

    public Task ReadModelsAhead() => _library.ReadAhead();

    /// <summary>Draws everything beside the screen.</summary>
    /// <param name="isSteady">Frames take as long as this machine needs for them, and not longer for another reason.</param>
    public void Prepare(VisibleWorld world, bool isSteady)
    {
        _models.IsSoftware = IsBehind;
        _hasPicture = Camera.Main != null && world.Curtains == 0;
        if (IsBehind && _hasPicture)
            (_picture, _nextPicture) = (_nextPicture, _picture);
        _lamps.Collect(world);
        foreach (var model in world.ComingGrounds)
            _library.Expect(model);
        world.ComingGrounds.Clear();
        var height = (int)(ScreenSpace.Height * ScreenSpace.Scale);
        if (_scene != SceneLoader.LoadCount)
            _sharpness.BeginScene(height);
        _scene = SceneLoader.LoadCount;
        if (_hasPicture && isSteady)
            _sharpness.NoteFrame(Raylib.GetFrameTime(), height);
        var sharpness = _sharpness.For(height);
        if (Camera.Main is { } main && FindGround(world, main) is { } ground)
            _grounds.Prepare(world, main, ground, (int)(height * sharpness), height);
        _isTakingPictures = true;
        _frame++;
        foreach (var camera in world.Cameras)
        {
            if (camera.IsDue(_frame))
                camera.Target?.Take(camera);
        }
        _isTakingPictures = false;

        if (!_hasPicture)
            return;
        _picture.Fit((int)(ScreenSpace.Width * ScreenSpace.Scale * sharpness), (int)(height * sharpness));
        _isSmall = sharpness < 1f;
        if (!_isRehearsed && FindGround(world, Camera.Main!) != null)
            Rehearse(world, Camera.Main!);
        _picture.Clear();
        _hasFlatEdges = world.Warnings.Count > 0 || IsAiming(world);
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
        if (IsBehind)
            OpenGl.Flush();
    }

    /// <summary>Shows the picture on the screen.</summary>
    public void Paint()
    {
        if (!_hasPicture)
            return;
        var size = ScreenSpace.Size * ScreenSpace.Scale;
        _finisher.Prepare(_picture, (int)size.Y, _hasFlatEdges);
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

    /// <summary>A picture was taken or read since then. Unless the game asked for it, that was part of the frame's drawing.</summary>
    public void NoteDrawing(Cost began)
    {
        if (!_isTakingPictures)
            _noteDrawing(Cost.Now - began);
    }

    public void Dispose()
    {
        _picture.Dispose();
        _nextPicture.Dispose();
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

    private static bool IsAiming(VisibleWorld world)
    {
        foreach (var camera in world.Cameras)
        {
            if (camera.Target == null && camera != Camera.Main) // it lights up who may be struck
                return true;
        }
        return false;
    }

    private static void ClearDepth()
    {
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    private void Rehearse(VisibleWorld world, Camera main)
    {
        _isRehearsed = true;
        var isSmall = _isSmall;
        _isSmall = true; // as it may become in the middle of a battle
        using (new Rehearsal(_lamps))
        {
            _picture.Clear();
            _picture.Begin(main.Viewport);
            Paint(world, main, main.View, _picture, main.Viewport, isCutOut: false);
            _effects.PaintVeil(Engine.Color.White, isHidden: true);
            _effects.PaintVeil(Engine.Color.White);
            PaintAlone(main, main.View.Aspect, _picture);
            _picture.End();
        }
        _isSmall = isSmall;
        _lamps.Collect(world);
    }

    private void Paint(VisibleWorld world, Camera camera, CameraView view, WorldPicture onto, ViewBox part, bool isCutOut)
    {
        var eye = new Eye(view, camera.FarClip);
        var ground = FindGround(world, camera);
        // Who is shown over the battle again, alone, stands in its light all the same.
        var light = (ground ?? (isCutOut || Camera.Main is not { } main ? null : FindGround(world, main)))?.Light ?? PlainLight;
        // What a second camera lights up on the ground stays under the feet of those whom the first has drawn.
        var isSecond = !isCutOut && camera != Camera.Main;
        if (!isSecond)
            ClearDepth();
        if (ground != null && camera == Camera.Main)
            _grounds.Paint(eye, light, _lamps, isCutOut);
        _effects.PaintGround(world, camera, eye, isHidden: isSecond, isCutOut);
        if (isSecond)
            ClearDepth();
        _models.Paint(world, camera, eye, light, _lamps, isCutOut);
        _ink.Paint(onto, part, eye, camera.FarClip, isCutOut);
        _models.PaintClear(eye, light, _lamps, isCutOut);
        _effects.Paint(world, camera, eye, isCutOut, leavesDepth: _isSmall && !_hasFlatEdges && !isCutOut);
    }
}
