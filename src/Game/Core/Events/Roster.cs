namespace Quarnel;

/// <summary>What a member of a <see cref="Roster{T}"/> can be there for, beside one topic.</summary>
public static class Topic
{
    public const int All = int.MinValue;
    public const int None = int.MaxValue;
}

/// <summary>
/// A list that may change while it is walked, from the last to the first. Each member has its turn once; who leaves
/// before it has none, and who joins waits for the next walk. Members are known by identity.
/// </summary>
public sealed class Roster<T> where T : class
{
    // Who leaves during a walk leaves a gap, so that nobody moves to a place that is still to come.
    private (T? Member, int Topic)[] _places = [];
    private int _used;
    private int _walks;

    public int Count { get; private set; }

    public bool Contains(T member) => PlaceOf(member) >= 0;

    public void Add(T member, int topic = Topic.All)
    {
        if (_used == _places.Length)
            Array.Resize(ref _places, Math.Max(4, _used * 2));
        _places[_used++] = (member, topic);
        Count++;
    }

    /// <summary>It keeps its place.</summary>
    public void ChangeTopic(T member, int topic)
    {
        if (PlaceOf(member) is >= 0 and var place)
            _places[place].Topic = topic;
    }

    public bool Remove(T member)
    {
        var place = PlaceOf(member);
        if (place < 0)
            return false;
        if (_walks == 0)
        {
            Array.Copy(_places, place + 1, _places, place, --_used - place);
            place = _used;
        }
        _places[place] = default;
        Count--;
        return true;
    }

    public void Clear()
    {
        _places.AsSpan(0, _used).Clear();
        Count = 0;
        CloseGaps();
    }

    /// <summary>In the order of their coming.</summary>
    public T[] ToArray()
    {
        var members = new T[Count];
        var next = 0;
        foreach (var (member, _) in _places.AsSpan(0, _used))
        {
            if (member != null)
                members[next++] = member;
        }
        return members;
    }

    /// <summary>Those who are there for all topics.</summary>
    public Walk GetEnumerator() => For(Topic.All);

    /// <summary>Those who are there for that topic or for all.</summary>
    public Walk For(int topic) => new(this, topic);

    private int PlaceOf(T member)
    {
        for (var place = 0; place < _used; place++)
        {
            if (ReferenceEquals(_places[place].Member, member))
                return place;
        }
        return -1;
    }

    private void CloseGaps()
    {
        if (_walks > 0 || _used == Count)
            return;
        var kept = 0;
        for (var place = 0; place < _used; place++)
        {
            if (_places[place].Member != null && kept++ != place)
                _places[kept - 1] = _places[place];
        }
        _places.AsSpan(kept.._used).Clear();
        _used = kept;
    }

    public struct Walk : IDisposable
    {
        private readonly Roster<T> _roster;
        private readonly int _topic;
        private int _place;

        internal Walk(Roster<T> roster, int topic)
        {
            (_roster, _topic, _place) = (roster, topic, roster._used);
            roster._walks++;
        }

        public readonly T Current => _roster._places[_place].Member!;

        public readonly Walk GetEnumerator() => this;

        public bool MoveNext()
        {
            var places = _roster._places;
            for (var place = _place - 1; place >= 0; place--)
            {
                if (places[place] is { Member: not null, Topic: var topic } && (topic == Topic.All || topic == _topic))
                {
                    _place = place;
                    return true;
                }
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
