/*
 * Finds members of enumerations, and names and numbers fixed in code, that have no counterpart in
 * the loaded tables or texts. `Check` chains four lazy queries: rows of tables keyed by an
 * enumeration, with the grades and weapons that troops need; items for enumeration members;
 * actors, boxes and buff types that code names; and texts with keys built from members. `Members`
 * supplies the values of each enumeration and leaves out those called None or End. The tables must
 * be loaded before this runs.
 */
namespace Quarnel;

/// <summary>Everything that an enumeration lists has its row: code looks the members up without asking first.</summary>
public static class CoverageRules
{
    /// <summary>Only some currencies grow by themselves.</summary>
    private static readonly string[] Partial = [nameof(Table.CurrencyAutoCharge)];

    private static readonly string[] BoxesOfCode = ["SupplyCommonJackpotBox", "SupplyAdvancedJackpotBox", "SupplySuperiorJackpotBox"];

    /// <summary>Texts whose keys are made from the members' names.</summary>
    private static readonly (string Key, Type Members)[] TextFamilies =
    [
        ("{0}", typeof(GradeType)), ("{0}", typeof(GradeType2)), ("{0}", typeof(Size)), ("{0}", typeof(MatType)),
        ("{0}", typeof(WeaponType)),
        ("{0}", typeof(TacticalWeaponType)), ("{0}", typeof(MutationGroupType)), ("{0}", typeof(Table.ItemBoxType)),
        ("mission_{0}_desc", typeof(MissionType)), ("{0}_grade", typeof(DangerLevel)), ("toast_limitviewcount_{0}", typeof(AdsLimitType)),
        ("mutation_{0}_levelup_desc", typeof(MutationGroupType)), ("unlock_contents_desc_{0}", typeof(Unlock)),
        ("unlock_contents_desc_{0}", typeof(TroopItem)),
    ];

    public static IEnumerable<Finding> Check() => Rows().Concat(Items()).Concat(NamesOfCode()).Concat(Texts());

    /// <summary>
    /// Member names are lowercased before they go into the key: `DangerLevel.Normal` with
    /// "{0}_grade" asks for the text "normal_grade".
    /// </summary>
    private static IEnumerable<Finding> Texts() =>
        from family in TextFamilies
        from member in Members(family.Members)
        let key = string.Format(family.Key, member.ToString()!.ToLowerInvariant())
        where !LocalizationManager.HasText(key)
        select new Finding(TableFile.PathOf(nameof(Table.String)), 0, "", $"has no text '{key}'");

    private static IEnumerable<Finding> Rows()
    {
        foreach (var table in TableList.All.Where(table => !Partial.Contains(table.Name)))
        {
            // Tables with text or number keys are passed over, as no enumeration says which rows
            // they should have.
            if (KeyType(table.Type) is not { IsEnum: true } keyType)
                continue;

            // `__key__` is read by reflection because the row type is known only at run time. The
            // boxed keys equal the boxed members that `Members` gives when type and value agree,
            // so the set lookup works.
            var keys = table.Rows().Select(row => table.Type.GetProperty(nameof(ITableClass<int>.__key__))!.GetValue(row)).ToHashSet();
            foreach (var member in Members(keyType).Where(member => !keys.Contains(member)))
                yield return new Finding(TableFile.PathOf(table.Name), 0, "", $"has no row for {member}");
        }
        foreach (var troop in Table.Troops.Items.Where(troop => troop.isPlayable))
        {
            // A playable troop must have both of these grades, and each missing one gives its own
            // finding.
            foreach (var grade in new[] { GradeType.Common, GradeType.Advanced }.Where(
                grade => Table.GradeTroops.GetGradeTroops(troop.Id, grade) == null))
                yield return new Finding(TableFile.PathOf(nameof(Table.GradeTroops)), 0, "",
                    $"has no row for {troop.NameKey} of grade {grade}");
        }
        // A weapon is reported only when both hold: no troop has it as default and no squad module
        // links to it. One of the two is enough to pass.
        foreach (var weapon in Table.Weapons.Items.Where(static weapon =>
            Table.Troops.Items.All(troop => troop.DefaultWeaponId != weapon.Id)
            && Table.SquadModules.Items.All(module => module.LinkedWeapon != weapon.Id)))
            yield return new Finding(TableFile.PathOf(nameof(Table.Weapons)), 0, "LinkedSquadModule",
                $"{weapon.Id} needs one of its own, or no battle hands it out");
    }

    private static IEnumerable<Finding> Items() =>
    [
        .. ItemsFor<Currency>(), .. ItemsFor<Unlock>(), .. ItemsFor<TroopItem>(), .. ItemsFor<InGameItem>(), .. ItemsFor<Weapon>(),
        .. ItemsFor<RcrBaseWeapon>(), .. ItemsFor<RcrTacticalWeapon>(),
    ];

    private static IEnumerable<Finding> NamesOfCode()
    {
        foreach (var id in ActorDataId.All.Where(id => !Table.Actors.ItemMap.ContainsKey(id)))
            yield return new Finding("DataTable", 0, "", $"there is no actor {id}, which code knows by number");
        foreach (var key in BoxesOfCode.Where(key => Table.ItemBox.Items.All(box => box.Key != key)))
            yield return new Finding(TableFile.PathOf(nameof(Table.ItemBox)), 0, "", $"has no row for {key}");
        // The public fields must be string constants: `GetRawConstantValue` throws for a field
        // that isn't a constant.
        foreach (var type in typeof(GlobalNames.BuffTypeNames).GetFields().Select(name => (string)name.GetRawConstantValue()!))
        {
            if (!Table.BuffType.ItemMap.ContainsKey(type))
                yield return new Finding(TableFile.PathOf(nameof(Table.BuffType)), 0, "", $"has no row for {type}");
        }
    }

    private static IEnumerable<Finding> ItemsFor<T>() where T : struct, Enum =>
        from member in Members(typeof(T))
        where Table.Items.GetItem((T)member) == null
        select new Finding(TableFile.PathOf(nameof(Table.Items)), 0, "", $"has no item for {typeof(T).Name} {member}");

    private static IEnumerable<object> Members(Type type) =>
        Enum.GetValues(type).Cast<object>().Where(member => member.ToString() is not ("None" or "End"));

    /// <summary>
    /// The key is the second type argument of the base class: string for `TableClass&lt;BuffType,
    /// string&gt;`. A base class with fewer than two type arguments would throw here.
    /// </summary>
    private static Type? KeyType(Type table) => table.BaseType?.GetGenericArguments()[1];
}
