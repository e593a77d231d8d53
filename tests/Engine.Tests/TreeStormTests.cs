/*
 * Grows random trees, throws random acts at them and checks the log of each task after every
 * frame. Act and the witnesses call each other: a witness that is called may act, the act changes
 * a tree, and that can call further witnesses while the first call is still under way. _actsLeft
 * bounds this. Shapes, answers and acts draw from _chance, which is seeded anew for each round, so
 * the seed in a failure message tells which round to repeat.
 */
using Quarnel.Engine.Trees;

namespace Quarnel.Engine.Tests;

/// <summary>
/// Trees whose tasks stop, restart, switch off and destroy their own and each other's trees. No task may begin twice, go on
/// after its tree has ended, or miss its end.
/// </summary>
public sealed class TreeStormTests
{
    private readonly List<BehaviorTree> _trees = [];
    private readonly List<Witness> _witnesses = [];
    private Random _chance = new(0);
    private int _actsLeft;

    [Fact]
    public void NoTaskOutlivesItsTree()
    {
        for (var seed = 0; seed < 3000; seed++)
        {
            // Seeded before the trees grow, since their shape draws from it too.
            _chance = new Random(seed);
            _trees.Clear();
            _witnesses.Clear();
            using var loop = new FrameLoop();
            for (var i = 0; i < 3; i++)
            {
                var tree = new BehaviorTree
                {
                    RestartWhenComplete = _chance.Next(2) == 0,
                    Definition = new TreeDefinition("test", _ => Grow(depth: 3)),
                };
                _trees.Add(new GameObject().Add(tree));
            }
            for (var frame = 0; frame < 15; frame++)
            {
                // Filled up for each frame. Without a limit, acts and the callbacks they cause
                // could go on calling each other without end.
                _actsLeft = 20;
                Act();
                loop.Step(Time.FixedStep);
                foreach (var witness in _witnesses.Where(static witness => !witness.IsTrue))
                    Assert.Fail($"Seed {seed}, frame {frame}: a task has heard {witness.Heard} in a tree that is {witness.Tree.Status}");
            }
        }
    }

    private Node Grow(int depth)
    {
        // A leaf comes at depth 0, or earlier with a chance of 1 in 4, so at most three inner
        // nodes lie above a witness.
        if (depth == 0 || _chance.Next(4) == 0)
        {
            // The upper bound of Next is exclusive, so the answer is 1, 2 or 3 and never 0. One
            // call in eight leads to an act.
            var witness = new Witness(() => (NodeStatus)_chance.Next(1, 4), () => { if (_chance.Next(8) == 0) Act(); });
            _witnesses.Add(witness);
            return witness;
        }
        return _chance.Next(6) switch
        {
            0 => new Sequence(Grow(depth - 1), Grow(depth - 1)),
            1 => new Selector(Grow(depth - 1), Grow(depth - 1), Grow(depth - 1)),
            2 => new Together(TogetherEnd.FirstEnds, Grow(depth - 1), Grow(depth - 1)),
            3 => new Repeat(Grow(depth - 1), times: 2),
            4 => new When(new Coin(_chance), Grow(depth - 1)) { Interrupts = true, IsWatched = true },
            _ => new OnEvent("GO", null, Grow(depth - 1)),
        };
    }

    private void Act()
    {
        if (--_actsLeft < 0)
            return;
        // Destroyed trees stay in the list, so acts may hit them as well.
        var tree = _trees[_chance.Next(_trees.Count)];
        switch (_chance.Next(7))
        {
            case 0:
                tree.Stop();
                break;
            case 1:
                tree.Restart();
                break;
            case 2:
                tree.Enabled = !tree.Enabled;
                break;
            // Destroys in one of 35 acts (1/7 * 1/5). When the condition fails, the 3 goes to the
            // default and sends the event, as 4 to 6 do.
            case 3 when _chance.Next(5) == 0:
                tree.Object.DestroyNow();
                break;
            default:
                tree.SendEvent("GO");
                break;
        }
    }

    private sealed class Coin(Random chance) : ActionNode
    {
        protected override NodeStatus OnUpdate() => chance.Next(2) == 0 ? NodeStatus.Success : NodeStatus.Failure;
    }

    private sealed class Witness(Func<NodeStatus> answer, Action act) : ActionNode
    {
        /// <summary>+: begun, -: ended, a dot: its tree is complete.</summary>
        public string Heard { get; private set; } = "";

        /// <summary>
        /// Begun twice, ended twice, or complete without an end is false. A log that ends in + is
        /// true only while the tree runs: "+-.+" is fine in a running tree and wrong in a stopped
        /// one.
        /// </summary>
        public bool IsTrue =>
            !Heard.Contains("++") && !Heard.Contains("--") && !Heard.Contains("+.") && (!Heard.EndsWith('+') || Tree.IsRunning);

        protected override void OnAwake() => act();

        protected override void OnStart() => Hear("+");

        protected override NodeStatus OnUpdate()
        {
            act();
            return answer();
        }

        protected override void OnEnd() => Hear("-");

        protected override void OnBehaviorComplete() => Hear(".");

        private void Hear(string what)
        {
            // Noted before acting, because the act may end this very task and log its "-" within
            // this call.
            Heard += what;
            act();
        }
    }
}
