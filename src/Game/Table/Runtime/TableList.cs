namespace Quarnel.Generated;

/// <summary>A table that the game loads.</summary>
public sealed record TableEntry(Type Type, Action<string> Load, Func<IReadOnlyList<object>> Rows)
{
    public string Name => Type.Name;
}

/// <summary>All tables of the game. A new table stands in the list of its area, beside its row classes.</summary>
public static partial class TableList
{
    /// <summary>In the order in which they load and merge: by name, without regard to case.</summary>
    public static IReadOnlyList<TableEntry> All { get; } =
        [.. Fighting.Concat(Upgrades).Concat(Economy).OrderBy(table => table.Name, StringComparer.OrdinalIgnoreCase)];

    /// <summary>Classes outside the tables that take part in the merge pass.</summary>
    public static IReadOnlyList<Type> CommonMerges { get; } = [typeof(LocalizationTextGroup)];

    private static TableEntry Of<TTable>() where TTable : ITableClass =>
        new(typeof(TTable), TTable.Load, () => TTable.Rows);
}
