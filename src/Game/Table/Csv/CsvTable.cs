/*
 * Stores rows of text cells under one header. CsvReader fills it through AddRow; afterwards rows
 * and columns can be dropped, a row can become the header, or the whole can be turned. Header,
 * ColumnCount and the cells of the rows have to agree, so RemoveColumn and Transpose change them
 * together. AddRow doesn't check how many texts it gets.
 */
using System.Collections;

namespace Brindlewick;

/// <summary>A table of texts with named columns.</summary>
public class CsvTable : IReadOnlyList<CsvRow>
{
    private readonly List<CsvRow> rows;

    public CsvTable(int columnCount, int reserveRowCount)
    {
        rows = new List<CsvRow>(NotNegative(reserveRowCount, "예약 행 수는 0 이상이여야 합니다."));
        // Checked before CsvHeader gets the number, so that a negative one fails with this
        // message.
        ColumnCount = NotNegative(columnCount, "초기 열 수는 0 이상이여야 합니다.");
        Header = new CsvHeader(columnCount);
    }

    public CsvTable(IReadOnlyList<string> header, int reserveRowCount)
    {
        rows = new List<CsvRow>(NotNegative(reserveRowCount, "예약 행 수는 0 이상이여야 합니다."));
        ColumnCount = header.Count;
        Header = new CsvHeader(header);
    }

    public CsvHeader Header { get; private set; }

    public int ColumnCount { get; private set; }

    public int RowCount => rows.Count;

    public IReadOnlyList<CsvRow> Rows => rows;

    int IReadOnlyCollection<CsvRow>.Count => rows.Count;

    public CsvRow this[int index] => rows[index];

    /// <inheritdoc cref="CsvReader.Read"/>
    public static CsvTable FromCSV(string csv, int headerRow, int reserveRowCount, bool ignoreNonAlphabetStartsHeaderColumn) =>
        CsvReader.Read(csv, headerRow, reserveRowCount, ignoreNonAlphabetStartsHeaderColumn);

    public CsvRow AddRow(IReadOnlyList<string> texts) => AddRow(texts, line: 0);

    /// <summary>
    /// The row holds the same header object as the table, so names set later show in rows added
    /// before. CsvReader relies on this when the header stands below the first line.
    /// </summary>
    internal CsvRow AddRow(IReadOnlyList<string> texts, int line)
    {
        var row = new CsvRow(Header, texts) { Line = line };
        rows.Add(row);
        return row;
    }

    public void RemoveRow(int index) => rows.RemoveAt(index);

    public void RemoveColumn(int index)
    {
        Header.RemoveAt(index);
        foreach (var row in rows)
            row.RemoveAt(index);
        ColumnCount--;
    }

    public void SetRowAsHeader(int headerRowIndex)
    {
        if (headerRowIndex < 0 || headerRowIndex >= rows.Count)
            throw new ArgumentOutOfRangeException(nameof(headerRowIndex));

        // The names are copied before the row is removed. Rows above it stay in the table as data.
        for (var i = 0; i < ColumnCount; i++)
            Header[i] = rows[headerRowIndex][i];
        rows.RemoveAt(headerRowIndex);
    }

    public void TrimStartRows(int count) => TrimRows(0, count);

    public void TrimEndRows(int count) => TrimRows(rows.Count - count, count);

    /// <summary>Turns rows into columns. A column keeps the name that stood at its position, if there was one.</summary>
    public void Transpose()
    {
        if (RowCount == 0 || ColumnCount == 0)
            return;

        // Old rows become columns, so 3 rows and 2 columns need 3 names: the two that were there
        // and Column3.
        var names = new string[RowCount];
        for (var i = 0; i < names.Length; i++)
            names[i] = i < Header.Count ? Header[i] : $"Column{i + 1}";

        var turned = new List<string[]>(ColumnCount);
        for (var column = 0; column < ColumnCount; column++)
            turned.Add([.. rows.Select(row => row[column].Value)]);

        Header = new CsvHeader(names);
        ColumnCount = names.Length;
        rows.Clear();
        foreach (var texts in turned)
            AddRow(texts);
    }

    public IEnumerator<CsvRow> GetEnumerator() => rows.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private void TrimRows(int start, int count)
    {
        if (count < 1)
            return;

        // Taking out all rows takes the columns too. That branch doesn't use start, so TrimEndRows
        // may pass a negative one: 5 of 3 rows gives -2.
        if (count < rows.Count)
        {
            rows.RemoveRange(start, count);
            return;
        }
        rows.Clear();
        Header.Clear();
        ColumnCount = 0;
    }

    private static int NotNegative(int value, string message) => value >= 0 ? value : throw new ArgumentException(message);
}
