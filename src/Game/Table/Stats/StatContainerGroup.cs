namespace InGame.Actor;

/// <summary>One container for each source that changes an actor. The sources add up.</summary>
public class StatContainerGroup<TStatType, TKey> : IStatSum<TStatType>
    where TStatType : struct, Enum
    where TKey : notnull
{
    private readonly OrderedDictionary<TKey, StatContainer<TStatType>> _sources = [];

    // Asked for many times in each frame, and changed in few.
    private StatValues<TStatType> _sums = new();
    private bool _areSumsKnown;

    public event Action<TStatType>? OnBeforeChangeAllStat;

    public event Action<TStatType>? OnAfterChangeAllStat;

    public IReadOnlyDictionary<TKey, StatContainer<TStatType>> StatContainerMap => _sources;

    /// <summary>A source may keep its container and change it: the group hears of it.</summary>
    public StatContainer<TStatType> GetOrCreateStatContainer(TKey key)
    {
        if (_sources.TryGetValue(key, out var container))
            return container;

        container = new StatContainer<TStatType> { Sum = this };
        _sources.Add(key, container);
        return container;
    }

    public void AddStatContainer(TKey key, StatContainer<TStatType> container) =>
        GetOrCreateStatContainer(key).AddContainerValues(container);

    /// <summary>Silent: nobody is told that the sums have changed.</summary>
    public void RemoveStatContainer(TKey key)
    {
        if (_sources.Remove(key))
            _areSumsKnown = false;
    }

    public virtual float GetAllValue(TStatType stat)
    {
        if (!_areSumsKnown)
            AddUp();
        return _sums[stat];
    }

    public virtual StatContainer<TStatType> GetMergeContainer()
    {
        var merged = new StatContainer<TStatType>();
        foreach (var (_, container) in _sources)
            merged.AddContainerValues(container);
        return merged;
    }

    void IStatSum<TStatType>.BeforeChange(TStatType stat) => OnBeforeChangeAllStat?.Invoke(stat);

    void IStatSum<TStatType>.Forget() => _areSumsKnown = false;

    void IStatSum<TStatType>.AfterChange(TStatType stat) => OnAfterChangeAllStat?.Invoke(stat);

    private void AddUp()
    {
        _sums.Clear();
        foreach (var (_, container) in _sources)
        {
            foreach (var (stat, value) in container.All)
                _sums[stat] += value;
        }
        _areSumsKnown = true;
    }
}
