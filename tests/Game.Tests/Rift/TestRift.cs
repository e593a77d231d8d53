/*
 * Plays a rift run in simulated time for the tests. Enter seeds the dice, loads the scene and
 * calls PlayUntil, which repeats one round until its condition holds: kill the prey if asked,
 * answer a popup or skip the wait for the wave, step the game loop by a fixed frame. Between such
 * calls a test reads the mode's state through the properties. Disposing the run disposes the game
 * it was given.
 */
namespace Quarnel.Game.Tests;

/// <summary>A run in the rift in its real scene, with a player who takes the first of all offers but no expansion.</summary>
public sealed class TestRift(TestGame game) : IDisposable
{
    private const float FrameSeconds = 1 / 15f;
    private const int Drifter = 5001;

    public TestGame Game { get; } = game;

    public GameSystem System => Game.System;

    public InGameModeRiftInfiltration Mode => System.GetInGameMode<InGameModeRiftInfiltration>()!;

    public ExpansionSystem Expansions => Mode.MyPlayerState.ExpansionSystem!;

    public MiningMachine Machine => Mode.MiningMachine!;

    /// <summary>Is left alive when all others are slain.</summary>
    public IActionActor? Spared { get; set; }

    /// <summary>Ends when the first wave has begun.</summary>
    public static TestRift Enter(params Expansion[] expansions) => Enter(["RifleMan", "DronePilot"], expansions);

    /// <inheritdoc cref="Enter(Expansion[])"/>
    public static TestRift Enter(string[] squad, params Expansion[] expansions)
    {
        var rift = new TestRift(TestGame.Start());
        // Seeded before the scene loads, so that draws made while loading already follow the seed.
        Dice.Seed(1);
        rift.Game.Await(TestSceneLoader.Enter("Rift",
            new TestSetup { Squad = [.. squad], Level = 10, Expansions = expansions }));
        rift.PlayUntil(() => rift.Mode.IsPlay);
        return rift;
    }

    /// <param name="slays">every enemy dies as it comes</param>
    public void PlayUntil(Func<bool> isReached, bool slays = false)
    {
        // The limit counts game time, not real time: 300 s at 1/15 s a step is about 4500 steps. A
        // condition that already holds takes no step.
        for (var left = 300f; !isReached(); left -= FrameSeconds)
        {
            Assert.True(left > 0f, $"It doesn't go on. Last heard:\n{string.Join('\n', Game.Lines.TakeLast(12))}");
            // ToList ends the walk through the actors before the first one dies, since a death may
            // change the container.
            foreach (var enemy in System.ActionActorContainer.GetAll().Where(actor => slays && IsPrey(actor)).ToList())
                enemy.ForceKill();
            Answer();
            Game.Loop.Step(FrameSeconds);
        }
    }

    /// <summary>An enemy who does nothing and takes much.</summary>
    public IActionActor PlaceTarget(Vector3 fromMachine)
    {
        var enemy = Mode.SpawnActor(
            new ActorSpawnInfo(Mode.EnemyPlayerId, Drifter, 0, InGameModeBase.EnemyTeam, null), Machine.Position + fromMachine);
        enemy.SetCanAct(false, this, immediateCancelBt: true);
        enemy.Info.ExternalStatGroup.GetOrCreateStatContainer("test").SetValue(ExternalStatType.PerMaxHp, 100_000f);
        return enemy;
    }

    public void Dispose() => Game.Dispose();

    private bool IsPrey(IActionActor actor) => actor != Spared && Mode.IsEnemyUnit(actor);

    private void Answer()
    {
        // Only one branch runs per step, and the wait for the wave is skipped only when no popup
        // is left. A troop, expansion or mutation popup that isn't shown fails its pattern and
        // falls to the later branches.
        var popups = System.Popup;
        if (popups.Get<PopupTroopDropSelection>() is { IsShown: true } troops)
            troops.OnClickSubmit();
        else if (popups.Get<PopupSquadmodSelection>() is { } offer)
            offer.Object.GetInChildren<CellSquadModule>()?.OnClickToButton();
        else if (((BaseView?)popups.Get<PopupExpansionSelection>() ?? popups.Get<PopupMutationSelection>()) is { IsShown: true } declined)
            declined.Close().Forget();
        else if (popups.GetPopupCount() > 0)
            popups.Back();
        else
            System.InGameScene?.View.DeplyingForWaveView.SkipTimer();
    }
}
