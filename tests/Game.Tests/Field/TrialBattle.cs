namespace Quarnel.Game.Tests;

/// <summary>A battle as a start option opens it, with its real screen, and a hand on the mouse.</summary>
public sealed class TrialBattle : IDisposable
{
    private const int DrifterId = 5001;

    private TrialBattle(string scene, TestSetup? setup)
    {
        TreeDefinition.AddFrom(typeof(GameSystem).Assembly);
        Game = TestGame.Start();
        Dice.Seed(1);
        Game.Await(TestSceneLoader.Enter(scene, setup ?? new TestSetup { Squad = ["RifleMan"] }));
        System.InGameEvent.AddListener((type, args) => Events.Add((type, [.. args])));
    }

    public TestGame Game { get; }

    public GameSystem System => Game.System;

    public InGameModeBase Mode => System.InGameModeBase!;

    public Unit Troop => (Unit)Mode.SubUnits[0];

    public Rcr Rover => System.ActionActorContainer.GetAll<Rcr>().Single();

    /// <summary>All that the battle's bus has carried.</summary>
    public List<(InGameEventType Type, object[] Args)> Events { get; } = [];

    public static TrialBattle Open(string scene, TestSetup? setup = null) => new(scene, setup);

    /// <summary>Squad and rover on a field where nothing happens by itself.</summary>
    public static TrialBattle Quiet(TestSetup? setup = null)
    {
        var battle = Open("Test", setup);
        battle.Troop.Info.Reset();
        battle.Run(1f);
        return battle;
    }

    /// <summary>A defense battle whose first wave has just begun.</summary>
    public static TrialBattle Fighting(TestSetup? setup = null)
    {
        var battle = Open("Defense", setup);
        battle.Run(5f);
        battle.Mode.View.DeplyingForWaveView.SkipTimer();
        battle.Game.Await(Wait.Until(() => battle.Mode.IsPlay).AsTask());
        battle.Run(1f);
        return battle;
    }

    public static Vector2 OnScreen(Vector3 place) => ScreenSpace.FromWorld(place).AsVector2();

    public void Run(float seconds) => Game.Run(seconds);

    public int Count(InGameEventType type) => Events.Count(happened => happened.Type == type);

    public T Spawn<T>(int dataId, int team, float x, float z = 0f) =>
        (T)Mode.SpawnActor(new ActorSpawnInfo(Mode.EnemyPlayerId, dataId, 0, team, null), new Vector3(x, 0f, z));

    /// <summary>One who does nothing.</summary>
    public Unit Dummy(float x, float z = 0f)
    {
        var dummy = Spawn<Unit>(DrifterId, InGameModeBase.EnemyTeam, x, z);
        dummy.ActorBt!.Enabled = false;
        return dummy;
    }

    public void Move(Vector2 to) => Do(InputEvent.Move(to));

    public void Press(Vector2 at) => Do(InputEvent.Move(at), InputEvent.Press(Key.MouseLeft));

    public void LetGo() => Do(InputEvent.Release(Key.MouseLeft));

    public void Tap(Key key) => Do(InputEvent.Press(key), InputEvent.Release(key));

    public void Click(Vector2 at) => Do(InputEvent.Move(at), InputEvent.Press(Key.MouseLeft), InputEvent.Release(Key.MouseLeft));

    public void Dispose() => Game.Dispose();

    /// <summary>All within one frame, as a quick hand on a slow machine.</summary>
    private void Do(params InputEvent[] events)
    {
        foreach (var happened in events)
            Input.Post(happened);
        Game.Step();
        Game.Step();
    }
}
