/*
 * Holds a table's column names in one list that the table and its rows share, so a new name shows
 * in all of them. Names given from outside pass through NotEmpty, in the constructor as in the
 * indexer.
 */
using System.Collections;

namespace Brindlewick;

/// <summary>The column names of a table, shared by its rows.</summary>
public sealed class CsvHeader : IReadOnlyList<string>
{
    private readonly List<string> columns;

    /// <summary>
    /// Makes up names counted from 1: three columns give Column1, Column2 and Column3.
    /// </summary>
    public CsvHeader(int columnCount) =>
        columns = [.. Enumerable.Range(1, columnCount).Select(position => $"Column{position}")];

    public CsvHeader(IReadOnlyList<string> names)
    {
        columns = new List<string>(names.Count);
        for (var i = 0; i < names.Count; i++)
            columns.Add(NotEmpty(names[i], i));
    }

    public int Count => columns.Count;

    public string this[int index]
    {
        get => columns[index];
        set => columns[index] = NotEmpty(value, index);
    }

    /// <summary>
    /// Drops the name only; CsvTable.RemoveColumn takes the cells out of the rows.
    /// </summary>
    public void RemoveAt(int index) => columns.RemoveAt(index);

    public void Clear() => columns.Clear();

    public IEnumerator<string> GetEnumerator() => columns.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static string NotEmpty(string name, int index) =>
        name.Length > 0 ? name : throw new CsvHeaderColumnEmptyException(index);
}
