/*
 * Checks the registry of a started game: which systems it holds and in which order, how it reports
 * one that fails, and how it is found anew after its object is gone. Each test starts a game of
 * its own through TestGame and disposes it at the end.
 */
namespace Quarnel.Game.Tests.Core;

public sealed class GameSystemTests
{
    /// <summary>
    /// Type names in the order of SystemList. A system that is added, removed or moved must be
    /// changed here too, as the whole list is compared.
    /// </summary>
    private static readonly string[] Order =
    [
        "SceneController", "EventSystem", "ViewManager", "TimeScaleSystem", "InputManager", "EffectService", "EnterInGameSystem",
        "PopupSystem", "ToastMessageSystem", "MissionSystem", "CoroutineSystem", "RewardSystem", "WaitingScreenSystem",
        "SupplyRequestSystem", "RiftInfiltrationSystem", "TroopMakerSystem", "CurrencyAutoChargeSystem", "ScreenOrientationSystem",
        "UserDataSystem", "AdsSystem", "CouponManager",
    ];

    [Fact]
    public void AStartThatIsRepeatedLeavesEverythingOnce()
    {
        using var game = TestGame.Start();
        // Counted before the restart, so that a system that subscribes a second time shows up as a
        // higher number.
        var listeners = game.System.GameSystemEvent.ListenerCount;
        game.Restart();
        game.Await(game.System.Refresh());

        Assert.Equal(Order, game.System.SystemList.Select(system => system.GetType().Name));
        Assert.Equal(listeners, game.System.GameSystemEvent.ListenerCount);
        Assert.True(game.System.IsInitialized);
        Assert.Equal("GameSystem", game.System.Object.Name);
    }

    [Fact]
    public void AFailingSystemIsNamedAndEndsThePhase()
    {
        using var game = TestGame.Start();
        // Put first, so that it fails before the other systems have their turn. The error names
        // the type and the phase, Clear, though the method that throws is Release.
        game.System.SystemList.Insert(0, new BrokenSystem());

        var change = game.System.Scene.ChangeScene<EmptyScene>();

        Assert.Equal("no supplies", Record.Exception(() => game.Await(change))?.Message);
        Assert.Equal("BrokenSystem failed in Clear: no supplies", Assert.Single(game.TakeErrors()));
        // Taken out again before the game is disposed at the end of the test.
        game.System.SystemList.RemoveAt(0);
    }

    [Fact]
    public void WhoeverAskedBeforeFindsTheRegistryOfToday()
    {
        using var game = TestGame.Start();
        var asking = new Asking();
        var first = asking.GameSystem;
        first.Object.DestroyNow();

        Assert.NotSame(first, asking.GameSystem);
        Assert.True(asking.GameSystem.IsAlive());
    }

    [Fact]
    public void AlliesAreNamedByOneSideOnly()
    {
        using var game = TestGame.Start();
        var alliance = game.System.Alliance;
        alliance.AddAlliance(1, 100_000);
        // Everybody is allied with himself. Adding (1, 100000) holds from 1 to 100000 but not the
        // other way round.
        Assert.Equal((true, true, false), (alliance.IsAlliance(1, 1), alliance.IsAlliance(1, 100_000), alliance.IsAlliance(100_000, 1)));
        Assert.True(alliance.IsAlliance(7, 7)); // nobody has entered it: it stands alone, and the battle goes on
        alliance.RemoveAlliance(1, 100_000);
        Assert.False(alliance.IsAlliance(1, 100_000));
    }

    private sealed class Asking : GameSystemClass;

    private sealed class BrokenSystem : BaseSystem
    {
        public override Task Release() => throw new InvalidOperationException("no supplies");
    }
}
