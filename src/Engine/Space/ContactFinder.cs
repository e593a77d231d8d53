using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarnel.Engine.Space;

/// <summary>
/// Finds once a fixed step which colliders touch and tells both sides when that begins and ends. Who is switched off
/// hears nothing more, not even of contacts found in the same step.
/// </summary>
internal sealed class ContactFinder
{
    /// <summary>Rounding must not part boxes whose shapes just touch.</summary>
    private const float Margin = 1e-3f;

    /// <summary>Room for a full field, so that the lists don't grow in the middle of a fight.</summary>
    private const int UsualMost = 512;

    private readonly List<Collider> _all = new(UsualMost);
    private readonly List<Edge> _edges = new(UsualMost);
    private readonly List<float> _lefts = new(UsualMost);
    private readonly Dictionary<long, Pair> _touching = new(UsualMost);
    private readonly Stack<Pair> _spare = [];
    private readonly List<Pair> _changes = [];
    private readonly List<Collider> _newcomers = [];
    private int _lastNumber;
    private int _step;
    private bool _hasLost;

    /// <summary>The box on the ground that a collider's way lies in.</summary>
    private readonly record struct Edge(float Right, float Near, float Far, int Index);

    private sealed class Pair
    {
        public Collider A { get; set; } = null!;

        public Collider B { get; set; } = null!;

        /// <summary>A collider gets a new number each time it is switched on: an old pair means its earlier life.</summary>
        public (int A, int B) Numbers { get; set; }

        public int SeenInStep { get; set; }

        public bool IsNew { get; set; }
    }

    public IReadOnlyList<Collider> All => _all;

    public void Add(Collider collider)
    {
        collider.Number = ++_lastNumber;
        _all.Add(collider);
        _newcomers.Add(collider);
    }

    /// <summary>Its contacts end without a word to itself; the others hear of it before the frame is over.</summary>
    public void Remove(Collider collider) => _hasLost |= _all.RemoveSame(collider);

    /// <summary>Ends the contacts of all that has gone. It can't wait for the next step: none comes while time stands still.</summary>
    public void ReportLost()
    {
        if (!_hasLost)
            return;
        _hasLost = false;
        foreach (var pair in _touching.Values)
        {
            if (!IsPresent(pair))
                _changes.Add(pair);
        }
        Report();
    }

    /// <summary>
    /// Before anything moves. Whatever came since the last step has been put in its place meanwhile: its way begins here.
    /// </summary>
    public void BeginStep()
    {
        foreach (var collider in _newcomers)
            collider.ForgetWay();
        _newcomers.Clear();
    }

    public void Run()
    {
        _step++;
        foreach (var collider in _all)
            (collider.Now, collider.Extent) = (collider.WorldCenter, collider.Bounds);
        foreach (var collider in _newcomers)
            collider.Before = collider.Now;
        FindPairs();
        foreach (var pair in _touching.Values)
        {
            if (pair.IsNew || pair.SeenInStep != _step)
                _changes.Add(pair);
        }
        foreach (var collider in _all)
            collider.Before = collider.Now;
        if (_changes.Count > 0)
            Report();
    }

    /// <summary>From left to right: only those whose boxes meet are looked at closely.</summary>
    private void FindPairs()
    {
        _edges.Clear();
        _lefts.Clear();
        for (var i = 0; i < _all.Count; i++)
        {
            if (_all[i] is not { HasContacts: true } collider)
                continue;
            var reach = collider.Extent.Reach;
            var (now, before) = (collider.Now, collider.IsSwept ? collider.Before : collider.Now);
            var (min, max) = (Vector3.MinNative(now, before), Vector3.MaxNative(now, before));
            _lefts.Add(min.X - reach);
            _edges.Add(new Edge(max.X + reach, min.Z - reach - Margin, max.Z + reach + Margin, i));
        }
        var lefts = CollectionsMarshal.AsSpan(_lefts);
        var edges = CollectionsMarshal.AsSpan(_edges);
        lefts.Sort(edges);
        for (var i = 0; i < edges.Length; i++)
        {
            var edge = edges[i];
            for (var j = i + 1; j < edges.Length && lefts[j] <= edge.Right; j++)
            {
                if (edges[j].Near <= edge.Far && edges[j].Far >= edge.Near)
                    Look(_all[edge.Index], _all[edges[j].Index]);
            }
        }
    }

    private void Look(Collider a, Collider b)
    {
        if (a.BodyObject == b.BodyObject || !Overlap.Test(a, b))
            return;
        if (a.Number > b.Number)
            (a, b) = (b, a);
        var numbers = (a.Number, b.Number);
        if (!_touching.TryGetValue(KeyOf(numbers), out var pair))
        {
            _touching[KeyOf(numbers)] = pair = _spare.Count > 0 ? _spare.Pop() : new Pair();
            (pair.A, pair.B, pair.Numbers, pair.IsNew) = (a, b, numbers, true);
        }
        pair.SeenInStep = _step;
    }

    private void Report()
    {
        _changes.Sort(static (x, y) => KeyOf(x.Numbers).CompareTo(KeyOf(y.Numbers)));
        foreach (var pair in _changes)
        {
            var isEnter = pair.IsNew;
            pair.IsNew = false;
            if (!isEnter)
                _touching.Remove(KeyOf(pair.Numbers));
            // Asked anew for each side: the first may switch off the second, or itself.
            if (!isEnter || IsPresent(pair))
                Tell(pair.A, pair.B, pair.Numbers.A, isEnter);
            if (!isEnter || IsPresent(pair))
                Tell(pair.B, pair.A, pair.Numbers.B, isEnter);
            if (!isEnter)
                _spare.Push(pair);
        }
        _changes.Clear();
    }

    private static long KeyOf((int A, int B) numbers) => ((long)numbers.A * int.MaxValue) + numbers.B;

    private static bool IsPresent(Pair pair)
        => pair.A.IsOn && pair.B.IsOn && pair.A.Number == pair.Numbers.A && pair.B.Number == pair.Numbers.B;

    private static void Tell(Collider own, Collider other, int number, bool isEnter)
    {
        if (!own.IsOn || own.Number != number)
            return;
        var contact = new Contact(own, other);
        var body = own.BodyObject;
        for (var at = own.Object; at != null; at = at.Parent)
        {
            for (var i = 0; i < at.Components.Count; i++)
            {
                if (at.Components[i] is IContactReceiver receiver)
                    Guard.Run((receiver, contact, isEnter), static it => Tell(it.receiver, it.contact, it.isEnter));
            }
            if (at == body)
                return;
        }
    }

    private static void Tell(IContactReceiver receiver, Contact contact, bool isEnter)
    {
        if (isEnter)
            receiver.OnContactEnter(contact);
        else
            receiver.OnContactExit(contact);
    }
}
