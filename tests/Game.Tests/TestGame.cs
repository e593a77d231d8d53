namespace Quarnel.Game.Tests;

/// <summary>The running game without a window, with a player's folder of its own.</summary>
public sealed class TestGame : IDisposable
{
    private const float FrameSeconds = 1 / 60f;

    private readonly string _folder = Directory.CreateTempSubdirectory("quarnel").FullName;
    private readonly List<string> _errors = [];

    private TestGame()
    {
        TestTables.Ensure();
        Templates.AddFrom(typeof(GameSystem).Assembly);
        Templates.AddFrom(typeof(TestGame).Assembly);
        PlayerServices.Open(_folder);
        SponsorBroadcasts.Screen = static () => Task.FromResult(true);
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
    public static TestGame Open() => new();

    /// <summary>With the real tables, a new player, all systems started and an empty scene entered.</summary>
    public static TestGame Start()
    {
        var game = new TestGame();
        game.Await(game.System.Initialize());
        game.Await(game.System.Scene.ChangeScene<EmptyScene>());
        return game;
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
        PoolService.PoolClear(); // outlives the loop, and the next test would find this one's assets
        Loop.Dispose();
        PlayerServices.Open(Application.DataFolder);
        Log.Sink = null;
        Directory.Delete(_folder, recursive: true);
        Assert.Empty(_errors);
    }
}
