using System.Runtime.CompilerServices;

namespace InGame.Actor;

/// <summary>
/// Numbers by stat. They are few, each attack takes a copy along, and most that are asked for aren't there. They lie in the
/// order of their marks, so counting the lower marks tells where to look, without hashing or searching.
/// </summary>
internal struct StatValues<TStatType>() where TStatType : struct, Enum
{
    private (TStatType Stat, float Value)[] _items = [];
    private int _count;

    /// <summary>A bit for each stored stat. Several share one, so only its absence is certain.</summary>
    private ulong _marks;

    public readonly ReadOnlySpan<(TStatType Stat, float Value)> All => _items.AsSpan(0, _count);

    /// <summary>0 for what isn't stored.</summary>
    public float this[TStatType stat]
    {
        readonly get => IndexOf(stat) is >= 0 and var index ? _items[index].Value : 0f;
        set
        {
            var index = IndexOf(stat);
            if (index < 0)
                index = MakeRoom(stat);
            _items[index] = (stat, value);
        }
    }

    public readonly bool Contains(TStatType stat) => IndexOf(stat) >= 0;

    public void Reserve(int count)
    {
        if (count > _items.Length)
            Array.Resize(ref _items, count);
    }

    public void Clear() => (_count, _marks) = (0, 0);

    private static int NumberOf(TStatType stat) => Unsafe.BitCast<TStatType, int>(stat);

    private static ulong MarkOf(TStatType stat) => 1UL << NumberOf(stat);

    private int MakeRoom(TStatType stat)
    {
        if (_count == _items.Length)
            Reserve(Math.Max(2, _count * 2));
        _marks |= MarkOf(stat);
        var index = _count++;
        for (; index > 0 && MarkOf(_items[index - 1].Stat) > MarkOf(stat); index--)
            _items[index] = _items[index - 1];
        return index;
    }

    private readonly int IndexOf(TStatType stat)
    {
        if ((_marks & MarkOf(stat)) == 0)
            return -1;
        var all = All;
        for (var i = BitOperations.PopCount(_marks & (MarkOf(stat) - 1)); i < all.Length; i++)
        {
            if (NumberOf(all[i].Stat) == NumberOf(stat))
                return i;
        }
        return -1;
    }
}
