/*
 * Pins down what the rest of the game may rely on in a frame: the order of its phases, who takes
 * part when something is born, leaves or sleeps during one, and how waits and tasks return to it.
 * Each test has its own FrameLoop, steps it by hand and compares what was noted in _seen or a
 * counter. The last test guards the cost, as a steady frame must allocate nothing.
 */
using Quarnel.Engine.Space;
using Quarnel.Engine.Trees;

namespace Quarnel.Engine.Tests;

public sealed class FrameTests : IDisposable
{
    private const float Frame = 1 / 60f;

    private readonly FrameLoop _loop = new();
    private readonly List<string> _seen = [];

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void AFrameHasOneOrder()
    {
        var streams = _loop.Streams;
        // Subscribed in the reverse of the order expected, so that the phases and not the
        // subscriptions decide.
        streams.FrameEnd.Subscribe(() => _seen.Add("end"));
        streams.Draw.Subscribe(() => _seen.Add("draw"));
        streams.EveryFrame.Subscribe(() => _seen.Add("stream"));
        streams.EveryFixedStep.Subscribe(() => _seen.Add("fixed stream"));
        var thing = new GameObject();
        thing.Add(new BehaviorTree { Definition = new TreeDefinition("test", _ => new Speaker(_seen)) });
        thing.Add(new Recorder(_seen));
        // Both objects stand at the same place, so their boxes touch and the first fixed step
        // reports a contact.
        thing.Add(new BoxCollider());
        new GameObject().Add(new BoxCollider());
        WaitTwice().Forget();

        // Long enough for one fixed step of 0.02 s but not for two, so "fixed" appears once.
        _loop.Step(0.03f);

        Assert.Equal(
            ["start", "fixed", "fixed stream", "contact", "stream", "update", "tree", "waited", "late", "draw", "end", "end of frame"],
                _seen);

        async Task WaitTwice()
        {
            await Wait.NextFrame();
            _seen.Add("waited");
            await Wait.EndOfFrame();
            _seen.Add("end of frame");
        }
    }

    /// <summary>
    /// In the first case the newcomer misses the step it is born in, starts, and takes part in the
    /// second, hence a single "fixed". In the other it comes too late for the update and has only
    /// its late one.
    /// </summary>
    [Theory]
    [InlineData(true, "start fixed update late")] // born in the first of two fixed steps
    [InlineData(false, "start late")] // born after the updates
    public void WhoComesInTheMiddleOfAFrameStartsFirst(bool isInFixedStep, string expected)
    {
        if (isInFixedStep)
            _loop.Streams.EveryFixedStep.Subscribe(GiveBirth);
        else
            Tween.Call(GiveBirth);

        _loop.Step(2 * Time.FixedStep);

        Assert.Equal(expected, string.Join(' ', _seen));

        void GiveBirth()
        {
            // The stream calls this in both fixed steps, but only one recorder may be born.
            if (ObjectTree.Current.Find<Recorder>() == null)
                new GameObject().Add(new Recorder(_seen));
        }
    }

    [Fact]
    public void WhoLeavesAPhaseTakesNobodyAlong()
    {
        // Declared before it is assigned because the handler disposes its own subscription.
        // Leaving in the middle of the phase must not make the loop skip the next listener.
        IDisposable? first = null;
        first = _loop.Streams.FrameEnd.Subscribe(() => first!.Dispose());
        _loop.Streams.FrameEnd.Subscribe(() => _seen.Add("second"));

        _loop.Step(Frame);
        _loop.Step(Frame);

        Assert.Equal(["second", "second"], _seen);
    }

    [Fact]
    public void WhoWakesHasHisOldPlaceThoughOthersHaveLeft()
    {
        // In the first frame a and b are gone and d sleeps, which leaves "ce". In the second d is
        // back between c and e, though places before it have become free.
        var steps = "abcde".Select(name => _loop.Streams.EveryFrame.Subscribe(() => _seen.Add($"{name}"))).ToArray();
        steps[0].Dispose();
        steps[1].Dispose();
        steps[3].SetAwake(false);
        _loop.Step(Frame);

        // Waking a disposed subscription and disposing one twice must both do nothing.
        steps[0].SetAwake(true); // gone for good
        steps[1].Dispose();
        steps[3].SetAwake(true);
        _loop.Step(Frame);

        Assert.Equal("ce" + "cde", string.Concat(_seen));
    }

    /// <summary>
    /// There are 50 fixed steps to a second of game time, so double speed gives 100 in one real
    /// second and a halted game none.
    /// </summary>
    [Theory]
    [InlineData(1f, 50)]
    [InlineData(0f, 0)]
    [InlineData(2f, 100)]
    public void FixedStepsFollowGameTime(float scale, int steps)
    {
        var count = 0;
        _loop.Streams.EveryFixedStep.Subscribe(() => count++);
        Time.Scale = scale;

        _loop.Run(1f);

        Assert.Equal(steps, count);
    }

    [Fact]
    public void WhatIsCompleteGoesOnInTheSameCall()
    {
        var steps = 0;
        var result = new TaskCompletionSource<int>();
        // The first three waits are already complete, so the method runs straight through them
        // before Forget returns.
        Run().Forget();
        Assert.Equal(1, steps); // up to its first real wait

        result.SetResult(7);

        Assert.Equal(8, steps); // inside SetResult, with no frame between

        async Task Run()
        {
            await Task.CompletedTask;
            await Wait.Seconds(0);
            await Wait.Until(() => true);
            steps++;
            // The old value of steps is read before the wait, so the result is 1 + 7.
            steps += await result.Task;
            await Task.WhenAll(Task.CompletedTask, Wait.Frames(0).AsTask());
        }
    }

    [Theory]
    [InlineData(false, 0.5f, 61)] // half speed: one game second takes two real ones
    [InlineData(true, 0.5f, 31)]
    public void WaitsKnowTheirClock(bool isRealTime, float seconds, int frames)
    {
        Time.Scale = 0.5f;
        var task = isRealTime ? Wait.RealSeconds(seconds).AsTask() : Wait.Seconds(seconds).AsTask();

        // Makes frames - 2 steps: 59 of the 60 that half a game second takes at half speed. Two
        // more follow below, which leaves one frame for rounding.
        for (var i = 1; i < frames - 1; i++)
            _loop.Step(Frame);
        Assert.False(task.IsCompleted);
        _loop.Step(Frame);
        _loop.Step(Frame);
        Assert.True(task.IsCompletedSuccessfully);
    }

    [Fact]
    public void ACancelledWaitEndsInTheSameFrame()
    {
        using var ended = new CancellationTokenSource();
        var wasCancelled = false;
        WaitQuietly().Forget();
        var loud = Wait.NextFrame(ended.Token).AsTask();
        _loop.Streams.FrameEnd.Subscribe(ended.Cancel); // late in the frame, as a scene that ends does it

        // With neither game time nor real time passing, only the cancellation can end the wait of
        // 100 seconds.
        Time.Scale = 0f;
        _loop.Step(0f);

        // The cancel comes at the end of the frame, yet the waiting method has already gone on
        // when Step returns.
        Assert.True(wasCancelled);
        Assert.False(loud.IsCanceled); // was over before
        Assert.True(Wait.NextFrame(ended.Token).AsTask().IsCanceled);

        // Quietly turns the cancellation into true instead of an exception.
        async Task WaitQuietly() => wasCancelled = await Wait.Seconds(100, ended.Token).Quietly();
    }

    [Fact]
    public void WhatFinishesElsewhereComesBackIntoTheFrame()
    {
        var threads = new List<int>();
        Run().Forget();

        var patience = 0;
        // The other thread needs real time, so the loop sleeps between steps. It gives up after
        // 500 of them, and the comparison below then fails instead of the test hanging.
        while (threads.Count < 2 && patience++ < 500)
        {
            Thread.Sleep(1);
            _loop.Step(Frame);
        }

        Assert.Equal([Environment.CurrentManagedThreadId, Environment.CurrentManagedThreadId], threads);

        async Task Run()
        {
            threads.Add(Environment.CurrentManagedThreadId);
            await Task.Run(() => Thread.Sleep(2));
            // Would be the id of a pool thread if the method didn't return to the loop after its
            // wait.
            threads.Add(Environment.CurrentManagedThreadId);
        }
    }

    [Fact]
    public void AFailureStopsNobodyElse()
    {
        var failures = new List<string>();
        Log.Sink = (_, message) => failures.Add(message);
        _loop.Streams.EveryFrame.Subscribe(() => throw new InvalidOperationException("first"));
        _loop.Streams.EveryFrame.Subscribe(() => _seen.Add("second"));

        _loop.Step(Frame);
        _loop.Step(Frame);
        // The sink is shared by the whole process, so it is put back before the checks, where a
        // failure would skip it.
        Log.Sink = null;

        Assert.Equal(["second", "second"], _seen);
        Assert.All(failures, failure => Assert.Contains("first", failure));
        // One failure per frame: the listener that threw stays subscribed and is called again.
        Assert.Equal(2, failures.Count);
    }

    [Fact]
    public void ASteadyFrameMakesNoGarbage()
    {
        // A hundred moving parents with a child each, so changes of position that reach down the
        // tree are measured too.
        for (var i = 0; i < 100; i++)
            new GameObject("gun", new GameObject().Add(new Idler()).Object);
        KeepWaiting().Forget();
        // A second of warming up, in which lists may grow and code is compiled for the first time;
        // neither belongs to a steady frame.
        _loop.Run(1f);

        // Counts this thread alone, so what others allocate meanwhile doesn't disturb the result.
        var before = GC.GetAllocatedBytesForCurrentThread();
        _loop.Run(1f);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        static async Task KeepWaiting()
        {
            while (true)
                await Wait.Seconds(0.1f);
        }
    }

    private sealed class Idler : Component
    {
        protected override void OnUpdate() => Transform.Position += new System.Numerics.Vector3(Time.Delta, 0, 0);
    }

    private sealed class Speaker(List<string> seen) : ActionNode
    {
        protected override void OnStart() => seen.Add("tree");
    }

    private sealed class Recorder(List<string> seen) : Component, IContactReceiver
    {
        public void OnContactEnter(Contact contact) => seen.Add("contact");

        /// <summary>
        /// Left empty so that only the beginning of a contact enters the order.
        /// </summary>
        public void OnContactExit(Contact contact) { }

        protected override void OnStart() => seen.Add("start");

        protected override void OnFixedUpdate() => seen.Add("fixed");

        protected override void OnUpdate() => seen.Add("update");

        protected override void OnLateUpdate() => seen.Add("late");
    }
}
