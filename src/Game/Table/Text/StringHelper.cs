/*
 * Holds the rich-text patterns for a value or level that rises and for a mission's state, filled
 * by position, and maps a weapon type to a grade, where a type without a case gives None.
 */
namespace CommonHelper;

/// <summary>Formats that the lobby's screens share.</summary>
public static class StringHelper
{
    public const string ValueToNextValueKey = "{0} ▶ <color=#96ff1e>{1}</color>";
    public const string LevelToNextLevelKey = "lv.{0} ▶ <color=#96ff1e>lv.{1}</color>";
    public const string MissionClearKey = "<color=#96ff1e>{0}</color>";
    public const string MissionNotClearKey = "<color=#FFFFFF>{0}</color>";

    public static GradeType GetWeaponTypeToGradeType(WeaponType weaponType) => weaponType switch
    {
        WeaponType.PrimaryWeapon => GradeType.Common,
        WeaponType.SideArms => GradeType.Advanced,
        WeaponType.SpecialWeapon => GradeType.Superior,
        _ => GradeType.None,
    };
}
