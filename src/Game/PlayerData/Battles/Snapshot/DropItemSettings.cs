namespace InGame;

/// <summary>What a battle has collected.</summary>
public class DropItemSettings
{
    /// <summary>Amounts by item id.</summary>
    public Dictionary<int, float> Items { get; set; } = [];

    public DropItemSettings Copy() => new() { Items = new(Items) };
}
