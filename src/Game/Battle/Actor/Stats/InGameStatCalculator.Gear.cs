/*
 * Looks up the stats that cyberware and upgrade chips bring, for one piece or for a whole
 * collection, through the calculator that all of this class shares. The results are external
 * stats, the kind that an actor's sources are held in.
 */
using UserData;

namespace Quarnel;

public static partial class InGameStatCalculator
{
    public static StatContainer<ExternalStatType> GetCyberWareStatContainer(CyberWareInfo cyberWare) =>
        _statCalculator.GetCyberWareStatContainer(cyberWare);

    public static StatContainer<ExternalStatType> GetUpgradeChipStatContainer(UpgradeChipInfo chip) =>
        _statCalculator.GetUpgradeChipStatContainer(chip);

    public static StatContainerGroup<ExternalStatType, string> GetAllCyberWareStatContainerGroup(IEnumerable<CyberWareInfo> cyberWares) =>
        _statCalculator.GetAllCyberWareStatContainerGroup(cyberWares);

    public static StatContainerGroup<ExternalStatType, string> GetAllUpgradeChipStatContainerGroup(IEnumerable<UpgradeChipInfo> chips) =>
        _statCalculator.GetAllUpgradeChipStatContainerGroup(chips);
}
