/*
 * Turns cyberware and chips into containers of external stats, with at most one stat for each
 * item. The methods for a single item work out its value from level or rolled indexes. The GetAll
 * methods call them in a loop and file each result under the item's type or id.
 */
using UserData;

using GearStats = InGame.Actor.StatContainer<Quarnel.ExternalStatType>;
using Sources = InGame.Actor.StatContainerGroup<Quarnel.ExternalStatType, string>;

namespace Quarnel;

/// <summary>What cyberware and chips add.</summary>
public sealed partial class StatCalculator
{
    public GearStats GetCyberWareStatContainer(CyberWareInfo cyberWare)
    {
        var stats = new GearStats();
        stats.AddValue(cyberWare.ExternalStatType, UpgradeCalculator.CalcUpgradeValue(cyberWare.ExternalStatValueSet, cyberWare.Level));
        return stats;
    }

    /// <summary>Empty for a chip that works through a module.</summary>
    public GearStats GetUpgradeChipStatContainer(UpgradeChipInfo chip) => GetUpgradeChipStatContainer(chip.Id, chip.GachaValueIndexes);

    /// <inheritdoc cref="GetUpgradeChipStatContainer(UpgradeChipInfo)"/>
    public GearStats GetUpgradeChipStatContainer(UpgradeChip id, IReadOnlyList<int> gachaValueIndexes)
    {
        var stats = new GearStats();
        // A chip with another kind of parser still enters the group, with an empty container.
        if (Table.UpgradeChips.GetUpgradeChipData(id).Parser is not Table.UpgradeChips.AddExternalStatParser parser)
            return stats;

        // A chip without rolled indexes is logged and gets picked ones for this call alone, as its
        // own list isn't changed.
        if (gachaValueIndexes.Count == 0)
        {
            Log.Error($"UpgradeChipInfo {id} GachaValueIndexes is Empty @!!@!#!@!@!");
            gachaValueIndexes = Table.UpgradeChips.PickUpGachaValueIndexes(id);
        }
        // One stat takes one value, so Single throws if the indexes lead to none or to several.
        stats.AddValue(parser.Value, Table.UpgradeChips.GetGachaValues(id, gachaValueIndexes).Single());
        return stats;
    }

    public Sources GetAllCyberWareStatContainerGroup(IEnumerable<CyberWareInfo> cyberWares)
    {
        var group = new Sources();
        foreach (var cyberWare in cyberWares)
            group.AddStatContainer(cyberWare.Type.ToString(), GetCyberWareStatContainer(cyberWare));
        return group;
    }

    public Sources GetAllUpgradeChipStatContainerGroup(IEnumerable<UpgradeChipInfo> chips)
    {
        var group = new Sources();
        // The id is the key, so chips of one kind come in under the same name.
        foreach (var chip in chips)
            group.AddStatContainer(chip.Id.ToString(), GetUpgradeChipStatContainer(chip));
        return group;
    }
}
