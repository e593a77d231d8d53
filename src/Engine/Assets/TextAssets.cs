using System.Text.Unicode;

namespace Quarnel.Engine;

/// <summary>Text files by address ("DataTable/Items").</summary>
public static class TextAssets
{
    private static readonly string[] Endings = [".csv", ".json", ".txt"];

    public static string Read(string address)
        => Find(address) ?? throw new FileNotFoundException($"There is no text '{address}' in {Assets.Root}");

    /// <summary>The text, or null.</summary>
    public static string? Find(string address)
        => Assets.FindFile(address, Endings) is { } path ? File.ReadAllText(path) : null;

    /// <summary>Files in another encoding, below the assets folder. Spreadsheets like to use their country's: its letters are lost.</summary>
    public static IEnumerable<string> FindForeign() =>
        Endings.SelectMany(static ending => Assets.FilesIn("", ending)).Where(static file => !IsUtf8(file))
            .Select(static file => Path.GetRelativePath(Assets.Root, file).Replace('\\', '/'));

    private static bool IsUtf8(string path)
    {
        var bytes = File.ReadAllBytes(path);
        return Utf8.IsValid(bytes) && !bytes.Contains((byte)0);
    }
}
