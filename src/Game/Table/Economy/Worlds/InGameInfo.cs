namespace Data;

/// <summary>A region that can be entered.</summary>
/// <param name="RegionIndex">0 is the main region of its world.</param>
/// <param name="WorldDataKey">Names the region's battle file and its rewards, in lower case.</param>
public sealed record InGameInfo(int TableDataId, int RegionIndex, string NameKey, ModeType InGameType, string WorldDataKey)
{
    public string Name => LocalizationManager.L(NameKey);

    public Currency CostType => Currency.Power;

    public int TotalCostCount => RewardTableData.CostPower;

    public Table.DefenseWorldsReward RewardTableData => Table.DefenseWorldsReward.ItemMap[WorldDataKey];
}
