namespace Brindlewick.Sheets;

/// <summary>A sheet that becomes a table file.</summary>
public sealed class SheetMeta
{
    public string name { get; set; } = "";

    public int rowCount { get; set; }

    public int columnCount { get; set; }

    /// <summary>Written even if nothing seems to have changed.</summary>
    public bool forceUpdate { get; set; }

    public static SheetMeta Create(SheetMetaJson sheet) => new()
    {
        name = sheet.Properties.Title,
        rowCount = sheet.Properties.GridProperties.RowCount,
        columnCount = sheet.Properties.GridProperties.ColumnCount,
    };

    public string OutPath(string outputFolder) => $"{outputFolder}/{name}.csv";

    /// <summary>It was written before.</summary>
    public bool HasCache(string outputFolder) => File.Exists(OutPath(outputFolder));

    /// <summary>The whole sheet, as the spreadsheet names ranges: "Items!A1:H80".</summary>
    public string ToA1Notation()
    {
        var column = "";
        for (var left = columnCount; left > 0; left = (left - 1) / 26)
            column = (char)('A' + (left - 1) % 26) + column;
        return $"{name}!A1:{column}{rowCount}";
    }
}
