/*
 * Turns the text of a table file into row objects. The private Read brings both layouts to one
 * record per row; the public one maps column names to positions and hands each record to the row
 * class's constructor. TableClass.Load calls it and builds the key map from the result.
 */
using System.Reflection;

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

        var constructor = typeof(TRow).GetConstructor([typeof(TableRecord)])
            ?? throw new MissingMethodException($"{typeof(TRow).Name} needs a public constructor that takes a {nameof(TableRecord)}");
        // A table with 1 row, of which 2 are to be skipped, would give a length of -1; it yields
        // no rows instead.
        var rows = new TRow[Math.Max(table.RowCount - skippedRows, 0)];
        for (var i = 0; i < rows.Length; i++)
        {
            try
            {
                var record = new TableRecord(typeof(TRow).Name, columns, table[i + skippedRows]);
                // Without this flag a bad cell would surface as a TargetInvocationException, and
                // the TableException would carry that as its cause.
                rows[i] = (TRow)constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, [record], null);
            }
            catch (Exception cause)
            {
                throw new TableException(typeof(TRow).Name, line: i + 4, cause);
            }
        }
        return rows;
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
        // The order counts: this trim drops lines of the file, while after the turn headerRow and
        // the last trim count its columns.
        table.TrimStartRows(TableClass.UnusedStartRowCountInVertical);
        table.Transpose();
        table.SetRowAsHeader(headerRow);
        table.TrimEndRows(1);
        return table;
    }
}
