/*
 * Catches upgrades that can't be had or don't work as shown: needs that loop, ask too high a level
 * or lead to something inactive, malformed stat lines, and steps beyond what the workshop or the
 * lab reaches. Check runs the list together with its other rules. GetNeeds gives the direct needs
 * of one module or expansion, and GetAll follows them to the end, for the loop rules and for
 * LeadsToInactive.
 */
namespace Quarnel;

public static partial class TrapRules
{
    private const int StatLines = 6;
    private const int WorkshopSteps = 15;

    private static IEnumerable<Trap> Upgrades =>
    [
        For<Table.SquadModules>("NeedSquadModules",
            module => GetAll(module.Id, GetNeeds).Contains(module.Id), "it can never be had: its needs lead back to it"),
        For<Table.Expansions>("NeedExpansions",
            expansion => GetAll(expansion.Id, GetNeeds).Contains(expansion.Id), "it can never be had: its needs lead back to it"),
        For<Table.SquadModules>("NeedSquadModules",
            module => module.NeedSquadModuleDataList.Any(need => IsOutOfReach(module, need)),
            "it needs a module that can't be had, or not at that level"),
        For<Table.Expansions>("NeedExpansions",
            expansion => expansion.NeedExpansionDataList.Any(need => IsOutOfReach(expansion, need)),
            "it needs an expansion that can't be had, or not at that level"),
        new("SquadModules|Expansions", "UpgradeValues", HasUnpairedValues, "each effect value has its growth per level"),
        new("SquadModuleGuide", "TargetSquadModules", LeadsToInactive, "leads to a module that isn't active"),
        new("StringWeapon|StringRcrWeapon", "EnglishStats", HasNoStatLines, "a stat line is \"name: value\", and there is room for six"),
        new("Weapons", "WeaponLockValues2", HasModuleTwice, "a module that two weapons have works for neither"),
        new("Workshop", "Step", row => row.Number("Step") > WorkshopSteps, "the screen shows later steps as locked for ever"),
        For<Table.LabStepInfo>("MutationLevel", step => step.MutationLevel > HighestLabLevel, "all mutations together never get so far"),
    ];

    /// <summary>From 0. Only a mutation with a tree can be raised; the others count once.</summary>
    private static int HighestLabLevel => Table.Mutation.Items.Sum(row => row.HasTree ? Table.LabActiveNode.MaxLevel + 1 : 1) - 1;

    /// <summary>
    /// The var pattern matches whatever it gets and only names the looked-up row. The level is
    /// checked in each case, but an inactive need counts only against an active module, so inactive
    /// ones may need each other.
    /// </summary>
    private static bool IsOutOfReach(Table.SquadModules module, Table.SquadModules.NeedSquadModuleData need) =>
        Table.SquadModules.ItemMap[need.Type] is var needed && (need.Level > needed.LevelMax || (module.IsActive && !needed.IsActive));

    private static bool IsOutOfReach(Table.Expansions expansion, Table.NeedExpansionData need) =>
        Table.Expansions.ItemMap[need.Expansion] is var needed
            && (need.Level > needed.MaxLevel || (expansion.IsActive && !needed.IsActive));

    /// <summary>
    /// The text before an entry's first comma names the module. GetAll leaves out its start unless
    /// a loop leads back to it, hence the Append. An unknown name throws, and FindFault turns that
    /// into a finding.
    /// </summary>
    private static bool LeadsToInactive(TableFileRow row) =>
        row.List("TargetSquadModules")
            .Select(target => Enum.Parse<SquadModuleType>(target.Split(',')[0]))
            .SelectMany(target => GetAll(target, GetNeeds).Append(target))
            .Any(module => !Table.SquadModules.ItemMap[module].IsActive);

    private static IEnumerable<SquadModuleType> GetNeeds(SquadModuleType module) =>
        Table.SquadModules.ItemMap[module].NeedSquadModuleDataList.Select(need => need.Type);

    private static IEnumerable<Expansion> GetNeeds(Expansion expansion) =>
        Table.Expansions.ItemMap[expansion].NeedExpansionDataList.Select(need => need.Expansion);

    /// <summary>What it needs, what that needs, and so on.</summary>
    private static HashSet<T> GetAll<T>(T start, Func<T, IEnumerable<T>> getNeeds)
    {
        // The start isn't put in, so finding it here proves a loop: if A needs B and B needs A,
        // the result for A is B and A.
        var found = new HashSet<T>();
        var open = new Stack<T>([start]);
        while (open.TryPop(out var next))
        {
            // Add is false for what was found before, so a need is pushed once and a loop still
            // ends.
            foreach (var need in getNeeds(next).Where(found.Add))
                open.Push(need);
        }
        return found;
    }

    /// <summary>
    /// One bad language is enough. "a: 1" splits in two and passes; "a" gives one part and "a: 1:
    /// 2" gives three, so both are caught.
    /// </summary>
    private static bool HasNoStatLines(TableFileRow row) =>
        Enum.GetNames<LocalizationType>()
            .Select(language => row.List(language + "Stats"))
            .Any(lines => lines.Length is 0 or > StatLines || lines.Any(line => line.Split(':').Length != 2));

    private static bool HasModuleTwice(TableFileRow row)
    {
        var modules = Table.Weapons.ItemMap[Enum.Parse<Weapon>(row["Id"])].LockedInfos.Select(GetModule).OfType<InGame.WeaponModuleType>();
        // Counts over the locks of all weapons, this one included, so a module with a single place
        // gives 1 and passes.
        return modules.Any(
            module => Table.Weapons.Items.SelectMany(weapon => weapon.LockedInfos).Count(info => GetModule(info) == module) > 1);
    }

    /// <summary>
    /// Null for a lock whose parser adds no module; OfType then drops it from the list.
    /// </summary>
    private static InGame.WeaponModuleType? GetModule(Table.Weapons.LockInfo info) =>
        info.Parser is Table.Weapons.AddModuleParser parser ? parser.Value.Type : null;
}
