using System.Text.RegularExpressions;

namespace Quarnel.Game.Tests;

public partial class ThaiTextTests
{
    /// <summary>A few unknown words do no harm: their lines break at syllables.</summary>
    private const float MostUnknown = 0.01f;

    /// <summary>Else run <c>python3 art/texts/thai_words.py</c>: new texts have come since.</summary>
    [Fact]
    public void LinesBreakBetweenThaiWords()
    {
        var words = File.ReadLines(Path.Combine(Assets.Root, "texts", "thai-words.txt")).ToHashSet();
        var longest = words.Max(static word => word.Length);
        var texts = Assets.FilesIn("DataTable", ".csv").SelectMany(static table => Thai().Matches(File.ReadAllText(table)))
            .Select(static text => text.Value).Distinct().ToList();

        var unknown = texts.FindAll(text => !IsMadeOfWords(text));

        Assert.True(unknown.Count <= texts.Count * MostUnknown, string.Join('\n', unknown));

        bool IsMadeOfWords(string text)
        {
            var isEnd = new bool[text.Length + 1]; // of a word, when all before it are words too
            isEnd[0] = true;
            for (var end = 1; end <= text.Length; end++)
            {
                for (var length = Math.Min(longest, end); length > 0 && !isEnd[end]; length--)
                    isEnd[end] = isEnd[end - length] && words.Contains(text.Substring(end - length, length));
            }
            return isEnd[^1];
        }
    }

    [GeneratedRegex("[\u0e00-\u0e7f]+")]
    private static partial Regex Thai();
}
