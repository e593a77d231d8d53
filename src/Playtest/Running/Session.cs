using Quarnel.Desktop;

namespace Quarnel.Playtest;

/// <summary>The game from its start until it is closed. The same seed and the same script give the same session.</summary>
public sealed class Session : IDisposable
{
    /// <summary>As the window steps. In longer ones battles are harder: whoever has fired or decided waits for the next.</summary>
    public const float UsualFrameSeconds = 1 / 60f;

    private const int FramesPerRefreshInFights = 60;
    private const float IdleFrameSeconds = 1f;

    public static readonly DateTime UsualStartTime = new(2030, 1, 7, 9, 0, 0, DateTimeKind.Utc);

    private readonly Profile _profile;
    private readonly FrameLoop _loop;
    private double _idleUntil;
    private TimeSpan _leapt;

    /// <param name="faults">takes each error of the log, once</param>
    public Session(Profile profile, int seed, List<string> faults)
    {
        _profile = profile;
        (Application.DataFolder, Application.CloudFolder) = (profile.Folder, null);
        PlayerServices.Open(profile.Folder);
        _loop = new FrameLoop();
        Dice.Seed(seed);
        Clock.Use(() => StartTime.AddSeconds(Time.RealNow) + _leapt);
        Log.Sink = (level, message) =>
        {
            if (ShowsLog)
                Console.WriteLine($"{Time.RealNow,8:0.00} {(level == LogLevel.Info ? "" : $"{level}: ")}{message}");
            if (ShowsLog && level != LogLevel.Info)
                Console.WriteLine(Environment.StackTrace);
            if (level == LogLevel.Warning)
                Warnings?.Add(message.Split('\n')[0]);
            if (level == LogLevel.Error)
                faults.AddError(message);
        };
    }

    public static bool ShowsLog { get; set; }

    /// <summary>What the game's clock shows at the first frame.</summary>
    public DateTime StartTime { get; init; } = UsualStartTime;

    /// <summary>Begins as the program does, with the logo and with tutorials. Otherwise in an idle scene, and without them.</summary>
    public bool HasIntro { get; init; }

    /// <summary>Without a window.</summary>
    public float FrameSeconds { get; init; } = UsualFrameSeconds;

    public GameWindow? Window { get; init; }

    /// <summary>Takes the first line of each.</summary>
    public ISet<string>? Warnings { get; init; }

    /// <summary>Once in a process.</summary>
    public static void LoadContent()
    {
        Log.Sink = static (level, message) =>
        {
            if (level == LogLevel.Error)
                throw new InvalidDataException(message);
        };
        Templates.AddFrom(typeof(GameSystem).Assembly);
        Templates.AddFrom(typeof(Session).Assembly);
        TreeDefinition.AddFrom(typeof(GameSystem).Assembly);
        Bootstrap.Table.LoadAllCsv();
        _ = Config.ConfigAsset.Instance;
    }

    /// <summary>Starts all systems, and runs frames until the script is over or somebody quits.</summary>
    public void Play(Func<Task> script)
    {
        Follow(script).Forget();
        if (Window != null)
            Window.Run(_loop);
        else
            RunUnseen();
    }

    /// <summary>Lets time go by in long frames, which cost little.</summary>
    public ValueTask Idle(float seconds)
    {
        _idleUntil = Time.RealNow + seconds;
        return Wait.RealSeconds(seconds);
    }

    /// <summary>Moves the clock between two frames, as a machine that has slept does.</summary>
    public void Leap(TimeSpan time)
    {
        _leapt += time;
        Log.Info($"The clock leaps by {time}");
    }

    public void Dispose()
    {
        _loop.Dispose();
        PoolService.PoolClear(); // outlives the loop
        PlayerServices.Open(_profile.Folder); // writes what is left, and lets go of the files
    }

    private void RunUnseen()
    {
        while (!Application.IsQuitting)
        {
            // Nothing on the HUD of a running fight changes its place.
            _loop.Interface.FramesPerRefresh = GameSystem.Instance.InGameModeBase is { IsPlay: true } ? FramesPerRefreshInFights : 1;
            _loop.Step(Time.RealNow < _idleUntil ? IdleFrameSeconds : FrameSeconds);
        }
    }

    private async Task Follow(Func<Task> script)
    {
        try
        {
            Config.LocalConfigAsset.Instance.CanShowTutorial = HasIntro;
            await (HasIntro ? OpenIntro() : OpenIdleScene());
            await script();
        }
        finally
        {
            Application.Quit();
        }
    }

    /// <summary>Ends when the records can be read; the logo is still shown then.</summary>
    private static async Task OpenIntro()
    {
        Bootstrap.GameStart.Open(nameof(Scene.Scenes.IntroScene));
        await Wait.Until(static () => GameSystem.Instance.IsInitialized || Bootstrap.FailureScreen.IsShown);
        if (!GameSystem.Instance.IsInitialized)
            throw new InvalidOperationException("The game doesn't start");
    }

    private static async Task OpenIdleScene()
    {
        DesktopHelp.Start();
        SponsorBroadcasts.Screen = View.PopupSponsorBroadcast.Play;
        await GameSystem.Instance.Initialize();
        await GameSystem.Instance.Scene.ChangeScene<IdleScene>();
    }
}
