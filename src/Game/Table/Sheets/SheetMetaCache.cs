using System.Text.Json;

namespace Brindlewick.Sheets;

/// <summary>Which spreadsheet the tables are written from, and how its sheets looked the last time.</summary>
public sealed class SheetMetaCache
{
    private static readonly JsonSerializerOptions Indented = new() { WriteIndented = true };

    public string spreadSheetId { get; set; } = "";

    /// <summary>Below the assets.</summary>
    public string outputDir { get; set; } = "Tables";

    public List<SheetMeta> sheets { get; set; } = [];

    private static string FilePath => Assets.Root + "/SheetMetaCache.json";

    public static SheetMetaCache Reload() =>
        File.Exists(FilePath) ? JsonSerializer.Deserialize<SheetMetaCache>(File.ReadAllText(FilePath))! : new SheetMetaCache();

    public void Save() => File.WriteAllText(FilePath, JsonSerializer.Serialize(this, Indented));

    /// <summary>Where the table files go; made when it is missing.</summary>
    public string GetOutputFolder() => Directory.CreateDirectory(Path.Combine(Assets.Root, outputDir)).FullName;
}
