/*
 * Keeps a container of stats under the key of each source and adds them up when asked, without
 * storing a sum. A container made by GetOrCreateStatContainer is hooked up so that its changes are
 * passed on through the group's two events. These name only the stat, so a listener gets the new
 * total from GetAllValue.
 */
namespace InGame.Actor;

/// <summary>One container for each source that changes an actor. The sources add up.</summary>
public class StatContainerGroup<TStatType, TKey>
    where TStatType : struct, Enum
    where TKey : notnull
{
    public event Action<TStatType>? OnBeforeChangeAllStat;

    public event Action<TStatType>? OnAfterChangeAllStat;

    public OrderedDictionary<TKey, StatContainer<TStatType>> StatContainerMap { get; set; } = [];

    /// <summary>A source may keep its container and change it: the group hears of it.</summary>
    public StatContainer<TStatType> GetOrCreateStatContainer(TKey key)
    {
        if (StatContainerMap.TryGetValue(key, out var container))
            return container;

        container = new StatContainer<TStatType>();
        // Hooked up while still empty: adding it changes no sum, and the first value stored in it
        // is already announced.
        container.OnBeforeChangeStat += OnBeforeChangeStat;
        container.OnAfterChangeStat += OnAfterChangeStat;
        StatContainerMap.Add(key, container);
        return container;
    }

    /// <summary>
    /// Copies the values into the group's own container, so later changes to the one handed in
    /// don't arrive. A second call with the same key adds on top: 10 twice makes 20.
    /// </summary>
    public void AddStatContainer(TKey key, StatContainer<TStatType> container) =>
        GetOrCreateStatContainer(key).AddContainerValues(container);

    /// <summary>Silent: nobody is told that the sums have changed.</summary>
    public void RemoveStatContainer(TKey key) => StatContainerMap.Remove(key);

    public virtual float GetAllValue(TStatType stat)
    {
        var sum = 0f;
        foreach (var (_, container) in StatContainerMap)
            sum += container.GetValueOrDefault(stat);
        return sum;
    }

    public virtual StatContainer<TStatType> GetMergeContainer()
    {
        var merged = new StatContainer<TStatType>();
        foreach (var (_, container) in StatContainerMap)
            merged.AddContainerValues(container);
        return merged;
    }

    /// <summary>
    /// The old and new values are dropped because they are those of one source. At this point the
    /// change isn't stored yet, so GetAllValue still includes the old value.
    /// </summary>
    private void OnBeforeChangeStat((TStatType Stat, float OldValue, float NewValue) change) =>
        OnBeforeChangeAllStat?.Invoke(change.Stat);

    private void OnAfterChangeStat((TStatType Stat, float OldValue, float NewValue) change) =>
        OnAfterChangeAllStat?.Invoke(change.Stat);
}
