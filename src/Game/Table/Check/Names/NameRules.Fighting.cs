/*
 * Ties the columns of units, skills, buffs, weapons and sounds to the assets, texts and methods
 * they name. Actors and ActorsWithTrees make the rules that several unit tables share, and
 * Fighting puts them before the rules of single tables. The names of search methods come from the
 * maps in SkillTargetSearch, so a method added there is accepted here without a change.
 */
using static Quarnel.ActorHelper.SkillTargetSearch;

namespace Quarnel;

public static partial class NameRules
{
    /// <summary>
    /// The shared rules come to 16 for four tables and 6 for three, as RCR gets none for trees and
    /// death effects. A search filter can carry arguments, so only the part before '(' is looked
    /// up: "OutRange(2.5)" gives "OutRange".
    /// </summary>
    private static IEnumerable<NameRule> Fighting =>
    [
        .. new[] { "Troops", "Monsters", "Objects", "RCR" }.SelectMany(Actors),
        .. new[] { "Troops", "Monsters", "Objects" }.SelectMany(ActorsWithTrees),
        new("Monsters", "DeathSound", NameKind.Sound),
        new("Monsters", "NameKey", NameKind.Sprite) { When = IsEnemy, Name = name => "icon_port_" + Lower(name) },
        new("Troops", "IllustrationImage", NameKind.Sprite),
        new("Troops", "NameKey", NameKind.Text) { When = IsPlayable, Name = name => "troop_desc_" + name },
        new("Troops", "NameKey", NameKind.Text) { When = IsPlayable, Name = name => $"get_info_{name}_1" },
        new("Troops", "NameKey", NameKind.Text) { When = IsPlayable, Name = name => $"get_info_{name}_2" },
        new("Troops", "NameKey", NameKind.Sprite) { When = IsPlayable, Name = name => "icon_port_" + Lower(name) },
        new("Troops", "NameKey", NameKind.Template) { When = IsPlayable, Name = name => "lobby_" + name },
        new("Troops", "UnitPrefab", NameKind.Template) { When = IsPlayable, Name = name => "droppod_" + name },
        new("UnitSkills", "BTAssetName", NameKind.Tree),
        new("UnitSkills", "SearchFunction", NameKind.OneOf("search method", [.. SearchMethodMap.Keys])),
        new("UnitSkills", "SearchConditionFunctions", NameKind.OneOf("search condition", [.. SearchConditionMethodMap.Keys])),
        new("UnitSkills", "SearchFilters", NameKind.OneOf("search filter", [.. SearchFilterMap.Keys])) { Name = filter => filter.Split('(')[0] },
        new("BuffInfo", "BuffTypeId", NameKind.BuffType),
        new("BuffInfo", "EffectName", NameKind.Template),
        new("RcrWeapons", "SkillId", NameKind.Skill),
        new("RcrWeapons", "Id", NameKind.Text) { Name = Lower },
        new("MiningMachineWeapons", "SkillId", NameKind.Skill),
        new("Ability", "ID", NameKind.Text) { Name = id => "ability_name_" + id },
        new("Sounds", "AssetName", NameKind.SoundFile),
    ];

    /// <summary>
    /// Each table passed in must have all four columns, because TableFileRow throws for a column
    /// that its file lacks.
    /// </summary>
    private static IEnumerable<NameRule> Actors(string table) =>
    [
        new(table, "NameKey", NameKind.Text) { Name = Lower },
        new(table, "UnitPrefab", NameKind.Template),
        new(table, "HpPrefab", NameKind.Template),
        new(table, "SkillIds", NameKind.Skill),
    ];

    /// <summary>
    /// Kept apart from Actors so that a table can have the common unit columns without these two.
    /// </summary>
    private static IEnumerable<NameRule> ActorsWithTrees(string table) =>
    [
        new(table, "DeathEffect", NameKind.Template),
        new(table, "BTAssetName", NameKind.Tree),
    ];

    /// <summary>
    /// Compares whole tags between the '|' signs, with case: a longer tag that merely contains the
    /// word doesn't count.
    /// </summary>
    private static bool IsEnemy(TableFileRow row) => row.List("Tags").Contains(nameof(ActorTag.EnemyTeam));

    /// <summary>
    /// Only the text "1" counts. "true" passes as a flag in NumberRules, yet a row with it would
    /// skip the rules for playable troops.
    /// </summary>
    private static bool IsPlayable(TableFileRow row) => row["isPlayable"] == "1";
}
