/*
 * Turns a level into a GradeType by counting how many first levels of a config list it has
 * reached; the two public methods differ only in the list they name.
 */
namespace Quarnel;

public static partial class ItemHelper
{
    public static GradeType GetRcrLevelToGradeType(int level) => GetGradeAt(level, "GradeRcrLevels");

    public static GradeType GetRcrWeaponLevelToGradeType(int level) => GetGradeAt(level, "GradeRcrWeaponLevels");

    /// <summary>The last grade whose first level is reached; None below the first.</summary>
    private static GradeType GetGradeAt(int level, string configId)
    {
        var grade = GradeType.None;
        foreach (var firstLevel in Table.Config.GetIntDataList(configId))
        {
            // Stopping here relies on an ascending list: with 1, 10, 20, level 12 passes two
            // entries and ends two steps above None.
            if (firstLevel > level)
                break;
            grade++;
        }
        return grade;
    }
}
