/*
 * Turns a mission into its localized description, and picks out the missions that a coming battle
 * could advance. Both go by the mission's type, which decides what its value means: an item, a
 * monster, a grade, a region or a world. A value below 0 mostly stands for no particular one and
 * gets a general wording or matches more widely.
 */
using UserData;

namespace Helper.Mission;

/// <summary>What the screens tell about missions.</summary>
public static class MissionHelper
{
    /// <summary>Null for a mission about an item that doesn't exist.</summary>
    public static string? GetMissionDesc(MissionInfo info)
    {
        // The key follows the enum's name, so ItemGet reads mission_itemget_desc; renaming a type
        // changes the key it looks for.
        var key = $"mission_{info.Type.ToString().ToLowerInvariant()}_desc";
        var value = info.Value;
        // The order matters for HotSpotClear: with 3 it takes the text for one region, with -1 it
        // falls through to the plain key. Trim removes the blank that an empty argument can leave
        // at either end.
        return info.Type switch
        {
            MissionType.ItemGet or MissionType.UseItem =>
                Table.Items.ItemMap.TryGetValue(value, out var item) ? L(key, item.GetName()) : null,
            MissionType.SquadModuleGet => L(key, GetSquadModuleName(value)),
            MissionType.MonsterKill => L(key, Table.Actors.ItemMap.TryGetValue(value, out var actor) ? actor.Name : L("monster")),
            MissionType.GradeMonsterKill => L(key, GetDangerName((ActorTag)value)),
            MissionType.HotSpotClear when value >= 1 => L("mission_hotspotclear_one_desc", value),
            MissionType.HotSpotTry or MissionType.MainWorldTry or MissionType.MainWorldClear => L(key, value >= 1 ? value : "").Trim(),
            MissionType.UpgradeChipGet or MissionType.UpgradeChipEquip => L(key, GetChipGradeName((GradeType2)value)),
            _ => L(key),
        };
    }

    /// <summary>The indexes of the missions that a battle in the region can advance.</summary>
    public static int[] GetHintBoxStrategicTargets(
        bool isMainWorld, MissionData[] missionDataArray, Table.DefenseWorlds defenseWorldTable, InGameInfo inGameInfo)
    {
        var squadSize = ModeDataHelper.GetDefenseWorldMemberCount(inGameInfo.WorldDataKey);
        // Made a list because several missions may search it; a lazy query would look the actors
        // up again each time.
        var monsters = ModeDataHelper.GetDefenseWorldMonsterId(inGameInfo.WorldDataKey).Keys.Select(id => Table.Actors.ItemMap[id])
            .ToList();
        // Gives the mission's own Index, not its position in the array, so the array may be a
        // selection.
        return [.. missionDataArray.Where(mission => CanAdvance(mission.MissionInfo.Type, mission.MissionInfo.Value))
            .Select(mission => mission.Index)];

        // Region missions compare with the region's index and main world missions with the world's
        // Id, so isMainWorld has to be asked first: the same number means different things. Types
        // that fall to the last arm are never hinted at.
        bool CanAdvance(MissionType type, int value) => type switch
        {
            MissionType.ItemGet => inGameInfo.RewardTableData.TotalItemIds.Contains(value),
            MissionType.SquadModuleGet => true,
            MissionType.MonsterKill => value < 0 || monsters.Any(monster => monster.Id == value),
            MissionType.GradeMonsterKill =>
                value is < 0 or (int)ActorTag.Normal || monsters.Any(monster => monster.Tags.Contains((ActorTag)value)),
            MissionType.HotSpotTry or MissionType.HotSpotClear => !isMainWorld && (value < 0 || value == inGameInfo.RegionIndex),
            MissionType.MainWorldTry or MissionType.MainWorldClear => isMainWorld && (value < 0 || value == defenseWorldTable.Id),
            MissionType.InSoloExpedition or MissionType.CompleteSoloExpedition => squadSize == 1,
            MissionType.ParticipateInExpeditionWithTwoOrMore or MissionType.CompleteExpeditionWithTwoOrMore => squadSize == 2,
            MissionType.KillBossMonsterByTroop => monsters.Any(monster => value < 0 ? monster.IsBoss : monster.Id == value),
            _ => false,
        };
    }

    private static string GetSquadModuleName(int type) =>
        Table.SquadModules.ItemMap.TryGetValue((SquadModuleType)type, out var module)
            ? $"{L("squadmodule")}:{module.Name}" : L("squadmodule");

    /// <summary>
    /// A tag outside the range from Normal to Disaster is named like Normal, with the key
    /// normal_grade.
    /// </summary>
    private static string GetDangerName(ActorTag tag) =>
        L((tag is >= ActorTag.Normal and <= ActorTag.Disaster ? tag : ActorTag.Normal).ToString().ToLowerInvariant() + "_grade");

    /// <summary>
    /// Falls back to SemiCommon in the same way, but its keys have no suffix.
    /// </summary>
    private static string GetChipGradeName(GradeType2 grade) =>
        L((grade is >= GradeType2.SemiCommon and <= GradeType2.Superior ? grade : GradeType2.SemiCommon).ToString().ToLowerInvariant());

    private static string L(string key, params object[] arguments) => LocalizationManager.L(key, arguments);
}
