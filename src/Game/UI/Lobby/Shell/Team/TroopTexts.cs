/*
 * Turns a troop's ids and numbers into display texts; both ability methods go through Find and
 * give null for an unknown id, which callers use to hide a label.
 */
using UserData;

namespace View.Lobby;

/// <summary>What is said of a candidate for the squad.</summary>
public static class TroopTexts
{
    public static string GetName(Troop troop) => Table.StringName.GetName(troop.PrefixNameId!, troop.SuffixNameId!, " ");

    /// <summary>
    /// Levels are stored from zero, so level 0 reads "lv.1".
    /// </summary>
    public static string GetLevel(Troop troop) => $"lv.{troop.Level + 1}";

    public static string? FindAbilityName(string? abilityId) =>
        Find(abilityId) is { } ability ? Table.StringAbility.GetName(ability.ID) : null;

    public static string? FindAbilityEffect(string? abilityId)
    {
        if (Find(abilityId) is not { } ability)
            return null;
        if (!Table.StringStat.StatStringMakerMap.TryGetValue(Table.StringStat.GetKey(ability.ExternalStatType), out var stat))
            return "not found stat";
        var value = stat.GetStatString(ability.StatValue, isShowFrontSign: true, isShowBackSign: true);
        // Only a value above zero gets the gain colour; zero and below get the loss colour.
        return $"{stat.Name}: {value.WrapHTMLColor(ability.StatValue > 0f ? Ink.Gain : Ink.Loss)}";
    }

    private static Table.Ability? Find(string? abilityId) => Table.Ability.ItemMap.GetValueOrDefault(abilityId ?? "");
}
