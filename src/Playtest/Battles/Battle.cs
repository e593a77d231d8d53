using Quarnel.Desktop;

namespace Quarnel.Playtest;

/// <summary>Plays a plan from a new player's start of the game until its battle is over and left.</summary>
public sealed class Battle(BattlePlan plan)
{
    private bool _isClosed;

    public Chronicle Chronicle { get; } = new();

    public List<string> Faults { get; } = [];

    public GameWindow? Window { get; init; }

    /// <summary>Real seconds after which it is left as it stands.</summary>
    public int? Seconds { get; init; }

    /// <summary>Where <see cref="SoundNotes"/> go.</summary>
    public string? Sounds { get; init; }

    private static GameSystem Game => GameSystem.Instance;

    public static Task Enter(bool isRift, TestSetup setup) => TestSceneLoader.Enter(isRift ? "Rift" : "Defense", setup);

    public void Play()
    {
        using var profile = new Profile();
        PlaySession(profile, () => Enter(plan.IsRift, plan.Setup), Window == null ? plan.ClosingSecond : null);
        if (_isClosed)
            PlaySession(profile, Resume, closingSecond: null);
    }

    private void PlaySession(Profile profile, Func<Task> enter, int? closingSecond)
    {
        using var session = new Session(profile, plan.Seed, Faults) { FrameSeconds = plan.FrameSeconds, Window = Window };
        session.Play(async () =>
        {
            if (Window is { Meter: not null })
                await Wait.Until(() => !Window.IsPreparing); // for a player that ends during the logo and the lobby
            Chronicle.Follow().Forget();
            Referee.Watch(Chronicle).Forget();
            new InputScript(FrameLoop.Current).At(Seconds ?? double.MaxValue, Application.Quit);
            new InputScript(FrameLoop.Current).At(closingSecond ?? double.MaxValue, Close);
            var census = await Census.Take();
            using var notes = Sounds == null ? null : new SoundNotes(Sounds);
            await enter();
            await new ScriptedPlayer(plan.Manner, new Chance(plan.Seed)).PlayBattle();
            await census.CheckLeftovers();
        });
    }

    private void Close()
    {
        _isClosed = true;
        Application.Quit();
    }

    /// <summary>One that was closed over its result, or over the offer of a revival, is over.</summary>
    private Task Resume()
    {
        var (defense, rift) = (Game.UserData.DefenseModeSetting, Game.UserData.RiftModeSetting);
        if (defense.CanReconnect())
            defense.Resume();
        else if (rift.CanReconnect())
            rift.Resume();
        else if (!Chronicle.IsDecided)
            Log.Error("Closed in the middle of a battle, the game offers none to resume");
        return Task.CompletedTask;
    }
}
