/*
 * Enters a defense battle through the game's own scene change and drives it frame by frame from a
 * test. Enter starts the game, seeds the dice, builds the entry data and awaits the scene. From
 * then on all waiting goes through RunUntil, which checks a condition, acts and steps the loop
 * until the condition holds or the time is used up. PlayUntil plays by way of KillEnemies and
 * Answer, while WaitUntil just lets frames pass.
 */
namespace Quarnel.Game.Tests;

/// <summary>A defense battle in its real scene, with a player who answers whatever he is asked.</summary>
public sealed class TestRegion : IDisposable
{
    private const float FrameSeconds = 1 / 20f;

    private TestRegion(TestGame game) => Game = game;

    public TestGame Game { get; }

    public GameSystem System => Game.System;

    /// <summary>A revival brings another.</summary>
    public InGameModeDefense Mode => System.GetInGameMode<InGameModeDefense>()!;

    public DefenseModeSettings Saved => System.UserData.DefenseModeSetting.CopyData;

    public static TestRegion Enter(int troops = 2, int level = 0, int stage = 1, Action<DefenseModePlayerState>? equip = null, int seed = 1)
        => Enter(new TestSetup { Squad = ["RifleMan"], Level = level, Stage = stage }, seed, player =>
        {
            // The new list is complete before it is assigned, so each copy still comes from the
            // old first troop. Zero troops gives an empty list, and equip sees the final one.
            player.Troops = [.. Enumerable.Range(0, troops).Select(_ => player.Troops[0].Copy())];
            equip?.Invoke(player);
        });

    public static TestRegion Enter(TestSetup setup, int seed = 1, Action<DefenseModePlayerState>? equip = null)
    {
        var game = TestGame.Start();
        Dice.Seed(seed);
        game.System.UserData.Tutorial.AddClearedTutorial(TutorialType.All);
        var entry = TestEntry.ForDefense(setup);
        // Has to come before the scene change, which is handed the entry.
        equip?.Invoke(entry.DefenseModeSettings!.MyPlayerState);
        game.Await(game.System.Scene.ChangeScene<InGameDefenseScene, InGameDefenseScene.Data>(new() { EnterInGameData = entry }));
        return new TestRegion(game);
    }

    /// <summary>Lets time pass, and touches nothing.</summary>
    public void WaitUntil(Func<bool> isReached, float seconds = 60f) => RunUntil(isReached, seconds, static () => { });

    /// <summary>Starts each wave, takes the first of all offers and hears everybody out. Results and revivals are left open.</summary>
    /// <param name="slays">every enemy dies as it comes</param>
    public void PlayUntil(Func<bool> isReached, bool slays = true, float seconds = 900f) => RunUntil(isReached, seconds, () =>
    {
        if (slays)
            KillEnemies();
        Answer();
    });

    public void KillEnemies()
    {
        // The list is a snapshot, so a death that changes the container can't upset the loop.
        foreach (var enemy in System.ActionActorContainer.GetAll().Where(Mode.IsEnemyUnit).ToList())
            enemy.ForceKill();
    }

    public T WaitFor<T>() where T : BaseView
    {
        WaitUntil(() => System.Popup.Get<T>() is { IsShown: true });
        return System.Popup.Get<T>()!;
    }

    /// <summary>Goes back from the result, and from all that follows it.</summary>
    public void Leave<TResult>() where TResult : BaseView
    {
        WaitFor<TResult>();
        RunUntil(() => System.InGameScene == null, 60f, System.Popup.Back);
    }

    public void Dispose() => Game.Dispose();

    private void RunUntil(Func<bool> isReached, float seconds, Action act)
    {
        // A condition that already holds costs no frame. The limit is game time: 60 seconds are
        // about 1200 frames of 1/20.
        for (var left = seconds; !isReached(); left -= FrameSeconds)
        {
            if (left <= 0f)
                Assert.Fail($"It doesn't go on. Last heard:\n{string.Join('\n', Game.Lines.TakeLast(12))}");
            act();
            Game.Loop.Step(FrameSeconds);
        }
    }

    private void Answer()
    {
        var popups = System.Popup;
        // One popup is answered per frame, and the first match wins. Cells that aren't there yet
        // are passed over by the null checks and tried again a frame later. The timer is skipped
        // when no popup is open, so a result left open holds back the next wave.
        if (popups.Get<PopupSelectSubUnit>() is { } troops)
            troops.Object.GetInChildren<Cell_SubUnit>()?.OnClickToButton();
        else if (popups.Get<PopupTroopDropSelection>() is { IsShown: true } helpers)
            helpers.OnClickSubmit();
        else if (popups.Get<PopupMutationSelection>() is { IsShown: true } mutation)
            mutation.Close().Forget();
        else if (popups.Get<PopupSquadmodSelection>() is { } offer)
            offer.Object.GetInChildren<CellSquadModule>()?.OnClickToButton();
        else if (popups.Get<PopupDialogue>() is { } dialogue)
            dialogue.Object.GetInChildren<CustomButton>()?.OnPointerClick(null);
        else if (popups.GetPopupCount() == 0)
            Mode.View.DeplyingForWaveView.SkipTimer();
    }
}
