using Quarnel.Gallery;
using UserData;

namespace Quarnel.Game.Tests;

/// <summary>
/// A real battle on the real frame loop, without a window and without stages. The fight area is 17 by 7 with its middle at
/// zero. Its clock goes by its frames, so the same seed gives the same battle.
/// </summary>
public sealed class TestBattle : IDisposable
{
    private const float UsualFrame = 1 / 60f;

    private static readonly DateTime Noon = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    private readonly TestGame _game;
    private readonly float _frameSeconds;

    private TestBattle(TestGame game, Skirmish mode, float frameSeconds) => (_game, Mode, _frameSeconds) = (game, mode, frameSeconds);

    public Skirmish Mode { get; }

    public GameSystem System => _game.System;

    public FrameLoop Loop => _game.Loop;

    /// <summary>Nobody is there yet.</summary>
    public static TestBattle Start(int seed = 1, float frameSeconds = UsualFrame) => Start<EmptySkirmish>(seed, frameSeconds);

    /// <summary>Fifty against fifty.</summary>
    public static TestBattle StartFight(int seed) => Start<SkirmishScene>(seed, UsualFrame);

    public void Step() => Loop.Step(_frameSeconds);

    public void Run(float seconds)
    {
        for (var frames = MathF.Round(seconds / _frameSeconds); frames > 0f; frames--)
            Step();
    }

    /// <summary>Fails the test when it doesn't come to that in time.</summary>
    /// <returns>the seconds that it took</returns>
    public float RunUntil(Func<bool> isDone, float atMost = 30f)
    {
        var seconds = 0f;
        for (; !isDone(); seconds += _frameSeconds)
        {
            Assert.True(seconds < atMost, $"Not within {atMost} seconds");
            Step();
        }
        return seconds;
    }

    /// <summary>One of the squad, who fights and obeys.</summary>
    /// <param name="weapons">beside its first one, or in its place</param>
    public Unit Troop(int dataId, float x = 0f, float z = 0f, params WeaponInfo[] weapons) =>
        (Unit)Mode.Spawn(dataId, Skirmish.SquadTeam, new Vector3(x, 0f, z), 0, weapons);

    /// <summary>One who marches and fights.</summary>
    public Unit Enemy(int dataId, float x = 0f, float z = 0f, int level = 0) =>
        (Unit)Mode.Spawn(dataId, InGameModeBase.EnemyTeam, new Vector3(x, 0f, z), level);

    /// <summary>One whose main tree is off: it just stands there, even at 0 HP. Killed outright, it goes back to the pool.</summary>
    public Unit Spawn(int dataId, int team, float x = 0f, float z = 0f)
    {
        var unit = (Unit)Mode.Spawn(dataId, team, new Vector3(x, 0f, z));
        (unit.ActorBt!.Enabled, unit.IsSelfDestroy) = (false, false);
        return unit;
    }

    /// <summary>Gives the squad a module, or a further level of it.</summary>
    public void Give(SquadModuleType module) => Mode.MySquadModuleSystem!.Add(module, isReconnect: false);

    public void Order(IActionActor actor, BaseActorCommand command) => actor.ActorSystems.CommandSystem.ReserveCommand(command);

    /// <summary>All that happens of one kind from now on.</summary>
    public List<TEvent> Record<TEvent>() where TEvent : ActorEventParam
    {
        var heard = new List<TEvent>();
        System.ActorEvent.AddListener((happened, _) =>
        {
            if (happened is TEvent wanted)
                heard.Add(wanted);
        });
        return heard;
    }

    /// <summary>Leaves the battle for an empty scene.</summary>
    public void Leave() => _game.Await(System.Scene.ChangeScene<EmptyScene>());

    public List<string> TakeErrors() => _game.TakeErrors();

    public void Dispose()
    {
        Clock.UseMachineTime();
        _game.Dispose();
    }

    private static TestBattle Start<TScene>(int seed, float frameSeconds) where TScene : SkirmishScene
    {
        var game = TestGame.Start();
        Dice.Seed(seed);
        Clock.Use(static () => Noon.AddSeconds(Time.RealNow));
        game.Await(game.System.Scene.ChangeScene<TScene>());
        return new TestBattle(game, game.System.GetCurrentScene<TScene>()!.Skirmish, frameSeconds);
    }
}

/// <summary>The field without any fighters.</summary>
[Template]
public sealed class EmptySkirmish : SkirmishScene
{
    protected override int FightersPerSide => 0;
}
