namespace Quarnel;

/// <summary>
/// A list that may change while it is walked, from the last to the first. Each member has its turn once; who leaves
/// before it has none, and who joins waits for the next walk. Members are known by identity.
/// </summary>
public sealed class Roster<T> where T : class
{
    // Who leaves during a walk leaves a gap, so that nobody moves to a place that is still to come.
    private readonly List<T?> _places = [];
    private int _walks;
    private bool _hasGaps;

    public int Count { get; private set; }

    public bool Contains(T member) => PlaceOf(member) >= 0;

    public void Add(T member)
    {
        _places.Add(member);
        Count++;
    }

    public bool Remove(T member)
    {
        var place = PlaceOf(member);
        if (place < 0)
            return false;
        if (_walks > 0)
            (_places[place], _hasGaps) = (null, true);
        else
            _places.RemoveAt(place);
        Count--;
        return true;
    }

    public void Clear()
    {
        (Count, _hasGaps) = (0, true);
        for (var i = 0; i < _places.Count; i++)
            _places[i] = null;
        CloseGaps();
    }

    /// <summary>In the order of their coming.</summary>
    public T[] ToArray()
    {
        var members = new T[Count];
        var next = 0;
        foreach (var member in _places)
        {
            if (member != null)
                members[next++] = member;
        }
        return members;
    }

    public Walk GetEnumerator() => new(this);

    private int PlaceOf(T member)
    {
        for (var place = 0; place < _places.Count; place++)
        {
            if (ReferenceEquals(_places[place], member))
                return place;
        }
        return -1;
    }

    private void CloseGaps()
    {
        if (_walks > 0 || !_hasGaps)
            return;
        _places.RemoveAll(static member => member == null);
        _hasGaps = false;
    }

    public struct Walk : IDisposable
    {
        private readonly Roster<T> _roster;
        private int _place;

        internal Walk(Roster<T> roster)
        {
            (_roster, _place) = (roster, roster.Count == 0 ? 0 : roster._places.Count);
            roster._walks++;
        }

        public readonly T Current => _roster._places[_place]!;

        public bool MoveNext()
        {
            while (--_place >= 0)
            {
                if (_roster._places[_place] != null)
                    return true;
            }
            return false;
        }

        public readonly void Dispose()
        {
            _roster._walks--;
            _roster.CloseGaps();
        }
    }
}
