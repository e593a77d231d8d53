namespace InGame;

/// <summary>The items that are planned for the stages of a run.</summary>
public class WorldItemDataGroup
{
    /// <summary>By stage number; an item stands once in a list.</summary>
    public Dictionary<int, List<WorldItemData>> ItemDataDic { get; set; } = [];

    public void Add(int key, int id, int count)
    {
        if (!ItemDataDic.TryGetValue(key, out var items))
            ItemDataDic[key] = items = [];
        if (items.Find(item => item.Id == id) is { } planned)
            planned.Count += count;
        else
            items.Add(new WorldItemData(id, count));
    }

    /// <summary>Has lists of its own, but shares their entries.</summary>
    public WorldItemDataGroup Clone() =>
        new() { ItemDataDic = ItemDataDic.ToDictionary(static stage => stage.Key, static stage => stage.Value.ToList()) };
}

/// <summary>So many of an item.</summary>
public class WorldItemData
{
    public WorldItemData()
    {
    }

    public WorldItemData(int id, int count) => (Id, Count) = (id, count);

    public int Id { get; set; }

    public int Count { get; set; }
}
