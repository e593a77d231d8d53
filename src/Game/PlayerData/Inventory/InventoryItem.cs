using System.Text.Json.Serialization;

namespace UserData;

/// <summary>One entry of what the player owns: a stack, or a single chip.</summary>
public sealed record InventoryItem
{
    public InventoryItem()
    {
    }

    public InventoryItem(int id, int count, int level)
    {
        UId = Guid.NewGuid().ToString();
        (Id, Count, Level) = (id, count, level);
        GetTime = Utility.GetTime();
    }

    public string UId { get; set; } = "";

    /// <summary>The row of <c>Table.Items</c>.</summary>
    public int Id { get; set; }

    public int Count { get; set; } = 1;

    public int Level { get; set; }

    /// <summary>The player keeps it out of merges.</summary>
    public bool IsLock { get; set; }

    public int Grade { get; set; }

    public int EquipTroopId { get; set; } = -1;

    /// <summary>What a chip rolled: one place in each pool of its values.</summary>
    public List<int> GachaIndexes { get; set; } = [];

    public double GetTime { get; set; }

    /// <summary>When it expires; 0 or less: never.</summary>
    public double UntilTime { get; set; } = -1;

    /// <summary>When a currency that refills by itself gets its next unit; negative: none is on its way.</summary>
    public double AutoChargeUntilTime { get; set; } = -1;

    /// <summary>Only for showing a reward.</summary>
    [JsonIgnore]
    public bool IsJackpot { get; set; }

    /// <summary>True while it has not expired.</summary>
    public bool IsExpirationDate => UntilTime <= 0 || UntilTime > Utility.GetTime();

    public bool IsEquip => EquipTroopId > 0;

    public Table.Items ItemTable => Table.Items.ItemMap[Id];

    /// <summary>The rolls, made to fit the pools as the tables have them now.</summary>
    public List<int> SafeGachaIndexes => Table.UpgradeChips.GetSafeGachaIndexes(Table.ItemUpgradeChips.ItemMap[Id].EnumKey, GachaIndexes);

    public InventoryItem Copy() => this with { GachaIndexes = [.. GachaIndexes] };

    // A record would print its derived values too, and most of them fail for what isn't a chip.
    public override string ToString() => $"{Count} of item {Id}, level {Level} ({UId})";
}
