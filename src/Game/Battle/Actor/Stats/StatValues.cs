using System.Runtime.CompilerServices;

namespace InGame.Actor;

/// <summary>
/// Numbers by stat, in the order in which they were first stored. They are few, each attack takes a copy along, and most that
/// are asked for aren't there: a look through a short array beats hashing.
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
            {
                if (_count == _items.Length)
                    Reserve(Math.Max(2, _count * 2));
                index = _count++;
                _marks |= MarkOf(stat);
            }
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

    private readonly int IndexOf(TStatType stat)
    {
        if ((_marks & MarkOf(stat)) == 0)
            return -1;
        var all = All;
        for (var i = 0; i < all.Length; i++)
        {
            if (NumberOf(all[i].Stat) == NumberOf(stat))
                return i;
        }
        return -1;
    }
}
