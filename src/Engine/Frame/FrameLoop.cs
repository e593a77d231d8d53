using System.Diagnostics;
using Quarnel.Engine.Animation;
using Quarnel.Engine.Sound;
using Quarnel.Engine.Space;
using Quarnel.Engine.Trees;
using Quarnel.Engine.Waiting;
using Quarnel.Engine.World;

namespace Quarnel.Engine;

/// <summary>
/// Runs frames in the one order that everything counts on. There is one loop at a time; making a new one starts the
/// engine afresh, with or without a window.
/// </summary>
public sealed class FrameLoop : IDisposable
{
    // A real frame of 1/60 s must never lose its third step to rounding.
    private const float Tolerance = 1e-5f;

    private const float FramesPerSecond = 60f;

    // Of the time from picture to picture. Frames that take longer than they last would leave ever more to do for the next.
    private const float LargestShare = 1 / 3f;

    private readonly SynchronizationContext? _outerContext = SynchronizationContext.Current;
    private readonly FrameContext _context = new();
    private float _untilFixedStep;
    private double _frameCost;
    private TimeSpan _drawing;

    public FrameLoop()
    {
        DestroyAll(); // what a former loop has left
        Log.Reset();
        Time.Reset();
        Input.Reset();
        Application.Reset();
        SceneLoader.Reset();
        ObjectTree.Current = new ObjectTree();
        Waits = new WaitList();
        Routines = new RoutineList();
        Tweens = new TweenList();
        Streams = new FrameStreams();
        Trees = new TurnList<BehaviorTree>();
        Animators = new TurnList<Animator>();
        Contacts = new ContactFinder();
        Navigation = new Navigation();
        World = new VisibleWorld();
        Sounds = new SoundStage();
        Current = this;
        Interface = new InterfaceSystem();
        SynchronizationContext.SetSynchronizationContext(_context);
    }

    /// <summary>The loop that runs now.</summary>
    public static FrameLoop Current { get; private set; } = null!;

    public FrameStreams Streams { get; }

    public Navigation Navigation { get; }

    public InterfaceSystem Interface { get; }

    public VisibleWorld World { get; }

    public SoundStage Sounds { get; }

    /// <summary>When nothing of the game can act any more: the moment to save.</summary>
    public FrameStream AfterFrame { get; } = new();

    internal WaitList Waits { get; }

    internal RoutineList Routines { get; }

    internal TweenList Tweens { get; }

    internal TurnList<BehaviorTree> Trees { get; }

    internal TurnList<Animator> Animators { get; }

    internal ContactFinder Contacts { get; }

    /// <summary>One frame with its picture.</summary>
    public void Step(float realSeconds)
    {
        Time.PictureDelta = realSeconds;
        Step(realSeconds, isSeen: true);
    }

    /// <summary>
    /// All frames until the next picture. They are no longer where pictures are few, nor when everything runs faster: whoever
    /// has fired or arrived waits for the next frame, and the same battle would become harder.
    /// </summary>
    /// <param name="realSeconds">since the last picture</param>
    /// <param name="speed">how many times as fast everything runs</param>
    public void Advance(float realSeconds, float speed = 1f)
    {
        var frames = CountFrames(realSeconds, speed);
        var began = Stopwatch.GetTimestamp();
        Time.PictureDelta = realSeconds * speed;
        for (var left = frames; left > 0; left--)
        {
            Step(Time.PictureDelta / frames, isSeen: left == 1 || Application.IsQuitting);
            if (Application.IsQuitting)
                break;
        }
        _frameCost = (Stopwatch.GetElapsedTime(began) - _drawing).TotalSeconds / frames;
    }

    private void Step(float realSeconds, bool isSeen)
    {
        Time.FrameCount++;
        Time.RealDelta = realSeconds;
        Time.Delta = realSeconds * Time.Scale;
        Time.RealNow += realSeconds;
        Time.Now += Time.Delta;
        var hooks = ObjectTree.Current.Hooks;

        Input.Advance();
        Interface.TakeInput();
        hooks.RunStarts();
        RunFixedSteps(hooks);
        Streams.EveryFrame.Run();
        hooks.RunStarts();
        hooks.RunUpdates();
        Trees.Run(static it => it.Tick());
        Navigation.Run();
        Animators.Run(static it => it.Advance());
        Animators.Run(static it => it.ReportEvents());

        _context.RunPosted();
        Waits.RunDue();
        Routines.RunDue();
        Tweens.Run();
        _context.RunPosted();

        hooks.RunLateUpdates();
        World.Advance(isSeen);
        if (isSeen)
            Sounds.Advance(Time.PictureDelta); // they are heard with the picture: what began since then begins now
        Interface.LayOut();
        if (isSeen)
            Draw();
        Streams.FrameEnd.Run();
        Waits.RunEndOfFrame();
        Routines.RunEndOfFrame();
        _context.RunPosted();
        ObjectTree.Current.DestroyDoomed();
        Contacts.ReportLost();
        AfterFrame.Run();
    }

    /// <summary>Plays this many real seconds in frames of equal length.</summary>
    public void Run(float seconds, float frameSeconds = 1f / 60f)
    {
        var frames = (int)MathF.Round(seconds / frameSeconds);
        for (var i = 0; i < frames; i++)
            Step(frameSeconds);
    }

    /// <summary>What it keeps going, by sort. What a scene has added should be gone with the scene.</summary>
    public Dictionary<string, int> TakeCensus() => new()
    {
        ["waits"] = Waits.Count,
        ["routines"] = Routines.Count,
        ["tweens"] = Tweens.Count,
        ["behaviour trees"] = Trees.Count,
        ["listeners of the frame"] = Streams.EveryFrame.ListenerCount,
        ["listeners of the fixed step"] = Streams.EveryFixedStep.ListenerCount,
    };

    /// <summary>Destroys all objects and gives the thread back.</summary>
    public void Dispose()
    {
        Application.Quit(); // however it came: last words can tell the program's end from a scene's
        DestroyAll();
        SynchronizationContext.SetSynchronizationContext(_outerContext);
    }

    private static void DestroyAll()
    {
        // The scene goes before what it leans on. Last words can call something into being, but not for ever.
        for (var pass = 0; pass < 5; pass++)
        {
            ObjectTree.Current.DestroyScene();
            foreach (var root in ObjectTree.Current.AllRoots.Reverse().ToArray())
                root.DestroyNow();
        }
    }

    private int CountFrames(float realSeconds, float speed)
    {
        var (due, most) = (Math.Round(realSeconds * speed * FramesPerSecond), realSeconds * LargestShare);
        if (due * _frameCost > most)
            due = most / _frameCost;
        return Math.Max(Math.Max(1, (int)MathF.Ceiling(speed)), (int)due);
    }

    private void Draw()
    {
        var began = Stopwatch.GetTimestamp();
        Streams.Draw.Run();
        _drawing = Stopwatch.GetElapsedTime(began);
    }

    private void RunFixedSteps(ComponentHooks hooks)
    {
        _untilFixedStep += Time.Delta;
        while (_untilFixedStep >= Time.FixedStep - Tolerance)
        {
            _untilFixedStep -= Time.FixedStep;
            Contacts.BeginStep();
            hooks.RunFixedUpdates();
            Streams.EveryFixedStep.Run();
            Contacts.Run();
        }
        Time.FixedShare = Math.Max(0f, _untilFixedStep / Time.FixedStep);
    }
}
