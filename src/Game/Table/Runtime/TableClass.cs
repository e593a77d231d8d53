using System.Collections.ObjectModel;
using System.Reflection;

using Brindlewick;

namespace Quarnel;

/// <summary>
/// A table: its rows in the order of the file, and by key. The row class takes one record of the file and reads each
/// column in the initialiser of the property that is named like it.
/// </summary>
public abstract class TableClass<TTableClass, TKey> : ITableClass<TKey>
    where TTableClass : TableClass<TTableClass, TKey>, ITableClass<TKey>
    where TKey : notnull
{
    private const int ReservedRows = 1024;

    private static readonly ConstructorInvoker RowMaker = FindRowMaker();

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
        var table = Read(csv, out var skippedRows);

        var columns = new Dictionary<string, int>(table.Header.Count);
        for (var i = 0; i < table.Header.Count; i++)
            columns.Add(table.Header[i], i);

        var rows = new TTableClass[Math.Max(table.RowCount - skippedRows, 0)];
        for (var i = 0; i < rows.Length; i++)
        {
            try
            {
                rows[i] = (TTableClass)RowMaker.Invoke(new TableRecord(typeof(TTableClass).Name, columns, table[i + skippedRows]))!;
            }
            catch (Exception exception)
            {
                var cause = exception is TargetInvocationException ? exception.InnerException : exception;
                throw new TableException(typeof(TTableClass).Name, line: i + 4, cause);
            }
        }
        items_ = rows.AsReadOnly();

        var map = new Dictionary<TKey, TTableClass>(rows.Length);
        for (var i = 0; i < rows.Length; i++)
        {
            if (!map.TryAdd(rows[i].__key__, rows[i]))
                throw new TableException(typeof(TTableClass).Name, line: i + 4, new ArgumentException($"The key {rows[i].__key__} stands further up already"));
        }
        itemMap_ = map.AsReadOnly();
    }

    public static void Reload()
    {
        if (TableClass.GetCSV == null)
            throw new InvalidOperationException("TableClass.GetCSV is null. Please set TableClass.GetCSV before calling Reload().");

        Load(TableClass.GetCSV(typeof(TTableClass)));
    }

    private static CsvTable Read(string csv, out int skippedRows)
    {
        if (!TTableClass.__is_vertical_table__)
        {
            skippedRows = TableClass.SkipStartRowCountInHorizontal;
            return CsvTable.FromCSV(csv, TTableClass.__header_row__, ReservedRows, ignoreNonAlphabetStartsHeaderColumn: true);
        }

        skippedRows = TableClass.SkipStartRowCountInVertical;
        var table = CsvTable.FromCSV(csv, headerRow: -1, ReservedRows, ignoreNonAlphabetStartsHeaderColumn: false);
        table.TrimStartRows(TableClass.UnusedStartRowCountInVertical);
        table.Transpose();
        table.SetRowAsHeader(TTableClass.__header_row__);
        table.TrimEndRows(1);
        return table;
    }

    private static ConstructorInvoker FindRowMaker() =>
        ConstructorInvoker.Create(typeof(TTableClass).GetConstructor([typeof(TableRecord)])
            ?? throw new MissingMethodException($"{typeof(TTableClass).Name} needs a public constructor that takes a {nameof(TableRecord)}"));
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
