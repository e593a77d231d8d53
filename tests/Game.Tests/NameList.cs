using System.Runtime.CompilerServices;

namespace Quarnel.Game.Tests;

/// <summary>A text file beside a test that keeps what was found before, a line each.</summary>
internal static class NameList
{
    /// <param name="gone">what it means when a line is not found any more</param>
    /// <param name="added">what it means when something is found that isn't listed</param>
    public static void AssertSame(string file, IReadOnlyCollection<string> found, string gone, string added, [CallerFilePath] string test = "")
    {
        var lines = File.ReadLines(Path.Combine(Path.GetDirectoryName(test)!, file));
        var known = lines.Where(static line => line.Length > 0 && line[0] != '#').ToList();

        AssertNone(known.Except(found), gone);
        AssertNone(found.Except(known), added);
    }

    private static void AssertNone(IEnumerable<string> names, string complaint)
    {
        var lines = names.Order(StringComparer.Ordinal).ToList();
        Assert.True(lines.Count == 0, $"{complaint}:\n{string.Join('\n', lines)}");
    }
}
