/*
 * Finds units, skills and buffs whose values can be read but go wrong in a fight. Tests on the
 * file's row see the texts as written, which matters where the form of a number counts; those made
 * with For see the typed record. Some tests follow a skill id into UnitSkills or compare skills
 * with those of Weapons, so these tables must be loaded.
 */
namespace Quarnel;

public static partial class TrapRules
{
    /// <summary>
    /// IsWithoutOneClass counts these among a troop's tags, so a new class must be added here or
    /// its troops are reported.
    /// </summary>
    private static readonly string[] ClassTags = ["TroopDefault", "Fighter", "Tanker", "Sniper", "Jammer", "Supporter"];

    /// <summary>
    /// The limits differ at the edge: a CriticalDamage of exactly 100 passes, while a Mass of
    /// exactly 0 is a fault. For buffs, the single growth type is appended to the list, so that one
    /// test covers both.
    /// </summary>
    private static IEnumerable<Trap> Fighting =>
    [
        new("Troops|Monsters|RCR", "CriticalDamage",
            row => row.Number("CriticalDamage") < 100f, "a critical hit would be weaker than a plain one"),
        new("Troops|Monsters", "Mass", row => row.Number("Mass") <= 0f, "without mass it flies a thousand times too far"),
        new("Troops|Monsters|Objects", "BTAssetName", // a barrier breaks by itself
            row => row["BTAssetName"].Length == 0 && !row["UnitPrefab"].EndsWith("Barrier"), "without a tree it can't die"),
        new("Troops", "Tags", IsWithoutOneClass, "a playable troop has exactly one class"),
        new("Troops", "NameKey", IsWithoutItemTag, "a playable troop is named like its ItemTag"),
        new("UnitSkills", "Extent", row => row.List("Extent").Length == 0, "needs a size, if only for its aim"),
        new("UnitSkills", "MainStats", HasMissingMainStat, "names an effect value that isn't there"),
        new("UnitSkills", "SearchFilters", HasWholeRange, "write the range with a point: a whole number is read as 0"),
        new("Troops|Monsters", "SkillIds",
            row => row.List("SkillIds").Any(IsAimless), "the tree would choose a skill that does nothing: SkillCondition is None"),
        For<Table.Troops>("SkillIds",
            row => Table.Weapons.Items.Any(weapon => weapon.SkillIds.Intersect(row.SkillIds).Any()),
            "a weapon brings the skill: it would be there twice"),
        For<Table.BuffType>("BuffStatType",
            row => row is { BuffTypeModule: Table.BuffTypeModuleType.ShieldBuffType, BuffStatType: not ExternalStatType.Shield },
            "a shield without this stat never wears off"),
        For<Table.BuffInfo>("StatValueUpgradeType",
            row => row.UpgradeTypes.Append(row.StatValueUpgradeType).Any(type => type is CalcType.PER or CalcType.PER_MINUS),
            "as growth it always gives 0"),
        new("Troops|Monsters|RCR|UnitSkills", "UpgradeValues", HasUnpairedValues, "each effect value has its growth per level"),
    ];

    private static bool IsPlayable(TableFileRow row) => row["isPlayable"] == "1";

    /// <summary>
    /// Fails for no class as well as for two; the same class written twice also counts as two.
    /// </summary>
    private static bool IsWithoutOneClass(TableFileRow row) => IsPlayable(row) && row.List("Tags").Count(ClassTags.Contains) != 1;

    /// <summary>
    /// Ignores case, so "abc" passes if ItemTag has "Abc".
    /// </summary>
    private static bool IsWithoutItemTag(TableFileRow row) =>
        IsPlayable(row) && !Enum.GetNames<ItemTag>().Contains(row["NameKey"], StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// A stat such as "EffectValues,0,2" holds places counted from 0. With two effect values, 0 is
    /// there but 2 is not, so the row is reported. What follows a comma must be a whole number,
    /// since int.Parse throws for anything else.
    /// </summary>
    private static bool HasMissingMainStat(TableFileRow row) =>
        row.List("MainStats")
            .Where(stat => stat.StartsWith("EffectValues", StringComparison.Ordinal))
            .SelectMany(stat => stat.Split(',').Skip(1))
            .Any(index => int.Parse(index) >= row.List("EffectValues").Length);

    /// <summary>
    /// "OutRange(5)" is reported and "OutRange(5.0)" passes: any point in the filter is enough.
    /// </summary>
    private static bool HasWholeRange(TableFileRow row) =>
        row.List("SearchFilters").Any(filter => filter.StartsWith("OutRange", StringComparison.Ordinal) && !filter.Contains('.'));

    /// <summary>
    /// True for a skill that has no tree but a SkillCondition other than None. With None, a skill
    /// without a tree passes.
    /// </summary>
    private static bool IsAimless(string skillId) =>
        Table.UnitSkills.ItemMap[skillId] is { BTAssetName: "", SkillCondition: not SkillCondition.None };

    /// <summary>
    /// Compares only how many entries there are. List drops empty ones, so "5||7" counts as two.
    /// </summary>
    private static bool HasUnpairedValues(TableFileRow row) => row.List("EffectValues").Length != row.List("UpgradeValues").Length;
}
