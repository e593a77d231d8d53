namespace UserData;

/// <summary>So many mats of a level, from 0.</summary>
public sealed class MatRequestData(int id, int level, int count)
{
    public int Id { get; set; } = id;

    public int Level { get; set; } = level;

    public int Count { get; set; } = count;

    public Table.Items ItemTable => Table.Items.ItemMap[Id];
}
