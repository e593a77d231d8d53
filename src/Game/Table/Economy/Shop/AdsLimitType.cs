namespace Quarnel;

/// <summary>What an advertisement can be watched for.</summary>
public enum AdsLimitType
{
    Raid,
    RegionRevival,
    RegionReselectMutation,
    RegionReselectSquadModule,
    Accel,
    SupplyBoxBuy,
    DailyShopReset,
    ColonyFastGet,
    TroopReroll,
    RefreshConflictZone,
    ExpansionReroll,
}
