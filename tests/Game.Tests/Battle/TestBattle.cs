using Quarnel.Engine.Trees;
using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

/// <summary>A real battle on the real frame loop, without a window: a flat field, the middle of it at zero.</summary>
public sealed class TestBattle : IDisposable
{
    private readonly TestGame _game;

    private TestBattle(TestGame game, Skirmish mode) => (_game, Mode) = (game, mode);

    public Skirmish Mode { get; }

    public GameSystem System => _game.System;

    public FrameLoop Loop => _game.Loop;

    /// <summary>Nobody is there yet.</summary>
    public static TestBattle Start(int seed = 1) => Start<EmptySkirmish>(seed);

    /// <summary>Fifty against fifty.</summary>
    public static TestBattle StartFight(int seed) => Start<SkirmishScene>(seed);

    public void Run(float seconds) => _game.Run(seconds);

    public void Step() => _game.Step();

    /// <summary>One who just stands there.</summary>
    public Fighter Spawn(int dataId, int team, float x = 0f, float z = 0f) => Mode.Spawn(dataId, team, new Vector3(x, 0f, z), tree: "");

    /// <summary>Leaves the battle for an empty scene.</summary>
    public void Leave() => _game.Await(System.Scene.ChangeScene<EmptyScene>());

    public List<string> TakeErrors() => _game.TakeErrors();

    public void Dispose() => _game.Dispose();

    private static TestBattle Start<TScene>(int seed) where TScene : SkirmishScene
    {
        if (Table.Actors.ItemMap.Count == 0)
            TestTables.Load();
        TreeDefinition.AddFrom(typeof(GameSystem).Assembly);
        var game = TestGame.Start();
        Dice.Seed(seed);
        game.Await(game.System.Scene.ChangeScene<TScene>());
        return new TestBattle(game, game.System.GetCurrentScene<TScene>()!.Skirmish);
    }
}

/// <summary>The field without any fighters.</summary>
[Template]
public sealed class EmptySkirmish : SkirmishScene
{
    protected override int FightersPerSide => 0;
}
