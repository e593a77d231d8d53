/*
 * Pins down the order in which a BehaviorTree begins, ends and completes its tasks. Each test
 * grows a tree of scripted leaves through Grow, Do and Fail, steps the loop and mostly compares
 * Seen, in which a name is followed by + for begun, - for ended and a dot for the completion of
 * its tree. Grow keeps the tree in _tree, so a leaf's callback can stop, restart or destroy the
 * tree it runs in.
 */
using Quarnel.Engine.Trees;

namespace Quarnel.Engine.Tests;

public sealed class TreeTests : IDisposable
{
    private const float Frame = 1 / 60f;

    private readonly FrameLoop _loop = new();
    private readonly List<string> _seen = [];
    private BehaviorTree? _tree;

    private string Seen => string.Join(' ', _seen);

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void StartingRunsNoTaskAtOnceAndInstantTasksChain()
    {
        var tree = Grow(_ => new Sequence(Do("a"), new Selector(Fail("b"), Do("c")), Do("d")), isStarted: false);

        tree.Run();
        Assert.Empty(_seen);
        _loop.Step(Frame);

        // One step runs the whole tree: b fails, so the Selector goes on to c, whose success lets
        // the Sequence reach d. The dots follow after the last end, in the order of the
        // definition.
        Assert.Equal("a+ a- b+ b- c+ c- d+ d- a. b. c. d.", Seen);
        Assert.Equal(NodeStatus.Success, tree.Status);
        _loop.Step(Frame);
        Assert.Equal(NodeStatus.Success, tree.Status); // doesn't begin again by itself
    }

    /// <summary>
    /// The dispatch breaks off idle, and "pass on" sends an order while its own branch runs. That
    /// run completes first, and the order must last into the next one, where obey gets the 3 and
    /// succeeds. Idle returns in the run after that. Tasks that never began, such as obey in the
    /// first run, still hear the completion.
    /// </summary>
    [Fact]
    public void AnEventBreaksOffWhatRunsBelowAndIsNotLostInBetween()
    {
        var tree = Grow(its => new Selector(
            new OnEvent("ORDER", its.Int("Order"), Do("obey", () => its.Int("Order").Value < 3 ? null : NodeStatus.Success)),
            new OnEvent("DISPATCH", null, new Sequence(Do("pass on", () => { _tree!.SendEvent("ORDER", 3); return NodeStatus.Success; }))),
            Do("idle", () => NodeStatus.Running)));
        tree.RestartWhenComplete = true;
        _loop.Step(Frame);

        tree.SendEvent("DISPATCH");
        _loop.Run(4 * Frame);

        Assert.Equal("idle+ idle- pass on+ pass on- obey. pass on. idle. obey+ obey- obey. pass on. idle. idle+", Seen);
    }

    /// <summary>
    /// With goal 1 the task keeps running, as its update gives null. The second event has to break
    /// it off and begin it anew with goal 2, which succeeds. Idle lies outside the inner Selector,
    /// so the first event must reach across two levels.
    /// </summary>
    [Fact]
    public void AnOrderReachesNestedBranchesAndReplacesTheLastOne()
    {
        var tree = Grow(its => new Selector(
            new Selector(new OnEvent("FLEE", null, Do("flee")),
                new OnEvent("GO", its.Int("Goal"), Do("go", () => its.Int("Goal").Value == 1 ? null : NodeStatus.Success))),
            Do("idle", () => NodeStatus.Running)));
        _loop.Step(Frame);

        tree.SendEvent("GO", 1);
        _loop.Step(Frame);
        tree.SendEvent("GO", 2);
        _loop.Step(Frame);

        Assert.Equal("idle+ idle- go+ go- go+ go- flee. go. idle.", Seen);
    }

    /// <summary>What is broken off can end the actor: a skill that ends tells everybody, and somebody may answer with death.</summary>
    [Fact]
    public void NothingBeginsAfterABrokenOffTaskHasEndedItsTree()
    {
        // The event breaks off "last", whose end destroys the object. By then the event's branch
        // is already chosen, yet "never" must not begin.
        var tree = Grow(_ =>
            new Selector(new OnEvent("GO", null, Do("never")), Do("last", () => NodeStatus.Running, () => _tree!.Object.DestroyNow())));
        _loop.Step(Frame);

        tree.SendEvent("GO");
        _loop.Step(Frame);

        Assert.Equal("last+ last- never. last.", Seen);
    }

    [Fact]
    public void ATaskWithNothingToDoFailsAndTakesItsSistersAlong()
    {
        // Inactive from an update counts as failure. It ends the Together, which breaks off the
        // waiting sister, and the Selector goes on to "next".
        Grow(_ => new Selector(new Together(Do("wait", () => NodeStatus.Running), Do("watch", () => NodeStatus.Inactive)), Do("next")));

        _loop.Step(Frame);

        Assert.Equal("wait+ watch+ watch- wait- next+ next- wait. watch. next.", Seen);
    }

    [Fact]
    public void ATreeThatIsSwitchedOffWaitsForItsSwitch()
    {
        // Without StartWhenEnabled, switching on starts nothing by itself. What runs at the end is
        // the Restart that was asked for while the tree was off.
        var tree = Grow(_ => Do("act"), isStarted: false);
        tree.Enabled = false;
        tree.Restart();
        _loop.Step(Frame);
        Assert.Empty(_seen);

        tree.Enabled = true;
        _loop.Step(Frame);
        Assert.Equal("act+ act- act.", Seen);
    }

    [Theory]
    [InlineData("destroy", "", NodeStatus.Inactive)]
    [InlineData("stop", "", NodeStatus.Inactive)]
    [InlineData("restart", " kill+", NodeStatus.Running)]
    public void ATaskMayEndItsOwnTree(string how, string later, NodeStatus status)
    {
        var tree = Grow(_ => new Sequence(
            Do("kill", () =>
            {
                // On the first update the log holds only "kill+". After a restart it is longer,
                // and the task then just runs, or it would restart its tree again and again.
                if (_seen.Count > 1)
                    return NodeStatus.Running;
                if (how == "destroy")
                    _tree!.Object.DestroyNow();
                else if (how == "stop")
                    _tree!.Stop();
                else
                    _tree!.Restart();
                // Reached after the tree has been ended from within. This success must not carry
                // the Sequence on to "never".
                return NodeStatus.Success;
            }),
            Do("never")));

        _loop.Step(Frame);
        _loop.Step(Frame);

        Assert.Equal("kill+ kill- kill. never." + later, Seen);
        Assert.Equal(status, tree.Status);
    }

    /// <summary>
    /// ActorId is given before the definition is set and keeps its 7. Count falls back before the
    /// second run, so it ends at 1 and not 2, and Skill, given after the first run, is gone.
    /// </summary>
    [Fact]
    public void ARestartForgetsWhatARunLeftBehind()
    {
        var tree = Grow(its => Do("count", () =>
        {
            its.Int("Count").Value++;
            return NodeStatus.Success;
        }), before: its => its.Give("ActorId", new SharedInt { Value = 7 }));
        tree.ResetValuesOnRestart = true;
        _loop.Step(Frame);
        tree.Variables.Give("Skill", new SharedString { Value = "old" });

        tree.Restart();
        _loop.Step(Frame);

        Assert.Equal((7, 1, null),
            (tree.Variables.Int("ActorId").Value, tree.Variables.Int("Count").Value, tree.Variables.Text("Skill").Value));
    }

    /// <summary>
    /// Calls before ahead of setting the definition. ARestartForgetsWhatARunLeftBehind relies on
    /// this order, as only values given by then are expected to outlast a restart.
    /// </summary>
    private BehaviorTree Grow(Func<TreeVariables, Node> build, bool isStarted = true, Action<TreeVariables>? before = null)
    {
        _tree = new GameObject("unit").Add(new BehaviorTree { StartWhenEnabled = isStarted });
        before?.Invoke(_tree.Variables);
        _tree.Definition = new TreeDefinition("test", build);
        return _tree;
    }

    /// <summary>
    /// Without an update the task succeeds at once. An update that gives null means it is still
    /// running.
    /// </summary>
    private Task Do(string name, Func<NodeStatus?>? update = null, Action? end = null) =>
        new(name, _seen, update ?? (() => NodeStatus.Success)) { End = end };

    private Task Fail(string name) => new(name, _seen, () => NodeStatus.Failure);

    /// <summary>
    /// Inside this class the name Task means this leaf, not System.Threading.Tasks.Task.
    /// </summary>
    private sealed class Task(string name, List<string> seen, Func<NodeStatus?> update) : ActionNode
    {
        public Action? End { get; init; }

        protected override void OnStart() => seen.Add(name + "+");

        protected override NodeStatus OnUpdate() => update() ?? NodeStatus.Running;

        protected override void OnEnd()
        {
            // Logged before the callback, which may destroy the tree and so cause further entries.
            seen.Add(name + "-");
            End?.Invoke();
        }

        protected override void OnBehaviorComplete() => seen.Add(name + ".");
    }
}
