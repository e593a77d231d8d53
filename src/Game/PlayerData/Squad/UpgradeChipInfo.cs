namespace UserData;

/// <summary>A chip as a troop wears it, with what it rolled.</summary>
public sealed class UpgradeChipInfo
{
    public UpgradeChipInfo()
    {
    }

    public UpgradeChipInfo(UpgradeChip id, List<int>? gachaValueIndexes)
    {
        Id = id;
        GachaValueIndexes = gachaValueIndexes ?? [];
    }

    public UpgradeChip Id { get; set; }

    /// <summary>One place in each pool of the chip's values.</summary>
    public List<int> GachaValueIndexes { get; set; } = [];

    public UpgradeChipInfo Copy() => new(Id, GachaValueIndexes);
}
