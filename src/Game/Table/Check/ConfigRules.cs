using Kind = Quarnel.Generated.Table.ConfigDataType;

namespace Quarnel;

/// <summary>
/// The settings that code reads by name. A list with one value is kept as a single value, so that its reader finds no
/// list: lists need two or more.
/// </summary>
public static class ConfigRules
{
    private static readonly string[] Files = [nameof(Table.Config), nameof(Table.LobbyConfig), nameof(Table.InGameConfig)];

    private static readonly (Kind Type, bool IsList, string[] Ids)[] Settings =
    [
        (Kind.Int, false,
        [
            "AccelCostCount", "AccelCostItemId", "AccelTimeM_Ads", "BaseRaidCount", "ClearRatioReduce", "HotSpotRatioMax",
            "HotSpotRatioMin", "HotSpotWaitTimeM", "ColonyFastRewardMinutes", "ColonyRewardMaxHours", "ColonyRewardStepMinutes",
            "FirstRiftInfiltrationJackpotCount", "FreeRerollCountPerDay", "TotalRerollCount", "TroopRerollCostCount",
            "TroopRerollCostItemId", "InGameFiledMaxMetalCount", "InGameFiledMaxSkullCount", "MatForgeGradeRewardMaxCount",
            "MatForgeGradeRewardResetTimeD", "MatForgeRequestFindTimeM", "MaxAdsBuyCount_SupplyBox", "MaxKillPoint",
            "MaxReconnectCount", "MutationReselectMaxCount", "PowerEventCount", "RewardPowerCount", "RevivalCostCount",
            "RevivalCostItemId", "RevivalMaxCount", "RiftInfiltrationCount", "SupplyRequestCostCount",
        ]),
        (Kind.Int, true,
        [
            "ArchiveSquadModuleCrystal", "CyberWareUnlockLevels", "DefaultItemCount", "DefaultItemId", "DefaultTroops",
            "ExpIncreasePerShard", "GradeMaxLevels", "GradeRcrLevels", "GradeRcrWeaponLevels", "HotSpotRationList",
            "MatForgeGradeRewards", "MatGradeMaxLevels", "MatGradeMergeTimeM", "UnlockTroops",
        ]),
        (Kind.Float, false,
        [
            "AbilityDoubleGood", "AbilityGood", "AbilityGoodAndBad", "AbilityNothing", "AbilityBad", "AbilityDoubleBad",
            "MaxKillPoint_Add", "NeedTacticalPoint_Add", "PopupRevivalTime",
            "EffectSize_XS", "EffectSize_S", "EffectSize_M", "EffectSize_L", "EffectSize_XL",
            "HoldingChance_XS", "HoldingChance_S", "HoldingChance_M", "HoldingChance_L", "HoldingChance_XL",
            "SquadModuleProbability_Common", "SquadModuleProbability_Advanced", "SquadModuleProbability_Superior",
        ]),
        (Kind.String, false, ["DefaultMap"]),
    ];

    public static IEnumerable<Finding> Check(IReadOnlyDictionary<string, TableFile> files)
    {
        var rows = Files.SelectMany(file => files[file].Rows).ToLookup(row => row["ID"]);
        foreach (var (type, isList, ids) in Settings)
        {
            foreach (var id in ids)
            {
                var row = rows[id].FirstOrDefault(row => row["ConfigDataType"] == type.ToString());
                if (row == null)
                    yield return new Finding(TableFile.PathOf(nameof(Table.Config)), 0, "", $"{type} setting {id} is missing");
                else if (row["Values"].Contains('|') != isList)
                    yield return row.Fault("Values", isList ? $"{id} needs two values or more" : $"{id} needs exactly one value");
            }
        }
    }
}
