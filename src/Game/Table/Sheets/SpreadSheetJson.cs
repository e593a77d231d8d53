/*
 * Mirrors the nested JSON that describes a spreadsheet; SheetMeta.Create flattens each sheet into
 * its name and grid size.
 */
using System.Text.Json.Serialization;

namespace Brindlewick.Sheets;

/// <summary>What an online spreadsheet says about its sheets.</summary>
public sealed record SpreadSheetJson(
    [property: JsonPropertyName("spreadsheetId")] string SpreadsheetId,
    [property: JsonPropertyName("sheets")] IReadOnlyList<SheetMetaJson> Sheets);

public sealed record SheetMetaJson([property: JsonPropertyName("properties")] SheetPropertiesJson Properties);

public sealed record SheetPropertiesJson(
    [property: JsonPropertyName("title")] string Title,
    [property: JsonPropertyName("index")] int Index,
    [property: JsonPropertyName("gridProperties")] GridPropertyJson GridProperties);

/// <summary>
/// The size of the whole grid, from which ToA1Notation builds its range: 80 rows and 8 columns end
/// at H80.
/// </summary>
public sealed record GridPropertyJson(
    [property: JsonPropertyName("rowCount")] int RowCount,
    [property: JsonPropertyName("columnCount")] int ColumnCount);
