namespace InGame.Actor;

/// <summary>Values by stat. Tells its listeners before and after each change: stat, old value, new value.</summary>
public sealed class StatContainer<TStatType> where TStatType : struct, Enum
{
    // Ordered: whoever adds one container to another does so in the order in which the stats were first stored.
    private readonly OrderedDictionary<TStatType, float> _stats;

    public StatContainer() => _stats = [];

    public StatContainer(IEnumerable<(TStatType Stat, float Value)> stats) : this()
    {
        foreach (var (stat, value) in stats)
            _stats.Add(stat, value);
    }

    private StatContainer(int capacity) => _stats = new OrderedDictionary<TStatType, float>(capacity);

    public event Action<(TStatType Stat, float OldValue, float NewValue)>? OnBeforeChangeStat;

    public event Action<(TStatType Stat, float OldValue, float NewValue)>? OnAfterChangeStat;

    public float GetValueOrDefault(TStatType stat) => _stats.TryGetValue(stat, out var value) ? value : 0f;

    public float GetValue(TStatType stat) => _stats[stat];

    public bool TryGetValue(TStatType stat, out float value) => _stats.TryGetValue(stat, out value);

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
        foreach (var (stat, value) in _stats)
            copy.SetValue(stat, value);
        return copy;
    }

    private void Change(TStatType stat, float old, float value)
    {
        OnBeforeChangeStat?.Invoke((stat, old, value));
        _stats[stat] = value;
        OnAfterChangeStat?.Invoke((stat, old, value));
    }
}
