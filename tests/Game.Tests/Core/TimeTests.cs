/*
 * Checks what depends on the passing of time: the speed of the game, delayed calls, locks that are
 * released later and the watch over the window's shape. The tests set something up, run the game
 * for a stated time and compare. Several run for part of a change on purpose, so the durations and
 * the expected values belong together.
 */
namespace Quarnel.Game.Tests.Core;

public sealed class TimeTests
{
    [Fact]
    public void ANewChangeOfSpeedGoesOnFromWhereTheOldOneWas()
    {
        using var game = TestGame.Start();
        var speed = game.System.TimeScale;
        speed.SetTimeMultiplier("fast", 2f);
        speed.SetTimeScale(0f, 1f);
        game.Run(seconds: 0.5f);
        // The base falls from 1 to 0 within a second, so after half of it the base is 0.5, times
        // 2.
        Assert.Equal(1f, Time.Scale, 0.05f); // half of the base speed, doubled

        // Starts from the base of 0.5, not from 0 or 1. Halfway it has reached 0.75, which doubled
        // gives 1.5.
        speed.SetTimeScale(1f, 0.5f);
        game.Run(seconds: 0.25f);
        Assert.Equal(1.5f, Time.Scale, 0.1f);
        game.Run(seconds: 0.35f);
        Assert.Equal(2f, Time.Scale);
        speed.RemoveTimeMultiplier("fast");
        Assert.Equal(1f, Time.Scale);
    }

    [Fact]
    public void ASceneNeverInheritsAStandstill()
    {
        using var game = TestGame.Start();
        var speed = game.System.TimeScale;
        speed.SetTimeScale(0f, 0f);
        speed.SetLock("popup");
        speed.SetLock("popup");
        // Two locks and one unlock under the same key leave one lock, so setting the speed to 1
        // has no effect yet.
        speed.SetUnlock("popup");
        speed.SetTimeScale(1f, 0f);
        Assert.Equal(0f, Time.Scale);

        game.Await(game.System.Scene.ChangeScene<EmptyScene>());
        Assert.Equal(1f, Time.Scale);
        // Shows that the scene change dropped the lock itself and didn't merely reset the speed.
        speed.SetTimeScale(0.5f, 0f);
        Assert.Equal(0.5f, Time.Scale);
    }

    [Fact]
    public void DelayedCallsKnowTheirClock()
    {
        using var game = TestGame.Start();
        var calls = new List<string>();
        var delays = game.System.Coroutine;
        // A delay of no frames calls back before DelayFrame returns.
        delays.DelayFrame(0, () => calls.Add("at once"));
        Assert.Equal(["at once"], calls);

        game.System.TimeScale.SetTimeScale(0f, 0f);
        delays.DelaySeconds(0.5f, () => calls.Add("game"));
        delays.DelaySecondsRealtime(0.5f, () => calls.Add("real"));
        delays.StopCoroutine(delays.DelaySecondsRealtime(0.5f, () => calls.Add("stopped")));
        delays.DelayFrame(2, () => calls.Add("frames"));
        game.Run(seconds: 1f);
        // At speed 0 the frames and the real clock go on, while "game" waits. It gets its half
        // second after the speed is back at 1.
        Assert.Equal(["at once", "frames", "real"], calls);

        game.System.TimeScale.SetTimeScale(1f, 0f);
        game.Run(seconds: 0.6f);
        Assert.Equal("game", calls[^1]);
    }

    [Fact]
    public void AKeyGivesBackAllItsLocks()
    {
        using var game = TestGame.Open();
        var (act, move) = (new ObjectLock(), new ObjectLock());
        var stun = new ObjectLock.InstanceKey();
        act.Lock(stun);
        move.Lock("dead");
        var released = stun.AllUnlock(delay: 1f);
        game.Run(seconds: 0.5f);
        // Taken while the release is already waiting. It is freed all the same, but move stays
        // locked by "dead".
        move.Lock(stun);
        Assert.True(act.IsLock);

        game.Await(released);
        Assert.Equal((false, true, false), (act.IsLock, move.IsLock, move.HasLock(stun)));
    }

    [Fact]
    public void AResizeIsToldOnce()
    {
        using var game = TestGame.Start();
        var heard = new List<SystemEventParam>();
        game.System.SystemEvent.AddListener((param, _) => heard.Add(param));
        game.Await(game.System.Scene.ChangeScene<EmptyScene>()); // the watch ends and begins again
        var (window, aspect) = (ScreenSpace.WindowSize, Screen.AspectRatio);
        ScreenSpace.SetWindowSize(new Vector2(1000f, 500f));
        game.Run(seconds: 3f);
        // Restored before the assertion, so a failure doesn't leave the static window size
        // changed. No frame runs in between, so the way back isn't heard.
        ScreenSpace.SetWindowSize(window);

        // 1000 by 500 gives an aspect of 2.
        Assert.Equal([new AspectChanged(aspect, 2f)], heard);
    }
}
