/*
 * Keeps the cells of one row beside the header that it shares with its table. The number of cells
 * isn't compared with the header, so whoever removes a column has to do it in both, as CsvTable
 * does.
 */
using System.Collections;

namespace Brindlewick;

/// <summary>One line of a table.</summary>
public sealed class CsvRow : IReadOnlyList<CsvCell>
{
    private readonly CsvHeader header;
    private readonly List<CsvCell> cells;

    public CsvRow(CsvHeader header, int columnCount)
    {
        this.header = header;
        // Empty texts in place of default cells, whose Value would be null.
        cells = [.. Enumerable.Repeat(new CsvCell(""), columnCount)];
    }

    public CsvRow(CsvHeader header, IReadOnlyList<string> texts)
    {
        this.header = header;
        cells = new List<CsvCell>(texts.Count);
        // Copied, so that the caller can use its list again, as CsvReader does.
        for (var i = 0; i < texts.Count; i++)
            cells.Add(texts[i]);
    }

    public CsvHeader Header => header;

    /// <summary>Where the row begins in the text, from 1; 0 for a row that was made in memory.</summary>
    public int Line { get; init; }

    public int Count => cells.Count;

    public CsvCell this[int index]
    {
        get => cells[index];
        set => cells[index] = value;
    }

    public void RemoveAt(int index) => cells.RemoveAt(index);

    public IEnumerator<CsvCell> GetEnumerator() => cells.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
