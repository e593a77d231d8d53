namespace Quarnel.Engine.Assets;

/// <summary>Text files of the `assets` folder, by path without extension: "DataTable/Actors".</summary>
public static class TextAssets
{
    private static readonly string[] Extensions = [".csv", ".json", ".txt"];

    private static string? _root;

    /// <summary>The `assets` folder beside the program or above it, as in a source tree.</summary>
    public static string Root
    {
        get => _root ??= FindRoot();
        set => _root = value;
    }

    public static string Read(string path) =>
        File.ReadAllText(Find(path) ?? throw new FileNotFoundException($"There is no text asset \"{path}\" in {Root}"));

    public static bool Exists(string path) => Find(path) != null;

    private static string? Find(string path)
    {
        foreach (var extension in Extensions)
        {
            var file = Path.Combine(Root, path + extension);
            if (File.Exists(file))
                return file;
        }
        return null;
    }

    private static string FindRoot()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var assets = Path.Combine(folder.FullName, "assets");
            if (Directory.Exists(assets))
                return assets;
        }
        throw new DirectoryNotFoundException($"There is no \"assets\" folder beside or above {AppContext.BaseDirectory}");
    }
}
