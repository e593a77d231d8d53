namespace Quarnel.Engine.Space;

/// <summary>
/// Finds once a fixed step which colliders touch and tells both sides when that begins and ends. Who is switched off
/// hears nothing more, not even of contacts found in the same step.
/// </summary>
internal sealed class ContactFinder
{
    private readonly List<Collider> _all = [];
    private readonly List<Edge> _edges = [];
    private readonly Dictionary<(int, int), Pair> _touching = [];
    private readonly Stack<Pair> _spare = [];
    private readonly List<Pair> _changes = [];
    private readonly List<Collider> _newcomers = [];
    private int _lastNumber;
    private int _step;
    private bool _hasLost;

    private record struct Edge(float Left, float Right, Collider Collider);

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
    public void Remove(Collider collider) => _hasLost |= _all.Remove(collider);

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

    private void FindPairs()
    {
        _edges.Clear();
        foreach (var collider in _all)
        {
            if (!collider.HasContacts)
                continue;
            var reach = collider.Extent.Reach;
            var (now, before) = (collider.Now.X, collider.IsSwept ? collider.Before.X : collider.Now.X);
            _edges.Add(new Edge(Math.Min(now, before) - reach, Math.Max(now, before) + reach, collider));
        }
        _edges.Sort(static (a, b) => a.Left != b.Left ? a.Left.CompareTo(b.Left) : a.Collider.Number.CompareTo(b.Collider.Number));
        for (var i = 0; i < _edges.Count; i++)
        {
            var right = _edges[i].Right;
            for (var j = i + 1; j < _edges.Count && _edges[j].Left <= right; j++)
                Look(_edges[i].Collider, _edges[j].Collider);
        }
    }

    private void Look(Collider a, Collider b)
    {
        if (a.BodyObject == b.BodyObject || !Overlap.Test(a, b))
            return;
        if (a.Number > b.Number)
            (a, b) = (b, a);
        var numbers = (a.Number, b.Number);
        if (!_touching.TryGetValue(numbers, out var pair))
        {
            _touching[numbers] = pair = _spare.Count > 0 ? _spare.Pop() : new Pair();
            (pair.A, pair.B, pair.Numbers, pair.IsNew) = (a, b, numbers, true);
        }
        pair.SeenInStep = _step;
    }

    private void Report()
    {
        _changes.Sort(static (x, y) => x.Numbers.CompareTo(y.Numbers));
        foreach (var pair in _changes)
        {
            var isEnter = pair.IsNew;
            pair.IsNew = false;
            if (!isEnter)
                _touching.Remove(pair.Numbers);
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
