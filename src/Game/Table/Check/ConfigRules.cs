/*
 * Checks the settings that code looks up by ID, gathered from the rows of three config tables into
 * one lookup. Three lists drive the check in turn: `Settings` demands that an ID exists with a
 * given type and number of values, `Names` looks each value up among the things it must name, and
 * `Promises` tests values against what tables and screens assume. The rows come from the files as
 * text, but some tests also ask the loaded tables, so those must be loaded first. Findings are
 * yielded as the caller enumerates.
 */
using Kind = Quarnel.Generated.Table.ConfigDataType;

namespace Quarnel;

/// <summary>
/// The settings that code reads by name. A list with one value is kept as a single value, so that its reader finds no
/// list: lists need two or more.
/// </summary>
public static class ConfigRules
{
    /// <summary>
    /// An ID may stand in any of these. A finding for a missing one is placed at Config, since no
    /// row tells where it belongs.
    /// </summary>
    private static readonly string[] Files = [nameof(Table.Config), nameof(Table.LobbyConfig), nameof(Table.InGameConfig)];

    /// <summary>
    /// An ID is reported as missing only if it is listed here; the other two lists judge just the
    /// rows that exist.
    /// </summary>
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

    /// <summary>What the numbers and texts name.</summary>
    private static readonly (string Id, NameKind Kind)[] Names =
    [
        ("AccelCostItemId", NameKind.Item),
        ("TroopRerollCostItemId", NameKind.Item),
        ("RevivalCostItemId", NameKind.Item),
        ("DefaultItemId", NameKind.Item),
        ("MatForgeGradeRewards", NameKind.Item),
        ("DefaultTroops", NameKind.PlayableTroop),
        ("UnlockTroops", NameKind.PlayableTroop),
        ("DefaultMap", NameKind.Template),
        ("PrefabName_ConsumeHealkit", NameKind.Template),
        ("PrefabName_ConsumeMutation", NameKind.Template),
    ];

    /// <summary>What other tables and the screens count on.</summary>
    private static readonly (string Id, Func<string[], bool> Holds, string Why)[] Promises =
    [
        ("ArchiveSquadModuleCrystal", values => values.Length == 3, "one for each grade"),
        ("GradeMaxLevels", values => values.Length == 3, "one for each grade"),
        ("GradeRcrLevels", values => values.Length == 3, "one for each grade"),
        ("GradeRcrWeaponLevels", values => values.Length == 3, "one for each grade"),
        ("MatForgeGradeRewards", values => values.Length == 3, "one for each grade"),
        ("MatGradeMaxLevels", values => values.Length == 6, "one for each of the six grades"),
        ("MatGradeMergeTimeM", values => values.Length == 6, "one for each of the six grades"),
        ("CyberWareUnlockLevels", values => values.Length == 4, "one for each part"),
        ("DefaultItemCount", values => values.Length == Table.Config.GetIntDataList("DefaultItemId").Count,
            "one for each item of DefaultItemId"),
        ("ExpIncreasePerShard", values => values.Length == 2 && !values.Contains("0"), "for a common shard and for one's own"),
        ("AccelTimeM_Ads", values => values[0] == "30", "the screens promise 30 minutes"),
        ("ColonyFastRewardMinutes", values => int.Parse(values[0]) % 60 == 0, "the screens speak of hours"),
        ("MatForgeRequestFindTimeM", values => int.Parse(values[0]) < 60, "the clock shows no hours"),
        ("MatForgeGradeRewardMaxCount", values => values[0] == "4", "the gauge has four parts"),
        ("RiftInfiltrationCount", values => values[0] == $"{Table.Items.GetItem(Currency.RiftInfiltration)!.MaxCount}",
            "the same as MaxCount of its item"),
    ];

    public static IEnumerable<Finding> Check(IReadOnlyDictionary<string, TableFile> files)
    {
        // An ID without rows gives an empty sequence from a lookup instead of an exception, which
        // the loops below count on.
        var rows = Files.SelectMany(file => files[file].Rows).ToLookup(row => row["ID"]);
        foreach (var (type, isList, ids) in Settings)
        {
            foreach (var id in ids)
            {
                // The type is part of the search: a setting that exists as Float but is wanted as
                // Int counts as missing. In the row found, a list must contain '|' and a single
                // value must not: "3|5" passes as a list, "3" doesn't.
                var row = rows[id].FirstOrDefault(row => row["ConfigDataType"] == type.ToString());
                if (row == null)
                    yield return new Finding(TableFile.PathOf(nameof(Table.Config)), 0, "", $"{type} setting {id} is missing");
                else if (row["Values"].Contains('|') != isList)
                    yield return row.Fault("Values", isList ? $"{id} needs two values or more" : $"{id} needs exactly one value");
            }
        }

        foreach (var (id, kind) in Names)
        {
            // Every value of every row with this ID is looked up, so "101|999" gives one finding
            // if only 999 is unknown.
            foreach (var finding in rows[id].SelectMany(
                row => row.List("Values").Select(name => kind.Find(row, "Values", name)).OfType<Finding>()))
                yield return finding;
        }
        foreach (var (id, holds, why) in Promises)
        {
            // The tests see the values as text. A find time of 59 passes and 60 fails; 120 fast
            // reward minutes pass, as 120 % 60 is 0, and 90 fail with 30 left over. Tests that
            // parse throw on a value that isn't a whole number: the exception leaves this
            // iterator, the promises after it go unchecked, and `ContentCheck.Apply` turns it into
            // a finding.
            foreach (var row in rows[id].Where(row => !holds(row.List("Values"))))
                yield return row.Fault("Values", $"{id}: {why}");
        }
    }
}
