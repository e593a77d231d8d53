using System.Runtime.CompilerServices;

using Brindlewick;

namespace Quarnel;

/// <summary>Makes a table's rows from its text. It knows nothing of keys: code for each sort of key would cost time at the start.</summary>
public static class TableRows
{
    private const int ReservedRows = 1024;

    public static TRow[] Read<TRow>(string csv, int headerRow, bool isVertical) where TRow : class
    {
        var table = Read(csv, headerRow, isVertical, out var skippedRows);
        var columns = new Dictionary<string, int>(table.Header.Count);
        for (var i = 0; i < table.Header.Count; i++)
            columns.Add(table.Header[i], i);

        var rows = new TRow[Math.Max(table.RowCount - skippedRows, 0)];
        for (var i = 0; i < rows.Length; i++)
        {
            try
            {
                rows[i] = (TRow)MakeRow(typeof(TRow), new TableRecord(typeof(TRow).Name, columns, table[i + skippedRows]));
            }
            catch (Exception cause)
            {
                throw new TableException(typeof(TRow).Name, line: i + 4, cause);
            }
        }
        return rows;
    }

    /// <summary>
    /// Calls the constructor by its address. To invoke it the usual way compiles a piece of code for each table, a quarter
    /// of the time that the start spends on all of them.
    /// </summary>
    private static unsafe object MakeRow(Type type, TableRecord record)
    {
        var constructor = type.GetConstructor([typeof(TableRecord)])
            ?? throw new MissingMethodException($"{type.Name} needs a public constructor that takes a {nameof(TableRecord)}");
        var row = RuntimeHelpers.GetUninitializedObject(type);
        ((delegate*<object, TableRecord, void>)constructor.MethodHandle.GetFunctionPointer())(row, record);
        return row;
    }

    private static CsvTable Read(string csv, int headerRow, bool isVertical, out int skippedRows)
    {
        if (!isVertical)
        {
            skippedRows = TableClass.SkipStartRowCountInHorizontal;
            return CsvTable.FromCSV(csv, headerRow, ReservedRows, ignoreNonAlphabetStartsHeaderColumn: true);
        }

        skippedRows = TableClass.SkipStartRowCountInVertical;
        var table = CsvTable.FromCSV(csv, headerRow: -1, ReservedRows, ignoreNonAlphabetStartsHeaderColumn: false);
        table.TrimStartRows(TableClass.UnusedStartRowCountInVertical);
        table.Transpose();
        table.SetRowAsHeader(headerRow);
        table.TrimEndRows(1);
        return table;
    }
}
