/*
 * Finds rows about modules, weapons and the workshop that can be read but don't work in play. Each
 * trap pairs a test, true for a bad row, with the reason to report. The module tests share
 * GetAllNeeds, which walks the needs in the loaded SquadModules table.
 */
namespace Quarnel;

public static partial class TrapRules
{
    private const int StatLines = 6;
    /// <summary>
    /// The last step that passes: 15 is fine, 16 is reported.
    /// </summary>
    private const int WorkshopSteps = 15;

    private static IEnumerable<Trap> Upgrades =>
    [
        new("SquadModules", "NeedSquadModules", NeedsItself, "it can never be had: its needs lead back to it"),
        new("SquadModuleGuide", "TargetSquadModules", LeadsToInactive, "leads to a module that isn't active"),
        new("StringWeapon|StringRcrWeapon", "EnglishStats", HasNoStatLines, "a stat line is \"name: value\", and there is room for six"),
        new("Weapons", "WeaponLockValues2", HasModuleTwice, "a module that two weapons have works for neither"),
        new("Workshop", "Step", row => row.Number("Step") > WorkshopSteps, "the screen shows later steps as locked for ever"),
    ];

    /// <summary>
    /// Starts with an empty set, so the module is in the result only if one of its needs leads back
    /// to it.
    /// </summary>
    private static bool NeedsItself(TableFileRow row)
    {
        var module = Enum.Parse<SquadModuleType>(row["Id"]);
        return GetAllNeeds(module, []).Contains(module);
    }

    /// <summary>
    /// Takes the part before the first comma as the module. The target goes into the set at the
    /// start, so that it is tested along with all it needs.
    /// </summary>
    private static bool LeadsToInactive(TableFileRow row) =>
        row.List("TargetSquadModules")
            .Select(target => Enum.Parse<SquadModuleType>(target.Split(',')[0]))
            .SelectMany(target => GetAllNeeds(target, [target]))
            .Any(module => !Table.SquadModules.ItemMap[module].IsActive);

    /// <summary>
    /// Adds to the set it is given and returns the same one. Add is false for a module already
    /// found, which ends the walk even where needs form a circle.
    /// </summary>
    private static HashSet<SquadModuleType> GetAllNeeds(SquadModuleType module, HashSet<SquadModuleType> found)
    {
        foreach (var need in Table.SquadModules.ItemMap[module].NeedSquadModuleDataList)
        {
            if (found.Add(need.Type))
                GetAllNeeds(need.Type, found);
        }
        return found;
    }

    /// <summary>
    /// Tests the cells of all languages, though the finding names the English column. A line needs
    /// exactly one colon: "a: b" passes, "a: b: c" gives three parts and fails.
    /// </summary>
    private static bool HasNoStatLines(TableFileRow row) =>
        Enum.GetNames<LocalizationType>()
            .Select(language => row.List(language + "Stats"))
            .Any(lines => lines.Length is 0 or > StatLines || lines.Any(line => line.Split(':').Length != 2));

    /// <summary>
    /// The count runs over all weapons and includes this row's own entry, so 1 is normal and 2 is a
    /// fault.
    /// </summary>
    private static bool HasModuleTwice(TableFileRow row)
    {
        var modules = Table.Weapons.ItemMap[Enum.Parse<Weapon>(row["Id"])].LockedInfos.Select(GetModule).OfType<InGame.WeaponModuleType>();
        return modules.Any(module => Table.Weapons.Items.SelectMany(weapon => weapon.LockedInfos).Count(info => GetModule(info) == module) > 1);
    }

    /// <summary>
    /// Null for a lock entry that adds no module; OfType drops these in HasModuleTwice.
    /// </summary>
    private static InGame.WeaponModuleType? GetModule(Table.Weapons.LockInfo info) =>
        info.Parser is Table.Weapons.AddModuleParser parser ? parser.Value.Type : null;
}
