namespace Quarnel.Engine;

/// <summary>
/// Those who get a turn in each frame, in the order of their numbers. Members may come, go and fall asleep while it is walked.
/// Most sleep most of the time (in a pool, between two skills), and after drawing a picture every look at an object is a trip
/// to main memory: so the list itself knows who is awake, and finds its members by number.
/// </summary>
internal sealed class TurnList<T> where T : class
{
    private Place[] _places = new Place[512];
    private int _used;
    private int _gaps;
    private int _walks;

    /// <param name="Member">null where one has left</param>
    private record struct Place(T? Member, int Number, bool IsAwake);

    public int Count => _used - _gaps;

    /// <param name="number">higher than all before</param>
    public void Add(int number, T member, bool isAwake)
    {
        if (_used == _places.Length)
            Array.Resize(ref _places, _used * 2);
        _places[_used++] = new Place(member, number, isAwake);
    }

    public void Remove(int number)
    {
        if (Find(number) is not (>= 0 and var at))
            return;
        _places[at] = new Place { Number = number };
        _gaps++;
    }

    /// <summary>One that wakes has its old place again. Nothing happens for a number that isn't listed.</summary>
    public void SetAwake(int number, bool isAwake)
    {
        if (Find(number) is >= 0 and var at)
            _places[at].IsAwake = isAwake;
    }

    /// <summary>Those who come meanwhile wait for the next run. A failure is logged and stops nobody else.</summary>
    public void Run(Action<T> turn)
    {
        _walks++;
        for (int at = 0, end = _used; at < end; at++)
        {
            try
            {
                RunFrom(ref at, end, turn);
            }
            catch (Exception failure)
            {
                Log.Error(failure);
            }
        }
        if (--_walks == 0 && _gaps > Count / 8)
            CloseGaps();
    }

    private void RunFrom(ref int at, int end, Action<T> turn)
    {
        for (; at < end; at++)
        {
            if (_places[at] is { IsAwake: true, Member: { } member })
                turn(member);
        }
    }

    private int Find(int number)
    {
        for (int low = 0, high = _used - 1; low <= high;)
        {
            var middle = (low + high) / 2;
            if (_places[middle].Number == number)
                return _places[middle].Member == null ? -1 : middle;
            if (_places[middle].Number < number)
                low = middle + 1;
            else
                high = middle - 1;
        }
        return -1;
    }

    private void CloseGaps()
    {
        var kept = 0;
        foreach (var place in _places.AsSpan(0, _used))
        {
            if (place.Member != null)
                _places[kept++] = place;
        }
        Array.Clear(_places, kept, _gaps);
        (_used, _gaps) = (kept, 0);
    }
}
