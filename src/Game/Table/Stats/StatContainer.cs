namespace InGame.Actor;

/// <summary>Values by stat. Tells its listeners before and after each change: stat, old value, new value.</summary>
public sealed class StatContainer<TStatType> where TStatType : struct, Enum
{
    private StatValues<TStatType> _stats = new();

    public StatContainer()
    {
    }

    /// <param name="room">for so many stats, before it has to grow</param>
    public StatContainer(int room) => _stats.Reserve(room);

    public StatContainer(ReadOnlySpan<(TStatType Stat, float Value)> stats)
    {
        _stats.Reserve(stats.Length);
        foreach (var (stat, value) in stats)
        {
            if (_stats.Contains(stat))
                throw new ArgumentException($"{stat} is there twice");
            _stats[stat] = value;
        }
    }

    public event Action<(TStatType Stat, float OldValue, float NewValue)>? OnBeforeChangeStat;

    public event Action<(TStatType Stat, float OldValue, float NewValue)>? OnAfterChangeStat;

    /// <summary>The group that it is a source of. That hears of a change before anybody else.</summary>
    internal IStatSum<TStatType>? Sum { get; set; }

    internal ReadOnlySpan<(TStatType Stat, float Value)> All => _stats.All;

    public float GetValueOrDefault(TStatType stat) => _stats[stat];

    public float GetValue(TStatType stat) =>
        TryGetValue(stat, out var value) ? value : throw new KeyNotFoundException($"{stat} is not stored");

    public bool TryGetValue(TStatType stat, out float value)
    {
        value = _stats[stat];
        return _stats.Contains(stat);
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
        foreach (var (stat, value) in container.All)
            AddValue(stat, value);
    }

    public void RemoveContainerValues(StatContainer<TStatType> container)
    {
        foreach (var (stat, value) in container.All)
            AddValue(stat, -value);
    }

    public void Reset()
    {
        foreach (var (stat, value) in All)
        {
            Sum?.BeforeChange(stat);
            OnBeforeChangeStat?.Invoke((stat, value, 0f));
        }

        var old = All.ToArray();
        _stats.Clear();
        Sum?.Forget();
        foreach (var (stat, value) in old)
        {
            Sum?.AfterChange(stat);
            OnAfterChangeStat?.Invoke((stat, value, 0f));
        }
    }

    /// <summary>The same values without the listeners. Stats that came back to 0 are left out.</summary>
    public StatContainer<TStatType> Copy()
    {
        var copy = new StatContainer<TStatType>();
        copy.CopyFrom(this);
        return copy;
    }

    /// <summary>Becomes such a copy, in place of what it held. Its listeners don't hear of it.</summary>
    public void CopyFrom(StatContainer<TStatType> source)
    {
        _stats.Clear();
        _stats.Reserve(source.All.Length);
        foreach (var (stat, value) in source.All)
        {
            if (value != 0f)
                _stats[stat] = value;
        }
        Sum?.Forget();
    }

    private void Change(TStatType stat, float old, float value)
    {
        Sum?.BeforeChange(stat);
        OnBeforeChangeStat?.Invoke((stat, old, value));
        _stats[stat] = value;
        Sum?.Forget();
        Sum?.AfterChange(stat);
        OnAfterChangeStat?.Invoke((stat, old, value));
    }
}

internal interface IStatSum<in TStatType>
{
    void BeforeChange(TStatType stat);

    /// <summary>What it has added up no longer holds.</summary>
    void Forget();

    void AfterChange(TStatType stat);
}
