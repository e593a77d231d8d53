namespace Quarnel.Engine;

/// <summary>Text files by address ("DataTable/Items").</summary>
public static class TextAssets
{
    public static string Read(string address)
        => Find(address) ?? throw new FileNotFoundException($"There is no text '{address}' in {Assets.Root}");

    /// <summary>The text, or null.</summary>
    public static string? Find(string address)
        => Assets.FindFile(address, ".csv", ".json", ".txt") is { } path ? File.ReadAllText(path) : null;
}
