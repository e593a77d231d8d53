using System.Diagnostics.CodeAnalysis;
using InGame.Actor.FieldItem;

namespace Quarnel;

/// <summary>The items that lie on the battle field. Its answers are live: copy them before taking items away.</summary>
public class FieldItemContainer
{
    private readonly Dictionary<int, FieldItem> _fieldItems = [];
    private readonly Dictionary<Type, HashSet<FieldItem>> _fieldItemsByType = [];

    public void Add(FieldItem item)
    {
        _fieldItems.TryAdd(item.Id, item);
        ItemsOf(item.GetType()).Add(item);
    }

    public void Remove(FieldItem item)
    {
        _fieldItems.Remove(item.Id);
        _fieldItemsByType.GetValueOrDefault(item.GetType())?.Remove(item);
    }

    public FieldItem? Get(int id) => _fieldItems.GetValueOrDefault(id);

    public bool TryGet(int id, [NotNullWhen(true)] out FieldItem? item) => _fieldItems.TryGetValue(id, out item);

    public IReadOnlyCollection<FieldItem> GetAll() => _fieldItems.Values;

    /// <summary>Those of exactly that class.</summary>
    public IEnumerable<T> GetAll<T>() where T : FieldItem => ItemsOf(typeof(T)).Cast<T>();

    /// <summary>Any one of exactly that class within a circle on the ground.</summary>
    public T? FindNear<T>(Vector3 center, float radius) where T : FieldItem
    {
        foreach (var item in ItemsOf(typeof(T)))
        {
            if (item.Position.GroundDistance(center) <= radius)
                return (T)item;
        }
        return null;
    }

    public void Clear()
    {
        _fieldItems.Clear();
        _fieldItemsByType.Clear();
    }

    private HashSet<FieldItem> ItemsOf(Type kind)
    {
        if (!_fieldItemsByType.TryGetValue(kind, out var items))
            _fieldItemsByType[kind] = items = [];
        return items;
    }
}
