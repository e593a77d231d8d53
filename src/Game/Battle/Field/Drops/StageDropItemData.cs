namespace InGame;

/// <summary>One drop: what, how much and where.</summary>
public readonly record struct StageDropItemData(Table.Items item, int amount, Vector3 pos);
