/*
 * Checks the life of objects and components: making them from templates, switching, destroying,
 * copying, running routines and moving them in the tree. An object given to Destroy lasts until
 * Step ends the frame, while DestroyNow acts at once. The components at the end serve as probes:
 * Mover hands its hooks to the test, LastWords destroys its object again from within its own end,
 * and Crate records what was in place when its hooks ran.
 */
using System.Numerics;

namespace Quarnel.Engine.Tests;

public sealed class ObjectTests : IDisposable
{
    private readonly FrameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void ATemplateIsFilledBeforeItsHooksRun()
    {
        Templates.AddFrom(typeof(Crate).Assembly);
        var closed = new GameObject("closed");
        closed.SetActive(false);

        var open = Templates.Make("Crate", new Vector3(1, 2, 3))!.Get<Crate>()!;
        // The name is found whatever its case. The parent is switched off, so no hook runs yet and
        // Seen stays empty.
        var hidden = Templates.Make("crate", parent: closed)!.Get<Crate>()!;

        Assert.Equal("lid at <1, 2, 3>; on", open.Seen);
        Assert.Equal("", hidden.Seen);
        closed.SetActive(true);
        Assert.Equal("lid at <0, 0, 0>; on", hidden.Seen);
    }

    [Fact]
    public void ADestroyedObjectCountsAsAbsent()
    {
        var thing = new GameObject();
        var part = thing.Add<Crate>();
        // Taken while the object lives, as the end of the frame has to cancel this same token.
        var gone = thing.DestroyToken;
        thing.Destroy();
        Assert.True(part.IsAlive()); // until the end of the frame

        _loop.Step(0.01f);

        Assert.False(part.IsAlive());
        Assert.False(thing.IsAlive());
        Assert.False(thing.Transform.IsAlive());
        Assert.False(((GameObject?)null).IsAlive());
        Assert.True(gone.IsCancellationRequested);
    }

    [Fact]
    public void LastWordsAreSpokenOnce()
    {
        var thing = new GameObject();
        var words = thing.Add(new LastWords());

        thing.DestroyNow();

        // The DestroyNow inside OnDestroy must find the end already under way, or the hook would
        // run again and raise Count.
        Assert.Equal((1, false), (words.Count, thing.IsAlive()));
    }

    [Fact]
    public void AFailureOfThoseWhoWaitForAnEndStopsNoOtherEnd()
    {
        var said = new List<string>();
        Log.Sink = (_, message) => said.Add(message);
        var (first, second) = (new GameObject(), new GameObject());
        // Runs when the token is cancelled at the end of the frame. The exception must cost one
        // line in the log and not the end of the second object.
        first.DestroyToken.Register(() => throw new InvalidOperationException("lost"));
        first.Destroy();
        second.Destroy();

        _loop.Step(0.01f);
        // The sink is static, so it is cleared before an assert can throw.
        Log.Sink = null;

        Assert.False(second.IsAlive());
        Assert.Single(said);
    }

    /// <summary>Each hook takes its component or object away while the tree is still being walked.</summary>
    [Fact]
    public void HooksThatMoveThingsLeaveNobodyOut()
    {
        var pool = new GameObject("pool");
        var parent = new GameObject("parent");
        pool.SetActive(false);
        // Both are off while the children are built, so the hooks first run during the walk that
        // SetActive(true) begins below.
        parent.SetActive(false);
        var stayers = new List<Mover>();
        for (var i = 0; i < 3; i++)
        {
            var child = new GameObject("child", parent);
            child.Add(new Mover { OnCreated = it => it.Remove() });
            child.Add(new Mover { OnEnabled = it => it.Remove() });
            // Takes the child out of parent.Children during the walk over it, where a plain index
            // would skip the next child. The pool is off too, so the child stays off there.
            stayers.Add(child.Add(new Mover { OnDisabled = it => it.Object.SetParent(pool) }));
        }

        parent.SetActive(true);
        Assert.All(stayers, stayer => Assert.True(stayer.IsOn));
        parent.SetActive(false);
        Assert.All(stayers, stayer => Assert.False(stayer.IsOn));
        Assert.Empty(parent.Children);
    }

    [Fact]
    public void SwitchingOffEndsRoutinesAtOnce()
    {
        var crate = new GameObject().Add<Crate>();
        var (steps, ends) = (0, 0);
        crate.StartRoutine(Count());
        Assert.Equal(1, steps); // the first step runs inside the start

        _loop.Step(0.01f);
        crate.Object.SetActive(false);
        // The iterator's body never begins here, so neither steps nor ends changes.
        Assert.True(crate.StartRoutine(Count()).IsOver); // nobody would end it
        crate.Object.SetActive(true);
        _loop.Step(0.01f);

        // One step in the start and one in the first Step. Switching the object on again doesn't
        // bring the routine back.
        Assert.Equal((2, 1), (steps, ends));

        IEnumerator<RoutineStep> Count()
        {
            try
            {
                while (true)
                {
                    steps++;
                    yield return RoutineStep.NextFrame;
                }
            }
            finally
            {
                // An iterator paused at its yield gets here only when it is disposed, so ends
                // shows that the routine was closed and not merely forgotten.
                ends++;
            }
        }
    }

    [Fact]
    public void FacingLeftIsInheritedAndMovingBetweenParentsKeepsThePlace()
    {
        var left = new GameObject("left");
        left.Transform.LocalScale = new Vector3(-1, 1, 1);
        left.Transform.Position = new Vector3(5, 0, 0);
        var gun = new GameObject("gun", left);
        gun.Transform.LocalPosition = new Vector3(1, 2, 0);

        // The parent's scale of -1 mirrors the offset: 5 - 1 = 4.
        Assert.Equal(new Vector3(4, 2, 0), gun.Transform.Position);
        Assert.Equal(-1, gun.Transform.Facing);

        gun.SetParent(null);
        Assert.Equal(new Vector3(4, 2, 0), gun.Transform.Position);
        Assert.Equal(-1, gun.Transform.Facing);
    }

    [Fact]
    public void AnElementFollowsItsParentsRectangle()
    {
        var canvas = new GameObject("canvas", isElement: true);
        canvas.Rect.Size = new Vector2(1920, 1080);
        var panel = new GameObject("panel", canvas, isElement: true);
        panel.Rect.Stretch(left: 100, top: 20, right: 300, bottom: 60);
        var corner = new GameObject("corner", panel, isElement: true);
        (corner.Rect.AnchorMin, corner.Rect.AnchorMax, corner.Rect.Pivot) = (Vector2.One, Vector2.One, Vector2.One);

        Assert.Equal(new Vector2(1520, 1000), panel.Rect.Size);
        // The panel's upper right corner, seen from the canvas's middle: 960 - 300 and 540 - 20.
        // On the smaller canvas it becomes 500 - 300 and 500 - 20.
        Assert.Equal(new Vector3(660, 520, 0), corner.Transform.Position);

        canvas.Rect.Size = new Vector2(1000, 1000);
        Assert.Equal(new Vector3(200, 480, 0), corner.Transform.Position);
        // Offsets are measured from the anchors, so the right and top margins are negative, and
        // they outlast the canvas's change of size.
        Assert.Equal((new Vector2(100, 60), new Vector2(-300, -20)), (panel.Rect.OffsetMin, panel.Rect.OffsetMax));
    }

    [Fact]
    public void ACopyPointsAtItsOwnParts()
    {
        Templates.AddFrom(typeof(Crate).Assembly);
        var original = Templates.Make("Crate")!;

        var copy = original.Clone().Get<Crate>()!;

        Assert.Same(copy.Object.Find("lid"), copy.Lid);
        Assert.NotSame(original.Find("lid"), copy.Lid);
        Assert.Same(copy, copy.Opened!.Target);
        copy.Closed!();
        Assert.False(copy.Lid!.ActiveSelf);
        Assert.True(original.Find("lid")!.ActiveSelf);
    }

    private sealed class Mover : Component
    {
        public Action<Component>? OnCreated { get; init; }

        public Action<Component>? OnEnabled { get; init; }

        public Action<Component>? OnDisabled { get; init; }

        protected override void OnCreate() => OnCreated?.Invoke(this);

        protected override void OnEnable() => OnEnabled?.Invoke(this);

        protected override void OnDisable() => OnDisabled?.Invoke(this);
    }

    private sealed class LastWords : Component
    {
        public int Count { get; private set; }

        protected override void OnDestroy()
        {
            Count++;
            Object.DestroyNow();
        }
    }

    [Template]
    private sealed class Crate : Component
    {
        public GameObject? Lid { get; private set; }

        public Action? Opened { get; private set; }

        public Action? Closed { get; private set; }

        public string Seen { get; private set; } = "";

        protected override void Build()
        {
            Lid = new GameObject("lid", Object);
            Opened = Open;
            // The lambda holds this local and not the crate, so a copy has to get its own lid
            // inside the closure too, or Closed would switch off the original's.
            var lid = Lid;
            Closed = () => lid.SetActive(false);
        }

        /// <summary>
        /// Assigns where OnEnable appends, so an OnEnable that came too early would lose its ";
        /// on". Without Build there is no lid and Seen stays empty.
        /// </summary>
        protected override void OnCreate() => Seen = Lid == null ? "" : $"{Lid.Name} at {Transform.Position}";

        protected override void OnEnable() => Seen += Lid == null ? "" : "; on";

        private void Open() => Lid?.SetActive(false);
    }
}
