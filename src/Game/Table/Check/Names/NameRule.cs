namespace Quarnel;

/// <summary>Says what the cells of a column name.</summary>
/// <param name="Column">several of a table are joined by "|"; the names in a cell by "|" or ","</param>
public sealed record NameRule(string Table, string Column, NameKind Kind)
{
    private static readonly char[] Separators = ['|', ','];

    /// <summary>Makes the name out of what stands in the cell.</summary>
    public Func<string, string> Name { get; init; } = text => text;

    /// <summary>Which rows the rule is for.</summary>
    public Func<TableFileRow, bool> When { get; init; } = _ => true;

    public IEnumerable<Finding> Check(TableFile file)
    {
        foreach (var row in file.Rows.Where(When))
        {
            foreach (var column in Column.Split('|'))
            {
                foreach (var text in row[column].Split(Separators, StringSplitOptions.RemoveEmptyEntries).Where(IsName))
                {
                    if (Kind.Find(row, column, Name(text)) is { } finding)
                        yield return finding;
                }
            }
        }
    }

    /// <summary>0 and -1 stand for nothing.</summary>
    private static bool IsName(string text) => text is not ("0" or "-1" or "None");
}
