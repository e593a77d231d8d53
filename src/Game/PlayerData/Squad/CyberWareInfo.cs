namespace UserData;

/// <summary>A part of a troop's cyberware with the chips in it.</summary>
public sealed class CyberWareInfo
{
    public CyberWareInfo()
    {
    }

    public CyberWareInfo(CyberWareType type, int level, List<UpgradeChipInfo>? upgradeChips)
    {
        Type = type;
        Level = level;
        UpgradeChips = upgradeChips ?? [];
    }

    public CyberWareType Type { get; set; }

    public int Level { get; set; }

    public List<UpgradeChipInfo> UpgradeChips { get; set; } = [];

    public Table.CyberWare TableData => Table.CyberWare.ItemMap[Type];

    public ExternalStatType ExternalStatType => TableData.StatType;

    public UpgradeValueSet ExternalStatValueSet => TableData.ExternalStatValueSet;

    public CyberWareInfo Copy() => new(Type, Level, [.. UpgradeChips.Select(chip => chip.Copy())]);
}
