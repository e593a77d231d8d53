using System.Collections.ObjectModel;

namespace Quarnel;

/// <summary>
/// A table: its rows in the order of the file, and by key. The row class takes one record of the file and reads each
/// column in the initialiser of the property that is named like it.
/// </summary>
public abstract class TableClass<TTableClass, TKey> : ITableClass<TKey>
    where TTableClass : TableClass<TTableClass, TKey>, ITableClass<TKey>
    where TKey : notnull
{
    private static ReadOnlyCollection<TTableClass>? items_;
    private static ReadOnlyDictionary<TKey, TTableClass>? itemMap_;

    public abstract TKey __key__ { get; }

    /// <summary>The rows in the order of the file. Loads the table when nobody has yet.</summary>
    public static IReadOnlyList<TTableClass> Items
    {
        get
        {
            if (items_ == null)
                Reload();
            return items_!;
        }
    }

    public static IReadOnlyDictionary<TKey, TTableClass> ItemMap
    {
        get
        {
            if (itemMap_ == null)
                Reload();
            return itemMap_!;
        }
    }

    static IReadOnlyList<object> ITableClass.Rows => Items;

    /// <summary>Replaces all rows by those in the text.</summary>
    public static void Load(string csv)
    {
        var rows = TableRows.Read<TTableClass>(csv, TTableClass.__header_row__, TTableClass.__is_vertical_table__);
        items_ = rows.AsReadOnly();

        var map = new Dictionary<TKey, TTableClass>(rows.Length);
        for (var i = 0; i < rows.Length; i++)
        {
            if (!map.TryAdd(rows[i].__key__, rows[i]))
                throw new TableException(typeof(TTableClass).Name, line: i + 4,
                    new ArgumentException($"The key {rows[i].__key__} stands further up already"));
        }
        itemMap_ = map.AsReadOnly();
    }

    public static void Reload()
    {
        if (TableClass.GetCSV == null)
            throw new InvalidOperationException("TableClass.GetCSV is null. Please set TableClass.GetCSV before calling Reload().");

        Load(TableClass.GetCSV(typeof(TTableClass)));
    }
}

/// <summary>What all tables share.</summary>
public static class TableClass
{
    public const int SkipStartRowCountInHorizontal = 2;
    public const int SkipStartRowCountInVertical = 1;
    public const int UnusedStartRowCountInVertical = 3;

    /// <summary>Gives the text of a table, for a table that is read before the start-up load.</summary>
    public static Func<Type, string>? GetCSV { get; set; }
}
