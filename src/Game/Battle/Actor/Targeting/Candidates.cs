using System.Runtime.InteropServices;

namespace Quarnel;

/// <summary>
/// The actors that a search still considers. Searches run all the time, so the lists are used again: dispose one when you
/// are done with it. Who forgets that loses nothing but the list.
/// </summary>
public sealed class Candidates : List<IActionActor>, IDisposable
{
    private static readonly Stack<Candidates> Spare = [];

    private readonly List<(float Key, int Place, IActionActor Actor)> _ranks = [];

    private bool _isSpare;

    private Candidates()
    {
    }

    /// <summary>Whether nobody will look beyond the first: then ordering only brings the best one there.</summary>
    public bool IsOnlyFirstWanted { get; set; }

    public static Candidates Rent()
    {
        if (!Spare.TryPop(out var list))
            return new Candidates();
        list._isSpare = false;
        return list;
    }

    /// <summary>Leaves those for whom it is true, in their order.</summary>
    /// <param name="it">what the test needs, so that it captures nothing</param>
    public Candidates Keep<T>(T it, Func<IActionActor, T, bool> isWanted)
    {
        var kept = 0;
        var actors = CollectionsMarshal.AsSpan(this);
        foreach (var actor in actors)
        {
            if (isWanted(actor, it))
                actors[kept++] = actor;
        }
        RemoveRange(kept, Count - kept);
        return this;
    }

    /// <summary>Smallest key first; equal ones keep their order.</summary>
    public Candidates OrderBy<T>(T it, Func<IActionActor, T, float> key)
    {
        if (IsOnlyFirstWanted)
            return BringForward(it, key);
        _ranks.Clear();
        for (var i = 0; i < Count; i++)
            _ranks.Add((key(this[i], it), i, this[i]));
        _ranks.Sort(static (a, b) => a.Key != b.Key ? a.Key.CompareTo(b.Key) : a.Place.CompareTo(b.Place));
        for (var i = 0; i < Count; i++)
            this[i] = _ranks[i].Actor;
        _ranks.Clear();
        return this;
    }

    public void Dispose()
    {
        if (_isSpare)
            return;
        Clear();
        (_isSpare, IsOnlyFirstWanted) = (true, false);
        Spare.Push(this);
    }

    private Candidates BringForward<T>(T it, Func<IActionActor, T, float> key)
    {
        var (best, smallest) = (0, float.PositiveInfinity);
        for (var i = 0; i < Count; i++)
        {
            if (key(this[i], it) is var value && value < smallest)
                (best, smallest) = (i, value);
        }
        if (best > 0)
            (this[0], this[best]) = (this[best], this[0]);
        return this;
    }
}
