/*
 * Tries out engine behaviour across several areas: allocation in a steady scene, task helpers, R3
 * streams and timers, and collider contacts. Most tests append short words to _seen, from
 * callbacks or from the small components and tree nodes at the end, and compare the joined text,
 * which checks order and number at once. Time passes only when a test steps the loop. Logged
 * errors land in the same list, so an unexpected one breaks the comparison too.
 */
using System.Numerics;
using Quarnel.Engine.Animation;
using Quarnel.Engine.Space;
using Quarnel.Engine.Trees;
using Quarnel.Engine.World;
using R3;

namespace Quarnel.Engine.Tests;

public sealed class Scratch : IDisposable
{
    private const float Frame = 1 / 60f;
    private readonly FrameLoop _loop = new();
    private readonly List<string> _seen = [];
    private string Seen => string.Join(' ', _seen);

    /// <summary>
    /// Keeps the first line of an error, since the stack trace below it would differ between
    /// machines.
    /// </summary>
    public Scratch() => Log.Sink = (l, m) => { if (l == LogLevel.Error) _seen.Add("ERR " + m.Split('\n')[0]); };

    public void Dispose() { _loop.Dispose(); Log.Sink = null; }

    /// <summary>
    /// A scene in which nothing new happens must not allocate, or the garbage collector would
    /// interrupt play. The first four seconds let buffers and pools reach their size; the two after
    /// them are measured.
    /// </summary>
    [Fact]
    public void SteadyCrowdNoGarbage()
    {
        _loop.Navigation.AddArea(Vector3.Zero, new Vector3(40, 0, 40));
        for (var i = 0; i < 100; i++)
        {
            var unit = new GameObject("unit" + i);
            // Ten by ten units, two apart: unit 37 stands at x = 7 * 2 - 10 = 4 and z = 3 * 2 - 10
            // = -4.
            unit.Transform.Position = new Vector3((i % 10) * 2 - 10, 0, (i / 10) * 2 - 10);
            unit.Add(new Body());
            unit.Add(new CapsuleCollider { Radius = 0.3f });
            var agent = unit.Add(new NavAgent());
            unit.Add(new Animator { Clips = new ClipSet("x", [new Clip("run", 0.5f, true, [new ClipEvent(0.1f, "Step", "")])]) }).Play("run");
            unit.Add(new ParticleView(new Emitter(Figure.Disc) { Rate = 20f, Life = 0.3f }));
            unit.Add(new TrailView());
            // Nobody sends GO and Ask always fails, so the selector stays with Go, and neither Say
            // adds to the list during the measurement.
            unit.Add(new BehaviorTree
            {
                RestartWhenComplete = true,
                Definition = new TreeDefinition("t", its => new Selector(new OnEvent("GO", null, new Say("go", _seen)), new When(new Ask(), new Say("x", _seen)) { Interrupts = true }, new Go(agent))),
            });
        }
        Tween.Run(0.5f, static _ => { }).Loop();
        _loop.Run(4f);
        // Counts this thread alone; what other threads allocate would go unnoticed.
        var before = GC.GetAllocatedBytesForCurrentThread();
        _loop.Run(2f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// No frame is stepped between SetResult and the check, so the awaiting method must continue
    /// inside SetResult itself.
    /// </summary>
    [Fact]
    public void OrCancelledGoesOnInTheSameCall()
    {
        using var cts = new CancellationTokenSource();
        var tcs = new TaskCompletionSource();
        Run().Forget();
        tcs.SetResult();
        Assert.Equal("done", Seen);
        async System.Threading.Tasks.Task Run() { await tcs.Task.OrCancelled(cts.Token); _seen.Add("done"); }
    }

    /// <summary>
    /// Quietly hands the cancellation back as the first value of a pair, so the await doesn't
    /// throw.
    /// </summary>
    [Fact]
    public void GenericQuietly()
    {
        using var cts = new CancellationTokenSource();
        var tcs = new TaskCompletionSource<int>();
        Run().Forget();
        tcs.SetCanceled();
        Assert.Equal("True", Seen);
        async System.Threading.Tasks.Task Run() { var (c, r) = await tcs.Task.Quietly(); _seen.Add(c.ToString()); }
    }

    [Fact]
    public void Streams()
    {
        using var life = new CancellationTokenSource();
        Observable.EveryUpdate().Subscribe(_ => { _seen.Add("a"); throw new InvalidOperationException("x"); }).RegisterTo(life.Token);
        _loop.Streams.EveryFrame.Subscribe(() => _seen.Add("b")).RegisterTo(life.Token);
        Observable.EveryUpdate().Where(_ => true).Subscribe(_ => _seen.Add("c")).RegisterTo(life.Token);
        _loop.Step(Frame);
        _loop.Step(Frame);
        // The failing subscriber neither stops the ones after it nor loses its own subscription:
        // it is called and logged again in the second frame. Order follows subscription, across
        // both ways to subscribe.
        Assert.Equal("a ERR System.InvalidOperationException: x b c a ERR System.InvalidOperationException: x b c", Seen);
        life.Cancel();
        _loop.Step(Frame);
        // Four entries in each of two frames make 8; the frame after the cancellation adds none.
        Assert.Equal(8, _seen.Count);
    }

    /// <summary>
    /// At half speed the timer's 0.5 seconds need one real second: after 0.9 only 0.45 have passed,
    /// after 1.05 it is 0.525. The interval then adds ten ticks in 1.02 seconds, which with the "t"
    /// makes 11.
    /// </summary>
    [Fact]
    public void Timers()
    {
        Time.Scale = 0.5f;
        Observable.Timer(TimeSpan.FromSeconds(0.5)).Subscribe(_ => _seen.Add("t"));
        _loop.Run(0.9f);
        Assert.Equal("", Seen);
        _loop.Run(0.15f);
        Assert.Equal("t", Seen);
        Time.Scale = 1;
        using var i = Observable.Interval(TimeSpan.FromSeconds(0.1)).Subscribe(_ => _seen.Add("i"));
        _loop.Run(1.02f);
        Assert.Equal(11, _seen.Count);
    }

    [Fact]
    public void ObservableValue()
    {
        var points = new ReactiveProperty<float>(3);
        points.Subscribe(v => _seen.Add(v.ToString()));
        // Setting the value it already has notifies nobody, so there is no second 3.
        points.Value = 3;
        points.Value = 4;
        Assert.Equal("3 4", Seen);
    }

    [Fact]
    public void ForgetOfFailureLogsOnce()
    {
        Fail().Forget();
        _loop.Step(Frame);
        // One more frame after the failure shows that it isn't reported again.
        _loop.Step(Frame);
        Assert.Equal("ERR System.InvalidOperationException: x", Seen);
        async System.Threading.Tasks.Task Fail() { await Wait.NextFrame(); throw new InvalidOperationException("x"); }
    }

    [Fact]
    public void RadiusGrowsContact()
    {
        var a = new GameObject(); a.Add(new Ear { Seen = _seen });
        var c = a.Add(new CapsuleCollider { Radius = 0.2f });
        var b = new GameObject(); b.Transform.Position = new Vector3(1, 0, 0);
        b.Add(new CapsuleCollider { Radius = 0.2f });
        _loop.Run(0.1f);
        Assert.Equal("", Seen);
        // The centres are 1 apart. Radii of 0.2 and 0.2 reach 0.4 and don't touch; 1 and 0.2 reach
        // 1.2. The new radius must count without the object being moved.
        c.Radius = 1f;
        _loop.Run(0.1f);
        Assert.Equal("enter", Seen);
        // Destroying the other object has to end the contact as moving it away would.
        b.Destroy();
        _loop.Run(0.1f);
        Assert.Equal("enter exit", Seen);
    }

    [Fact]
    public void LaserBox()
    {
        // stretched between two points on the ground at 45 degrees
        var (from, to) = (new Vector3(0, 0, 0), new Vector3(4, 0, 4));
        var laser = new GameObject();
        var way = to - from;
        laser.Transform.Position = (from + to) / 2;
        // The minus turns the box's x axis towards positive z, here by 45 degrees; without it the
        // beam would lie across the wrong diagonal.
        laser.Transform.Euler = new Vector3(0, -Rotations.Degrees(MathF.Atan2(way.Z, way.X)), 0);
        // The box is 1 long, so scaling x by the distance, about 5.66, makes it reach from one
        // point to the other.
        laser.Transform.LocalScale = new Vector3(way.Length(), 1, 1);
        laser.Add(new Ear { Seen = _seen });
        laser.Add(new BoxCollider { Size = new Vector3(1, 2, 0.2f) });
        Put(3, 3); // on it
        // About 1.41 from the beam's middle line, while half its width and the radius reach only
        // 0.1 + 0.3 = 0.4.
        Put(3, 1); // beside
        Put(1, 3); // beside
        _loop.Run(0.1f);
        Assert.Equal("enter", Seen);
        void Put(float x, float z) { var o = new GameObject(); o.Transform.Position = new Vector3(x, 0, z); o.Add(new CapsuleCollider { Radius = 0.3f }); }
    }

    private sealed class Go(NavAgent agent) : ActionNode
    {
        private float _x = 5;
        protected override NodeStatus OnUpdate()
        {
            // Turns back whenever the agent has no path, so it walks between x = -5 and 5.
            // Returning Running keeps the tree from completing and restarting.
            if (!agent.HasPath) { _x = -_x; agent.TryGoTo(new Vector3(_x, 0, agent.Transform.Position.Z)); }
            return NodeStatus.Running;
        }
    }

    private sealed class Ask : ConditionNode
    {
        protected override NodeStatus OnUpdate() => NodeStatus.Failure;
    }

    private sealed class Ear : Component, IContactReceiver
    {
        /// <summary>
        /// Replaced by the test's own list, so that contacts appear in the same trace as the rest.
        /// </summary>
        public List<string> Seen = [];
        public void OnContactEnter(Contact contact) => Seen.Add("enter");
        public void OnContactExit(Contact contact) => Seen.Add("exit");
    }

    private sealed class Say(string name, List<string> seen) : ActionNode
    {
        protected override void OnStart() => seen.Add(name + "+");
        protected override NodeStatus OnUpdate() => NodeStatus.Success;
    }
}
