/*
 * Supplies texts and colours for the rover's weapon cells and popups. The stat methods hand the
 * string table a parameter from Mounted, built from the rover's stats at that moment, so the same
 * weapon and level can read differently later. Tint wraps text in a colour tag, and TintBrackets
 * applies it to the bracketed parts.
 */
using System.Text.RegularExpressions;
using Config;

namespace View.Lobby;

/// <summary>The words and numbers of the rover's weapons, for the rover as it is now.</summary>
internal static partial class RcrWeaponTexts
{
    public static List<string> GetStats(string weaponId, int level) => Table.StringRcrWeapon.GetStats(weaponId, Mounted(weaponId, level));

    public static List<(string Name, string Desc, int UnlockLevel)> GetLockedStats(string weaponId, int level) =>
        Table.StringRcrWeapon.GetLockedStats(weaponId, Mounted(weaponId, level));

    /// <summary>
    /// Splits at the first colon: "A: 1:2" gives "A" and "1:2". A line without a colon becomes the
    /// name, with an empty value.
    /// </summary>
    public static (string Name, string Value) Split(string line) =>
        line.Split(':', 2, StringSplitOptions.TrimEntries) is [var name, var value] ? (name, value) : (line, "");

    /// <summary>
    /// A type with no configured colour comes out white.
    /// </summary>
    public static Color ColorOf(TacticalWeaponType type) =>
        ConfigAsset.Instance.TacticalWeaponTypeColor.GetValueOrDefault(type, Color.White);

    public static string Tint(string text, TacticalWeaponType type)
    {
        var color = ColorOf(type).ToBytes();
        // Two hex digits for each channel keep the code six long: 255, 128, 0 gives FF8000.
        return $"<color=#{color.R:X2}{color.G:X2}{color.B:X2}>{text}</color>";
    }

    /// <summary>What stands in square brackets takes the colour of a tactical weapon's type.</summary>
    public static string TintBrackets(string weaponId, string text) => Enum.TryParse<RcrTacticalWeapon>(weaponId, out var id)
        ? Brackets().Replace(text, found => Tint(found.Value, Table.TacticalWeapons.ItemMap[id].TacticalWeaponType))
        : text;

    private static Table.StringRcrWeapon.RcrWeaponStringStatParam Mounted(string weaponId, int level)
    {
        var rover = GameSystem.Instance.UserData.Rcr.GetRcr();
        return new() { ActorStatContainer = StatTexts.StatsOf(rover), RcrData = rover, WeaponId = weaponId, WeaponLv = level };
    }

    /// <summary>
    /// Ends at the nearest closing bracket, so "[a] and [b]" gives two matches, brackets included,
    /// and the words between stay untinted.
    /// </summary>
    [GeneratedRegex(@"\[[^\]]*\]")]
    private static partial Regex Brackets();
}
