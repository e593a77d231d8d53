/*
 * Builds the names of grade panels and the localised texts for remaining time and shop bonuses.
 * Both public time methods choose the largest unit that applies and leave the rounding and the
 * lookup to the private overload, which joins key and unit into the text's key. The shop text
 * takes its key from the tag's own name, so renaming such an ItemTag member changes which text is
 * looked up.
 */
namespace Quarnel;

public static partial class ItemHelper
{
    /// <summary>
    /// Texts of these tags take the purchase count as an argument. The order matters too: the first
    /// one that the goods carry wins.
    /// </summary>
    private static readonly ItemTag[] CountedShopTags =
    [
        ItemTag.FixSemiAdvancedChipAfter_15Buy, ItemTag.FixSemiSuperiorChipAfter_15Buy,
        ItemTag.SupplyCommonJackpotBox_15Buy, ItemTag.SupplyAdvancedJackpotBox_15Buy,
    ];

    public static string GetGradePanelName(GradeType2 grade) => $"panel_inventory_item_gradiant_grade_{(int)grade + 1}";

    /// <summary>
    /// Folds half and full grade into one first, so both get the same line, while GetGradePanelName
    /// keeps them apart.
    /// </summary>
    public static string GetGradePanelLineName(GradeType2 grade) => $"panel_inventory_item_line_grade_{(int)GetGradeType(grade) + 1}";

    /// <summary>In its largest unit, rounded up.</summary>
    /// <param name="key">The texts' keys without their unit: "timeleft" or "reset_timeleft".</param>
    public static string GetTimeLeftText(double seconds, string key) => seconds switch
    {
        > TimeSpan.SecondsPerDay => GetTimeLeftText(key, "_d", seconds / TimeSpan.SecondsPerDay),
        > TimeSpan.SecondsPerHour => GetTimeLeftText(key, "_h", seconds / TimeSpan.SecondsPerHour),
        > TimeSpan.SecondsPerMinute => GetTimeLeftText(key, "_m", seconds / TimeSpan.SecondsPerMinute),
        _ => GetTimeLeftText(key, "_s", seconds),
    };

    /// <inheritdoc cref="GetTimeLeftText(double, string)"/>
    public static string GetTimeLeftText(TimeSpan span, string key) => span switch
    {
        { Days: > 0 } => GetTimeLeftText(key, "_d", span.Days),
        { Hours: > 0 } => GetTimeLeftText(key, "_h", span.Hours),
        { Minutes: > 0 } => GetTimeLeftText(key, "_m", span.Minutes),
        _ => GetTimeLeftText(key, "_s", span.Seconds),
    };

    /// <summary>The bonus that goods with these tags promise; empty when they promise none.</summary>
    /// <param name="count">Purchases until it comes.</param>
    public static string GetShopDesc(IReadOnlyList<ItemTag> tags, int count)
    {
        // The superior box is appended last, so a counted tag goes before it. Without a match
        // FirstOrDefault gives 0, which is ItemTag.None.
        var tag = CountedShopTags.Append(ItemTag.SupplySuperiorJackpotBox).FirstOrDefault(tags.Contains);
        var key = tag.ToString().ToLowerInvariant();
        return tag == ItemTag.None ? "" : CountedShopTags.Contains(tag) ? LocalizationManager.L(key, count) : LocalizationManager.L(key);
    }

    /// <summary>
    /// Adds one to the whole part: 5400 seconds are 1.5 hours and show as 2. Zero and negative
    /// amounts show as 0.
    /// </summary>
    private static string GetTimeLeftText(string key, string unit, double amount)
        => LocalizationManager.L(key + unit, amount > 0 ? (int)amount + 1 : 0);
}
