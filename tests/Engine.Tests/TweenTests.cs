using System.Numerics;

namespace Quarnel.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly FrameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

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
        var pulses = 0;
        Pulse();

        Tween.KillAll(lamp, complete: true);
        Assert.Equal(2, pulses);

        void Pulse()
        {
            pulses++;
            Tween.Run(1f, static _ => { }, lamp).OnComplete(Pulse);
        }
    }

    [Fact]
    public void WhoWaitsForAMotionThatFailsGoesOn()
    {
        Log.Sink = (_, _) => { };
        var over = Tween.Run(0.1f, static _ => throw new InvalidOperationException("lost")).Over();
        _loop.Run(0.2f);
        Log.Sink = null;

        Assert.True(over.IsCompleted);
    }

    [Fact]
    public void ASequenceBeginsEachPartInItsTurn()
    {
        var door = new GameObject().Transform;
        var calls = new List<string>();
        Time.Scale = 0f;
        new TweenSequence(door)
            .Then(0.2f, () => Tween.MoveLocal(door, Vector3.UnitX, 0.2f))
            .Call(() => calls.Add("open"))
            .Wait(0.2f)
            .Then(0.2f, () => Tween.MoveLocal(door, Vector3.Zero, 0.2f))
            .Call(() => calls.Add("closed"))
            .InRealTime()
            .Run();

        _loop.Run(0.3f);
        Assert.Equal((1f, "open"), (door.LocalPosition.X, string.Join(' ', calls)));
        _loop.Run(0.4f);
        Assert.Equal((0f, "open closed"), (door.LocalPosition.X, string.Join(' ', calls)));
    }
}
