/*
 * Holds the traps for hot spots and missions, judged by the texts of a row.
 */
namespace Quarnel;

public static partial class TrapRules
{
    private static IEnumerable<Trap> Economy =>
    [
        new("DefenseWorlds", "HotSpot_1", HasGap, "hot spots stand without a gap: their numbers are places in a list"),
        new("StrategicTargets", "MissionCount_1", HasEmptyMission, "each of the three missions asks for something"),
    ];

    /// <summary>
    /// With 1, 2 and 4 filled, the last place is 4 but the count is 3: a gap. With none filled both
    /// are 0.
    /// </summary>
    private static bool HasGap(TableFileRow row)
    {
        var isFilled = Enumerable.Range(1, 8).Select(number => row[$"HotSpot_{number}"].Length > 0).ToList();
        return isFilled.LastIndexOf(true) + 1 != isFilled.Count(filled => filled);
    }

    private static bool HasEmptyMission(TableFileRow row) =>
        Enumerable.Range(1, 3).Any(number => row[$"MissionType_{number}"] == "None" || row.Number($"MissionCount_{number}") < 1f);
}
