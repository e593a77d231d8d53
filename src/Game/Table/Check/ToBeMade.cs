namespace Quarnel;

/// <summary>What tables name already and nobody has made yet. The list only shrinks: any other missing name is a fault.</summary>
internal static class ToBeMade
{
    private static readonly Lazy<string[]> Things = new(static () =>
        Assets.FindFile("DataTable/to-be-made", ".txt") is { } file ? File.ReadAllLines(file) : []);

    public static bool Lists(string thing) => Things.Value.Contains(thing);
}
