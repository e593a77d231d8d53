/*
 * Checks where tweens bring a transform, when they call back and when they count as over. Each
 * test starts its tweens, then runs the loop for a set time or ends them early with Kill or
 * KillAll, and reads values on the way. Most motions checked midway are linear, so the expected
 * value is the share of time that has passed.
 */
using System.Numerics;

namespace Quarnel.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly FrameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Half of the second brings the door to 2 of 4. Kill(true) jumps to 4 and calls back,
    /// Kill(false) leaves it at 2 in silence. The second run shows that nothing goes on afterwards.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void OnlyACompletedTweenCallsBack(bool complete, bool called)
    {
        var door = new GameObject().Transform;
        var isDone = false;
        var tween = Tween.MoveLocal(door, new Vector3(4, 0, 0), 1f).With(Ease.Linear).OnComplete(() => isDone = true);

        _loop.Run(0.5f);
        Assert.Equal(2f, door.LocalPosition.X, 0.1f);
        tween.Kill(complete);
        _loop.Run(1f);

        Assert.Equal(called, isDone);
        Assert.Equal(complete ? 4f : 2f, door.LocalPosition.X, 0.1f);
    }

    [Fact]
    public void AMotionThatBeginsItselfAnewCanBeEnded()
    {
        var lamp = new GameObject();
        var move = Tween.Move(lamp.Transform, Vector3.One, 1f);
        var pulses = 0;
        Pulse();

        // Completing the pulse calls Pulse, which starts another tween on the same lamp. KillAll
        // must not complete that one too, or it would never return: one pulse from the start and
        // one from the completion make 2.
        Tween.KillAll(lamp, complete: true);
        Assert.Equal((2, true), (pulses, move.IsOver));

        void Pulse()
        {
            pulses++;
            Tween.Run(1f, static _ => { }, lamp).OnComplete(Pulse);
        }
    }

    [Fact]
    public void WhoWaitsForAMotionThatFailsGoesOn()
    {
        // Swallows what is logged about the failing step. It is taken away again below, since the
        // sink is not bound to this test's loop.
        Log.Sink = (_, _) => { };
        var over = Tween.Run(0.1f, static _ => throw new InvalidOperationException("lost")).Over();
        _loop.Run(0.2f);
        Log.Sink = null;

        Assert.True(over.IsCompleted);
    }

    [Theory]
    [InlineData(null)]
    [InlineData(true)]
    [InlineData(false)]
    public void MotionsInTurnBeginWhereTheLastOneEnded(bool? isCompletedEarly)
    {
        var door = new GameObject().Transform;
        var calls = new List<string>();
        // With the scale at 0, only InRealTime lets the motions advance.
        Time.Scale = 0f;
        var whole = Tween.InTurn(
            Tween.MoveLocal(door, Vector3.UnitX, 0.2f).With(Ease.Linear),
            Tween.Call(() => calls.Add("open")),
            Tween.Pause(0.2f),
            Tween.Together(Tween.MoveLocal(door, Vector3.Zero, 0.2f).With(Ease.Linear), Tween.Scale(door, 2f, 0.1f)),
            Tween.Call(() => calls.Add("closed"))).OnComplete(() => calls.Add("done")).InRealTime();

        // Out from 0 to 0.2, pause until 0.4, back until 0.6. At 0.1 the door is halfway out, and
        // 0.4 later halfway back, so X is 0.5 both times. Completing early puts it at 0 and makes
        // the calls in their order, while a plain kill leaves it at 0.5 without any.
        _loop.Run(0.1f);
        Assert.Equal(0.5f, door.LocalPosition.X, 0.01f);
        if (isCompletedEarly is { } complete)
            whole.Kill(complete);
        _loop.Run(isCompletedEarly == null ? 0.4f : 0f);
        Assert.Equal(isCompletedEarly == true ? 0f : 0.5f, door.LocalPosition.X, 0.01f);
        _loop.Run(1f);
        Assert.Equal(isCompletedEarly == false ? 0.5f : 0f, door.LocalPosition.X, 0.01f);
        Assert.Equal(isCompletedEarly == false ? "" : "open closed done", string.Join(' ', calls));
    }

    [Fact]
    public void PunchesAndShakesLeaveNothingBehind()
    {
        var star = new GameObject().Transform;
        // Each round starts after 0.1 seconds, while the punch of 0.35 and the shake of 0.3 before
        // it still run. If a new one took the displaced state for its rest, the star would not
        // come back to scale 1 and position 0.
        for (var i = 0; i < 3; i++)
        {
            Tween.PunchScale(star, 0.25f, 0.35f);
            Tween.Shake(star, 0.3f, Vector3.One);
            _loop.Run(0.1f);
        }
        _loop.Run(1f);

        Assert.Equal(0f, Vector3.Distance(Vector3.One, star.LocalScale), 0.0001f);
        Assert.Equal(0f, star.LocalPosition.Length(), 0.0001f);
    }

    [Fact]
    public void APathIsWalkedEvenlyThroughAllItsPoints()
    {
        var stone = new GameObject().Transform;
        Tween.Follow(stone, 1f, new Vector3(0, 0, 0), new Vector3(4, 3, 0), new Vector3(8, 0, 0)).With(Ease.Linear);
        var steps = new List<float>();
        var nearest = float.MaxValue;
        for (var last = stone.Position; steps.Count < 60; last = stone.Position)
        {
            _loop.Step(1 / 60f);
            steps.Add(Vector3.Distance(last, stone.Position));
            nearest = Math.Min(nearest, Vector3.Distance(stone.Position, new Vector3(4, 3, 0)));
        }

        Assert.Equal(new Vector3(8, 0, 0), stone.Position);
        // The straight lines between the points add up to 10, so a step is about 0.17 long. Even a
        // path right through the middle point can miss it by half a step, about 0.08.
        Assert.InRange(nearest, 0f, 0.1f);
        Assert.InRange(steps.Max() / steps.Min(), 1f, 1.1f);
    }
}
