using System.Buffers;
using System.Text;
using System.Text.Json.Serialization;

namespace Brindlewick.Sheets;

/// <summary>A sheet's cells. The spreadsheet leaves out what is empty at the end of a row.</summary>
public sealed record SheetJson([property: JsonPropertyName("values")] IReadOnlyList<IReadOnlyList<string>> Values)
{
    private static readonly SearchValues<char> NeedQuotes = SearchValues.Create(", \t\r\n\"");

    /// <summary>The text that <see cref="CsvReader"/> reads back.</summary>
    public string ToCSV(SheetMeta sheet)
    {
        try
        {
            var csv = new StringBuilder();
            foreach (var row in Values)
            {
                if (row.Count > 0)
                    csv.AppendJoin(',', row.Select(Convert)).Append(',', Math.Max(0, sheet.columnCount - row.Count));
                csv.AppendLine();
            }
            return csv.ToString();
        }
        catch (Exception failure)
        {
            Log.Error($"{sheet.name}: {failure.Message}");
            throw;
        }
    }

    public static string Convert(string cell) =>
        cell.AsSpan().ContainsAny(NeedQuotes) ? $"\"{cell.Replace("\"", "\"\"")}\"" : cell;
}
