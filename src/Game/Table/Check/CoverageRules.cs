namespace Quarnel;

/// <summary>Everything that an enumeration lists has its row: code looks the members up without asking first.</summary>
public static class CoverageRules
{
    /// <summary>Only some currencies grow by themselves.</summary>
    private static readonly string[] Partial = [nameof(Table.CurrencyAutoCharge)];

    public static IEnumerable<Finding> Check()
    {
        foreach (var table in TableList.All.Where(table => !Partial.Contains(table.Name)))
        {
            if (KeyType(table.Type) is not { IsEnum: true } keyType)
                continue;

            var keys = table.Rows().Select(row => table.Type.GetProperty(nameof(ITableClass<int>.__key__))!.GetValue(row)).ToHashSet();
            foreach (var member in Members(keyType).Where(member => !keys.Contains(member)))
                yield return new Finding(TableFile.PathOf(table.Name), 0, "", $"has no row for {member}");
        }

        foreach (var fault in new[]
        {
            ItemsFor<Currency>(), ItemsFor<Unlock>(), ItemsFor<TroopItem>(), ItemsFor<InGameItem>(), ItemsFor<Weapon>(),
            ItemsFor<RcrBaseWeapon>(), ItemsFor<RcrTacticalWeapon>(),
        }.SelectMany(faults => faults))
        {
            yield return fault;
        }
    }

    private static IEnumerable<Finding> ItemsFor<T>() where T : struct, Enum =>
        from member in Members(typeof(T))
        where Table.Items.GetItem((T)member) == null
        select new Finding(TableFile.PathOf(nameof(Table.Items)), 0, "", $"has no item for {typeof(T).Name} {member}");

    private static IEnumerable<object> Members(Type type) =>
        Enum.GetValues(type).Cast<object>().Where(member => member.ToString() is not ("None" or "End"));

    private static Type? KeyType(Type table) => table.BaseType?.GetGenericArguments()[1];
}
