using Quarnel.Desktop;
using Quarnel.Desktop.Interface;
using Quarnel.Engine;
using Quarnel.Engine.Trees;
using UserData;
using Scene;

namespace Quarnel.Start;

/// <summary>One run of the program, from the first frame to the exit status.</summary>
public sealed class GameRun(StartOptions options)
{
    private const string FirstScene = nameof(Scene.Scenes.IntroScene);
    private const string FullScreenKey = "IsFullScreen";

    /// <summary>For a developer's tool that rides along in the real program: called before the first scene opens.</summary>
    public static event Action<GameWindow>? Starting;

    /// <summary>0 when nothing went wrong.</summary>
    public int Play()
    {
        using var profile = new RunProfile(options);
        using var log = new LogFile(Path.Combine(Application.DataFolder, "Logs"), options.IsVerbose);
        if (options.Language != null)
            GameSettingsDataController.LanguageOfRun = LocalizationManager.GetLocalizationType(options.Language);

        Gallery.Gallery.FirstPage = options.Page;
        TestSceneLoader.FirstSetup = options.Setup;

        // The window comes first and goes last: what the scenes have on the graphics card goes with them.
        using var window = OpenWindow(profile);
        window.PrepareAhead = static () => EarlyCompiler.Run(RecordRehearsal.Run, typeof(EventLog).Assembly);
        using var painter = new InterfacePainter();
        using var loop = new FrameLoop();
        (window.Interface, window.Speed, window.Meter) = (painter, options.Speed, options.HasFigures ? new FrameMeter() : null);
        if (options.Seed is { } seed)
            Dice.Seed(seed);

        using var signals = new QuitSignals();
        PlanActs(loop, window);
        Starting?.Invoke(window);
        if (profile.IsOurs)
        {
            GameWindow.IsFullScreen = PlayerServices.Preferences.GetBool(FullScreenKey);
            Bootstrap.GameStart.Open(options.Scene ?? FirstScene);
            window.Run(loop);
            PlayerServices.Preferences.SetBool(FullScreenKey, GameWindow.IsFullScreen);
        }
        else
        {
            Bootstrap.GameStart.RefuseSecondGame();
            window.Run(loop);
        }
        if (options.HasFigures)
            Console.WriteLine(window.Meter);
        return Log.ErrorCount == 0 ? 0 : 1;
    }

    /// <summary>That takes long, and meanwhile another core reads what the first picture needs.</summary>
    private GameWindow OpenWindow(RunProfile profile)
    {
        SoftwareDriver.ShareTheCores();
        var preparing = Task.Run(() => Prepare(profile));
        try
        {
            return new GameWindow("Quarnel", options.Size.Width, options.Size.Height);
        }
        finally
        {
            preparing.GetAwaiter().GetResult();
        }
    }

    private static void Prepare(RunProfile profile)
    {
        if (profile.IsOurs)
            _ = PlayerServices.Preferences;
        Templates.AddFrom(typeof(EventLog).Assembly);
        TreeDefinition.AddFrom(typeof(EventLog).Assembly);
        _ = SpriteNames.Table;
    }

    private void PlanActs(FrameLoop loop, GameWindow window)
    {
        var script = new InputScript(loop);
        foreach (var (second, act) in options.Acts)
            script.At(second, act);
        foreach (var (file, second) in options.Pictures)
        {
            if (second is { } due)
                script.At(due, () => window.TakePicture(file));
            else
                window.TakeLastPicture(file);
        }
        if (options.Seconds is { } end)
            script.At(end, Application.Quit);
    }
}
