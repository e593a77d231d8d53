/*
 * Carries one cyberware part with its level and chips, built from given values or from saved data,
 * and finds its stat in the table by type.
 */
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
        // A list that is passed in is kept, not copied, so the caller shares it.
        UpgradeChips = upgradeChips ?? [];
    }

    /// <summary>With those of the part's chips that the player still owns.</summary>
    public CyberWareInfo(CyberWareData data) : this(data.CyberWareType, data.Level, null)
    {
        foreach (var uid in data.EquipSlotChipUid)
        {
            // A uid without an item adds nothing, so a position in UpgradeChips need not match the
            // slot number.
            if (GameSystem.Instance.UserData.InventorySystem.GetItem(uid) is { } chip)
                UpgradeChips.Add(new UpgradeChipInfo(Table.ItemUpgradeChips.ItemMap[chip.Id].EnumKey, [.. chip.SafeGachaIndexes]));
        }
    }

    public CyberWareType Type { get; set; }

    public int Level { get; set; }

    public List<UpgradeChipInfo> UpgradeChips { get; set; } = [];

    public Table.CyberWare TableData => Table.CyberWare.ItemMap[Type];

    public ExternalStatType ExternalStatType => TableData.StatType;

    public UpgradeValueSet ExternalStatValueSet => TableData.ExternalStatValueSet;

    public CyberWareInfo Copy() => new(Type, Level, [.. UpgradeChips.Select(chip => chip.Copy())]);
}
