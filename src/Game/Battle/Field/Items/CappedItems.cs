namespace InGame.Actor.FieldItem;

/// <summary>The items of one kind, of which only so many lie about: the oldest makes room for a new one.</summary>
/// <param name="capKey">of the <c>Config</c> table</param>
internal sealed class CappedItems(string capKey)
{
    private readonly List<FieldItem> _items = [];

    public void Add(FieldItem item)
    {
        _items.Add(item);
        if (_items.Count > Table.Config.GetIntData(capKey))
            _items[0].FieldItemDestroy();
    }

    public void Remove(FieldItem item) => _items.Remove(item);

    public void Clear() => _items.Clear();
}
