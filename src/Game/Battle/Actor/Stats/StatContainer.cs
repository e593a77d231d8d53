namespace InGame.Actor;

/// <summary>Values by stat. Tells its listeners before and after each change: stat, old value, new value.</summary>
public sealed class StatContainer<TStatType> where TStatType : struct, Enum
{
    // In the order in which they were first stored, which is also that in which they are added elsewhere. They are few:
    // looking through them is as fast as hashing, and each attack takes a copy along.
    private readonly List<(TStatType Stat, float Value)> _stats;

    public StatContainer() => _stats = [];

    public StatContainer(ReadOnlySpan<(TStatType Stat, float Value)> stats) : this(stats.Length)
    {
        foreach (var (stat, value) in stats)
        {
            if (IndexOf(stat) >= 0)
                throw new ArgumentException($"{stat} is there twice");
            _stats.Add((stat, value));
        }
    }

    private StatContainer(int capacity) => _stats = new List<(TStatType, float)>(capacity);

    public event Action<(TStatType Stat, float OldValue, float NewValue)>? OnBeforeChangeStat;

    public event Action<(TStatType Stat, float OldValue, float NewValue)>? OnAfterChangeStat;

    public float GetValueOrDefault(TStatType stat) => TryGetValue(stat, out var value) ? value : 0f;

    public float GetValue(TStatType stat) =>
        TryGetValue(stat, out var value) ? value : throw new KeyNotFoundException($"{stat} is not stored");

    public bool TryGetValue(TStatType stat, out float value)
    {
        var index = IndexOf(stat);
        value = index >= 0 ? _stats[index].Value : 0f;
        return index >= 0;
    }

    public void SetValue(TStatType stat, float value)
    {
        var old = GetValueOrDefault(stat);
        if (old != value)
            Change(stat, old, value);
    }

    public void AddValue(TStatType stat, float value)
    {
        if (value == 0f)
            return;

        var old = GetValueOrDefault(stat);
        Change(stat, old, old + value);
    }

    public void AddContainerValues(StatContainer<TStatType> container)
    {
        foreach (var (stat, value) in container._stats)
            AddValue(stat, value);
    }

    public void RemoveContainerValues(StatContainer<TStatType> container)
    {
        foreach (var (stat, value) in container._stats)
            AddValue(stat, -value);
    }

    public void Reset()
    {
        if (_stats.Count == 0)
            return;

        foreach (var (stat, value) in _stats)
            OnBeforeChangeStat?.Invoke((stat, value, 0f));

        var old = _stats.ToArray();
        _stats.Clear();
        foreach (var (stat, value) in old)
            OnAfterChangeStat?.Invoke((stat, value, 0f));
    }

    /// <summary>The same values without the listeners. Stats that came back to 0 are left out.</summary>
    public StatContainer<TStatType> Copy()
    {
        var copy = new StatContainer<TStatType>(_stats.Count);
        copy.CopyFrom(this);
        return copy;
    }

    /// <summary>Becomes such a copy, in place of what it held. Its listeners don't hear of it.</summary>
    public void CopyFrom(StatContainer<TStatType> source)
    {
        _stats.Clear();
        _stats.EnsureCapacity(source._stats.Count);
        foreach (var (stat, value) in source._stats)
        {
            if (value != 0f)
                _stats.Add((stat, value));
        }
    }

    private void Change(TStatType stat, float old, float value)
    {
        OnBeforeChangeStat?.Invoke((stat, old, value));
        var index = IndexOf(stat);
        if (index >= 0)
            _stats[index] = (stat, value);
        else
            _stats.Add((stat, value));
        OnAfterChangeStat?.Invoke((stat, old, value));
    }

    private int IndexOf(TStatType stat)
    {
        for (var i = 0; i < _stats.Count; i++)
        {
            if (EqualityComparer<TStatType>.Default.Equals(_stats[i].Stat, stat))
                return i;
        }
        return -1;
    }
}
