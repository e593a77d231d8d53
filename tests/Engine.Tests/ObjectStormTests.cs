/*
 * Runs 1500 seeded storms of random acts on a tree of objects and checks each component's record
 * of its hooks. Act changes something by chance; that may run a Witness's hook, which notes a
 * letter and may call Act again in the middle of the change. States are compared after each frame,
 * whole lives once the loop is disposed. All chance comes from _chance, so the seed in a failure's
 * message is enough to replay it.
 */
namespace Quarnel.Engine.Tests;

/// <summary>
/// Hooks that switch, move, make and destroy whatever they meet, in thousands of ways. Every component must still hear of its
/// life in order: created once, on and off in turn, destroyed once and last.
/// </summary>
public sealed class ObjectStormTests
{
    /// <summary>
    /// Destroyed objects stay in the list, so later acts fall on them too.
    /// </summary>
    private readonly List<GameObject> _objects = [];
    private readonly List<Witness> _witnesses = [];
    private Random _chance = new(0);
    private int _depth;

    [Fact]
    public void EverybodyHearsOfHisLifeInOrder()
    {
        for (var seed = 0; seed < 1500; seed++)
        {
            _chance = new Random(seed);
            _objects.Clear();
            _witnesses.Clear();
            using (var loop = new FrameLoop())
            {
                for (var i = 0; i < 6; i++)
                    Make();
                for (var frame = 0; frame < 15; frame++)
                {
                    Act();
                    loop.Step(Time.FixedStep);
                    foreach (var witness in _witnesses)
                        Assert.True(witness.IsTrue,
                            $"Seed {seed}, frame {frame}: {witness.Object.Name} has heard {witness.Heard}, but is on: {witness.IsOn}");
                }
            }
            // Empty is right for a component that never came to life. "c+-+-d" passes and "c+d"
            // doesn't: whoever is on must hear that he goes off before he is destroyed.
            Assert.All(_witnesses, witness => Assert.Matches("^(c(\\+-)*d)?$", witness.Heard));
        }
    }

    private void Make()
    {
        var made = new GameObject($"{_objects.Count}", _objects.Count > 0 && _chance.Next(3) > 0 ? Any() : null);
        // Listed before its witnesses are added, as their hooks may act on it at once.
        _objects.Add(made);
        for (var i = _chance.Next(3); i >= 0; i--)
            AddWitness(made);
    }

    private void AddWitness(GameObject thing)
    {
        var witness = new Witness { IsProvoked = () => _chance.Next(4) == 0, Act = Act };
        _witnesses.Add(witness);
        thing.Add(witness);
    }

    private GameObject Any() => _objects[_chance.Next(_objects.Count)];

    private void Act()
    {
        // Hooks call Act from within Act. Four deep is the limit, and past 60 objects no act does
        // anything, which keeps a storm finite.
        if (_depth > 3 || _objects.Count > 60)
            return;
        _depth++;
        var (thing, other) = (Any(), Any());
        switch (_chance.Next(9))
        {
            case 0:
            case 1:
                thing.SetActive(!thing.ActiveSelf);
                break;
            // Putting a thing below itself or its own descendants would close a ring, so such a
            // draw does nothing.
            case 2 when !IsBelow(other, thing):
                thing.SetParent(_chance.Next(2) == 0 ? null : other);
                break;
            case 3:
                thing.Destroy();
                break;
            case 4 when _chance.Next(3) == 0:
                thing.DestroyNow();
                break;
            case 5:
                Make();
                break;
            case 6:
                AddWitness(thing);
                break;
            case 7:
                thing.Get<Witness>()?.Remove();
                break;
            case 8 when thing.Get<Witness>() is { } witness:
                witness.Enabled = !witness.Enabled;
                break;
        }
        _depth--;
    }

    private static bool IsBelow(GameObject? thing, GameObject above)
    {
        while (thing != null && thing != above)
            thing = thing.Parent;
        return thing != null;
    }

    private sealed class Witness : Component
    {
        public required Func<bool> IsProvoked { get; init; }

        public required Action Act { get; init; }

        /// <summary>c: created, + and -: on and off, d: destroyed.</summary>
        public string Heard { get; private set; } = "";

        /// <summary>
        /// The last letter must agree with IsOn, and IsOn with what the flags call for.
        /// </summary>
        public bool IsTrue => IsOn == Heard.EndsWith('+') && IsOn == (!IsDestroyed && Enabled && Object.IsActive);

        protected override void OnCreate() => Hear("c");

        protected override void OnEnable() => Hear("+");

        protected override void OnDisable() => Hear("-");

        protected override void OnDestroy() => Hear("d");

        private void Hear(string what)
        {
            // Noted before acting, so that letters from nested acts follow the one that caused
            // them.
            Heard += what;
            if (IsProvoked())
                Act();
        }
    }
}
