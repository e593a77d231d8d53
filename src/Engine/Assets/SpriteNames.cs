namespace Quarnel.Engine;

/// <summary>Tells which sprites exist, without a window: pictures in the sprites folder and recipes that can be painted.</summary>
public static class SpriteNames
{
    private const string Folder = "icons";

    private static SpriteTable? _table;
    private static HashSet<string>? _glyphs;

    public static SpriteTable Table => _table ??= ReadTable();

    public static bool Exists(string name)
    {
        if (FindPicture(name) != null)
            return true;

        _glyphs ??= ReadLines("glyphs").Select(GlyphName).ToHashSet(StringComparer.Ordinal);
        return FindRecipe(name) is { } recipe && (recipe.IsMaterial || _glyphs.Contains(recipe.Subject));
    }

    /// <summary>The file of a sprite that can't be drawn from a recipe, or null.</summary>
    public static string? FindPicture(string name) => Assets.FindFile("sprites/" + name, ".png");

    public static SpriteRecipe? FindRecipe(string name) => Table.Find(name);

    /// <summary>A glyph a line: its name, a blank, its path.</summary>
    public static IEnumerable<string> GlyphLines() => ReadLines("glyphs");

    public static string GlyphName(string line) => line[..line.IndexOf(' ', StringComparison.Ordinal)];

    /// <summary>Even the screen that tells of a failure asks for sprites.</summary>
    private static SpriteTable ReadTable()
    {
        try
        {
            return new SpriteTable(ReadLines("sprites"));
        }
        catch (FormatException wrong)
        {
            Log.Error($"{Folder}/sprites.txt: {wrong.Message}");
            return new SpriteTable([]);
        }
    }

    private static IEnumerable<string> ReadLines(string file)
    {
        if (Assets.FindFile($"{Folder}/{file}", ".txt") is { } path)
            return File.ReadLines(path);
        Log.Error($"There is no file {Folder}/{file}.txt");
        return [];
    }
}
