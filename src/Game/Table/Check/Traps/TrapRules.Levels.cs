/*
 * Lists the rules that catch broken climbs in the level tables, where a level is missing or the
 * wrong row ends the climb, and columns that must agree with a neighbouring level or another
 * table. Check joins Levels to its other rules and runs them over the rows. Ladder makes the two
 * rules that every climb shares, and the other entries come from For, which asks the loaded row,
 * or Needs, which counts values.
 */
namespace Quarnel;

public static partial class TrapRules
{
    private static IEnumerable<Trap> Levels =>
    [
        .. Ladder<Table.LevelUser>("MaxExp", row => row.Level, row => row.MaxExp < 0),
        .. Ladder<Table.LevelTroops>("MaxExp", row => row.Level, row => row.MaxExp < 0),
        .. Ladder<Table.LevelRcr>("ResourcesCollectingRoverCost", row => row.Level, row => row.ResourcesCollectingRoverCost < 0),
        .. Ladder<Table.LevelRcrWeapon>("LevelUpCount", row => row.Level, row => row.LevelUpCount < 0),
        .. Ladder<Table.LevelWeapon>("LevelUpCount", row => row.Level, row => row.LevelUpCount < 0),
        .. Ladder<Table.CostCyberWare>("CostCount", row => row.Id, row => row.Id == Table.CyberWare.Items.Max(part => part.MaxLevel)),
        .. Ladder<Table.LabActiveNode>("Level", row => row.Level, row => row.Level == Table.LabActiveNode.MaxLevel),

        For<Table.LevelUser>("RewardCount",
            row => row.Level > 0 && (row.RewardCount < 1 || row.RewardPower < 1), "the popup shows power and an item"),
        For<Table.LevelRcr>("MissionType_1",
            row => HasMissions(row) != UnlocksWeapon(row.Level + 1), "missions stand just below the levels that bring a weapon"),
        For<Table.CyberWare>("GradeLevels", part => part.GradeLevels[0] != 0, "begins with 0, or a new part has no slot"),
        For<Table.CyberWare>("UnlcokSlotCounts",
            part => part.UnlcokSlotCounts.Count != part.GradeLevels.Count, "needs a number for each of GradeLevels"),
        For<Table.LabActiveNode>("LabCount",
            row => row.LabCount > 1 && Table.LabActiveNode.GetLabActiveNode_Node(row.LabCount - 1) == null,
            "leaves out a branch, which then has no price"),
        For<Table.LabStepInfo>("MutationLevel", _ => Table.LabStepInfo.GetNextStepInfo(0) == null, "the first step begins at 0"),
        Needs(2, nameof(Table.LabStepInfo), "VoidFactorReveal"),
    ];

    /// <summary>Levels follow each other from 0, and only the last one says that it is the last.</summary>
    private static IEnumerable<Trap> Ladder<TRow>(string column, Func<TRow, int> getLevel, Func<TRow, bool> isLast)
    {
        var rows = TableList.All.First(table => table.Type == typeof(TRow)).Rows();
        // A row has to stand at the index that equals its level. Levels 0, 1, 3 make three rows,
        // so level 3 is past the end; with 0, 1, 1 the third row finds another one at index 1.
        yield return For<TRow>(column, row => getLevel(row) >= rows.Count || !ReferenceEquals(rows[getLevel(row)], row),
            "a level is missing before it");
        // Catches a last row without the mark as well as a mark on an earlier row.
        yield return For<TRow>(column, row => isLast(row) != ReferenceEquals(rows[^1], row),
            "the last level, and no other, ends the climb");
    }

    private static bool HasMissions(Table.LevelRcr row) => row.MissionType_1 != MissionType.None;

    /// <summary>
    /// The rule passes row.Level + 1: if level 5 brings a weapon, the row of level 4 has to hold
    /// missions.
    /// </summary>
    private static bool UnlocksWeapon(int level) => Table.RcrBaseWeapons.GetUnlockBaseWeaponData(level) != null;
}
