namespace Data;

/// <summary>
/// So many of an item, on its way between tables, rewards and the player. It never changes: tables hand out their own.
/// </summary>
public sealed record ItemData(int Id = 0, int Count = 0, int Level = 0, bool IsJackpot = false)
{
    public ItemData(int id) : this(id, 1)
    {
    }

    public ItemData(int id, int count, bool isJackpot) : this(id, count, 0, isJackpot)
    {
    }

    public Table.Items ItemTable => Table.Items.ItemMap[Id];

    public ItemData AddCount(int count) => this with { Count = Count + count };

    public ItemData SetCount(int count) => this with { Count = count };

    public ItemData SetJackpot(bool isJackpot) => this with { IsJackpot = isJackpot };

    public ItemData Copy() => this with { };
}
