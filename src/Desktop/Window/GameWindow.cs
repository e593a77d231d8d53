using System.Numerics;
using Quarnel.Desktop.Interface;
using Quarnel.Desktop.Sound;
using Quarnel.Desktop.World;
using Quarnel.Engine;
using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop;

/// <summary>The game's window: runs the frames, draws the picture into it with letter boxes, reports what the player does.</summary>
public sealed class GameWindow : IDisposable
{
    private const int FramesPerSecond = 60;

    // After a stall (a dragged window, a debugger) the game goes on where it was instead of leaping ahead.
    private const float LongestFrameSeconds = 0.25f;

    private const int MillisecondsOfRest = 50;

    private readonly WindowInput _input;
    private readonly SoundPlayer _sounds = new();
    private readonly GarbageRounds _garbage = new();
    private readonly WorldRenderer _world;

    private readonly List<string> _pictureFiles = [];
    private readonly List<string> _lastPictureFiles = [];
    private Task? _preparing;
    private Cost _showing;
    private int _paintedScene;
    private int _tidiedScene;

    public GameWindow(string title, int width, int height)
    {
        using var screen = new LinuxScreen();
        NativeMemory.KeepWhatIsFreed();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // Always run: else the library would stop a minimised game before that could pause.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow);
        WindowOpening.Open(title, width, height);
        _input = new WindowInput();
        Raylib.SetExitKey(KeyboardKey.Null); // Escape belongs to the game
        Raylib.SetTargetFPS(FramesPerSecond);
        Raylib.SetWindowMinSize(640, 360);
        SetIcon();
        Application.CopyToClipboard = Raylib.SetClipboardText;
        Application.ReadClipboard = static () => Raylib.GetClipboardText_() ?? "";
        FitPicture();
        _world = new WorldRenderer(cost => Meter?.AddDrawing(cost));
    }

    public InterfacePainter? Interface { get; set; }

    public FrameMeter? Meter { get; set; }

    /// <summary>Over the whole screen, without a frame; the player switches it by key.</summary>
    public static bool IsFullScreen
    {
        get
        {
            var manager = WindowManager.Find();
            return manager?.IsFullScreen ?? Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        }
        set
        {
            if (value == IsFullScreen)
                return;
            var manager = WindowManager.Find();
            if (manager != null)
            {
                manager.IsFullScreen = value;
                return;
            }
            Raylib.ToggleBorderlessWindowed();
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow); // or whatever the player switches to would stay behind the game
        }
    }

    /// <summary>How many times as fast everything runs, to try things out.</summary>
    public float Speed { get; set; } = 1f;

    /// <summary>Runs on another core, once the first picture is shown: before, it would only hold that up.</summary>
    public Action? PrepareAhead { get; set; }

    /// <summary>Other cores still work ahead, and whatever happens for the first time may stall a frame.</summary>
    public bool IsPreparing => _preparing?.IsCompleted != true;

    private static bool IsEnding => Application.IsQuitting || Raylib.WindowShouldClose();

    /// <summary>Runs frames until the player closes the window or the game quits.</summary>
    public void Run(FrameLoop loop)
    {
        using var drawing = loop.Streams.Draw.Subscribe(Draw);
        RunFrame(loop);
        _tidiedScene = SceneLoader.LoadCount;
        ScreenSleep.Forbid();
        _preparing ??= Task.WhenAll(_world.ReadModelsAhead(), Task.Run(() => PrepareAhead?.Invoke()));
        while (!IsEnding)
        {
            var isMinimized = (bool)Raylib.IsWindowMinimized();
            RunFrame(loop); // then too: the game has to pause
            if (isMinimized)
                Rest();
        }

        _pictureFiles.AddRange(_lastPictureFiles);
        if (_pictureFiles.Count > 0)
            RunFrame(loop);
    }

    /// <summary>Writes what the next frame shows to a PNG file.</summary>
    public void TakePicture(string file) => _pictureFiles.Add(file);

    /// <summary>Writes what the very last frame shows to a PNG file.</summary>
    public void TakeLastPicture(string file) => _lastPictureFiles.Add(file);

    public void Dispose()
    {
        _sounds.Dispose();
        _world.Dispose();
        for (var frame = 0; frame < 2; frame++) // or the next window would unload textures of its own that have the same numbers
        {
            SpentTextures.Unload();
            DrawingOrders.Forget();
        }
        Raylib.CloseWindow();
    }

    private static void SetIcon()
    {
        if (OperatingSystem.IsMacOS() || Assets.FindFile("sprites/img_window_icon", ".png") is not { } path)
            return; // windows have none there
        var icon = Raylib.LoadImage(path);
        Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
    }

    private static void FitPicture()
    {
        var size = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (size != Vector2.Zero) // so Windows calls a minimised one, and for its return everything would be painted anew
            ScreenSpace.SetWindowSize(size);
    }

    /// <summary>Until the window is back. The library could wait by itself, but would not hear the system ask the game to quit.</summary>
    private static void Rest()
    {
        while (Raylib.IsWindowMinimized() && !IsEnding)
        {
            Thread.Sleep(MillisecondsOfRest);
            Raylib.PollInputEvents();
        }
    }

    private void RunFrame(FrameLoop loop)
    {
        Meter?.BeginFrame();
        var began = Cost.Now;
        FitPicture();
        _input.Report();
        // Before the events are taken: with the focus a held button is let go, and that must not end a drag as an order.
        Application.SetPaused(_input.IsFocusLost || !Input.HasFocus || Raylib.IsWindowMinimized());
        loop.Advance(Math.Clamp(Raylib.GetFrameTime(), 0f, LongestFrameSeconds), Speed);
        if (_tidiedScene != SceneLoader.LoadCount && _preparing != null)
            Tidy(); // before the new scene's music begins
        _sounds.Follow(loop.Sounds);
        if (OpenGl.IsSoftware)
            NativeMemory.WarmUp();
        _garbage.EndFrame((Cost.Now - began - _showing).Worked);
        Meter?.EndFrame();
    }

    /// <summary>Between two scenes nobody minds the pause, and the next one begins with nothing left to collect.</summary>
    private void Tidy()
    {
        _tidiedScene = SceneLoader.LoadCount;
        NativeMemory.GiveBackWhatIsFree(); // first too: the collector needs room to move things
        GC.Collect(1); // what the scene has built must age twice, or a collection in the battle moves it once more
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        NativeMemory.GiveBackWhatIsFree();
        NativeMemory.WarmUpSoon();
    }

    private void Draw()
    {
        SpentTextures.Unload();
        var isBehind = WorldRenderer.IsBehind;
        Show(preparesFirst: !isBehind);
        if (isBehind)
        {
            // Only now: the screen waits for all that was ordered before it. So other cores draw while the game goes on.
            var began = Cost.Now;
            Prepare();
            if (_paintedScene != SceneLoader.LoadCount && _preparing != null)
            {
                Paint(); // unseen: the driver compiles for it while the scene still loads
                OpenGl.Finish(); // or it would hold up the first frame that is seen
            }
            _paintedScene = SceneLoader.LoadCount;
            Meter?.AddDrawing(Cost.Now - began);
        }
    }

    private void Show(bool preparesFirst)
    {
        var began = Cost.Now;

        // Whatever fails in between: without EndDrawing the window would answer no more.
        Raylib.BeginDrawing();
        try
        {
            if (preparesFirst)
                Prepare();
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            Paint();
            foreach (var file in _pictureFiles)
                ScreenPicture.Save(file);
            _pictureFiles.Clear();
        }
        finally
        {
            var drawn = Cost.Now;
            Meter?.AddDrawing(drawn - began);
            DrawingOrders.Close();
            Raylib.EndDrawing();
            DrawingOrders.Forget();
            _showing = Cost.Now - drawn;
            Meter?.AddShowing(_showing);
        }
    }

    private void Prepare()
    {
        // In the background the system may slow a window down, and while its edge is dragged each frame draws the ground anew.
        _world.Prepare(VisibleWorld.Current, isSteady: !IsPreparing && Input.HasFocus && !Raylib.IsWindowResized());
        Interface?.Prepare();
    }

    private void Paint()
    {
        _world.Paint();
        if (Interface == null)
            return;
        CanvasView.Begin();
        try
        {
            Interface.Paint();
        }
        finally
        {
            CanvasView.End();
        }
        Interface.PaintComplaint();
    }
}
