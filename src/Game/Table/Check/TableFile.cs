using Brindlewick;

namespace Quarnel;

/// <summary>A table as its author sees it: texts in lines and columns.</summary>
public sealed class TableFile
{
    private const int LinesAboveRecords = 2;

    private TableFile(TableEntry table, CsvTable csv)
    {
        Path = PathOf(table.Name);
        Columns = [.. csv.Header];
        Rows = [.. csv.Skip(LinesAboveRecords).Zip(table.Rows(), (row, loaded) => new TableFileRow(this, row, loaded))];
    }

    public string Path { get; }

    public IReadOnlyList<string> Columns { get; }

    public IReadOnlyList<TableFileRow> Rows { get; }

    public static string PathOf(string table) => $"DataTable/{table}.csv";

    public static TableFile Read(TableEntry table) => new(table, ReadCsv(table));

    /// <summary>Where a record begins, counted from 0. Texts above it can have several lines.</summary>
    public static int LineOf(TableEntry table, int record) => ReadCsv(table)[record + LinesAboveRecords].Line;

    private static CsvTable ReadCsv(TableEntry table) =>
        CsvReader.Read(Bootstrap.Table.GetCsv(table.Type), headerRow: 1, reserveRowCount: 0, ignoreNonAlphabetStartsHeaderColumn: true);
}

/// <summary>One record of a table's file.</summary>
public sealed class TableFileRow(TableFile file, CsvRow row, object loaded)
{
    /// <summary>What the game made of it.</summary>
    public object Loaded => loaded;

    public string this[string column] => row[IndexOf(column)];

    public string[] List(string column) => this[column].Split('|', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>As the game reads it: 0 for anything that is no number.</summary>
    public float Number(string column) => CellParser.ParseFloat(this[column], "");

    public Finding Fault(string column, string message) => new(file.Path, row.Line, column, message);

    private int IndexOf(string column)
    {
        for (var i = 0; i < file.Columns.Count; i++)
        {
            if (file.Columns[i] == column)
                return i;
        }
        throw new KeyNotFoundException($"{file.Path} has no column {column}");
    }
}
