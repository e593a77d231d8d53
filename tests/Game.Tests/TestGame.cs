namespace Quarnel.Game.Tests;

/// <summary>The running game without a window, with a player's folder of its own.</summary>
public sealed class TestGame : IDisposable
{
    private const float FrameSeconds = 1 / 60f;

    private readonly string? _ownFolder;
    private readonly List<string> _errors = [];
    private SavedProgress? _progress;

    private TestGame(string? folder = null)
    {
        TestTables.Ensure();
        Templates.AddFrom(typeof(GameSystem).Assembly);
        Templates.AddFrom(typeof(TestGame).Assembly);
        Engine.Trees.TreeDefinition.AddFrom(typeof(GameSystem).Assembly);
        PlayerServices.Open(folder ?? (_ownFolder = Directory.CreateTempSubdirectory("quarnel").FullName));
        SponsorBroadcasts.Screen = static () => Task.FromResult(true);
        Config.LocalConfigAsset.Instance.CanShowTutorial = false;
        Loop = new FrameLoop();
        Log.Sink = (level, message) =>
        {
            Lines.Add(message);
            if (level == LogLevel.Error)
                _errors.Add(message);
        };
    }

    public FrameLoop Loop { get; }

    /// <summary>All that the log has said.</summary>
    public List<string> Lines { get; } = [];

    public GameSystem System => GameSystem.Instance;

    /// <summary>Before anything has started.</summary>
    /// <param name="folder">Where the player's data lies and stays; else in a new one that goes with the test.</param>
    public static TestGame Open(string? folder = null) => new(folder);

    /// <summary>With the real tables, a new player, all systems started and an empty scene entered.</summary>
    public static TestGame Start()
    {
        var game = new TestGame();
        game.Restart();
        return game;
    }

    /// <summary>Forgets all that wasn't saved, as the player's next start does.</summary>
    public void Restart()
    {
        Await(System.Initialize());
        Await(System.Scene.ChangeScene<EmptyScene>());
        _progress = new SavedProgress();
    }

    public void Run(float seconds) => Loop.Run(seconds);

    public void Step() => Loop.Step(FrameSeconds);

    /// <summary>Runs frames until the task is over.</summary>
    public void Await(Task task)
    {
        for (var frames = 0; !task.IsCompleted; frames++)
        {
            Assert.True(frames < 10_000, "It takes for ever");
            Step();
        }
        task.GetAwaiter().GetResult();
    }

    public T Await<T>(Task<T> task)
    {
        Await((Task)task);
        return task.GetAwaiter().GetResult();
    }

    /// <summary>The errors so far, which then don't count against the test.</summary>
    public List<string> TakeErrors()
    {
        var taken = _errors.ToList();
        _errors.Clear();
        return taken;
    }

    public void Dispose()
    {
        var unsaved = _progress?.FindUnsaved();
        PoolService.PoolClear(); // outlives the loop, and the next test would find this one's assets
        Loop.Dispose();
        PlayerServices.Open(Application.DataFolder);
        Log.Sink = null;
        if (_ownFolder != null)
            Directory.Delete(_ownFolder, recursive: true);
        Assert.True(_errors.Count == 0, string.Join('\n', _errors.Distinct().Take(5)));
        Assert.Null(unsaved);
    }
}
