namespace Quarnel.Engine;

/// <summary>
/// Finds the ends of Thai words with the list of all words that the game's texts use (texts/thai-words.txt). Names and
/// other words that it doesn't know are broken where a syllable surely begins.
/// </summary>
internal static class ThaiWords
{
    private const int LongestWord = 24;

    private static readonly Lazy<HashSet<string>> Known = new(Load);

    private static string _text = "";
    private static readonly HashSet<int> Ends = [];

    public static bool EndsAt(string text, int at)
    {
        if (!ReferenceEquals(text, _text))
            Split(text);
        return Ends.Contains(at);
    }

    private static void Split(string text)
    {
        _text = text;
        Ends.Clear();
        for (var i = 0; i < text.Length;)
        {
            if (!Letters.IsThai(text[i]))
            {
                i++;
                continue;
            }
            i += LengthOfWord(text, i);
            Ends.Add(i);
        }
    }

    /// <summary>The longest known word after which another known word or the text's end follows, else the next syllable.</summary>
    private static int LengthOfWord(string text, int start)
    {
        var best = 0;
        for (var length = Math.Min(LongestWord, text.Length - start); length > 0; length--)
        {
            if (!IsKnown(text, start, length))
                continue;
            if (best == 0)
                best = length;
            var end = start + length;
            if (end == text.Length || !Letters.IsThai(text[end]) || StartsKnownWord(text, end))
                return length;
        }
        return best > 0 ? best : LengthOfSyllable(text, start);
    }

    private static bool StartsKnownWord(string text, int start)
    {
        for (var length = Math.Min(LongestWord, text.Length - start); length > 0; length--)
        {
            if (IsKnown(text, start, length))
                return true;
        }
        return false;
    }

    private static bool IsKnown(string text, int start, int length)
        => Known.Value.GetAlternateLookup<ReadOnlySpan<char>>().Contains(text.AsSpan(start, length));

    /// <summary>A vowel that is written first (เ แ โ ใ ไ) always begins a syllable.</summary>
    private static int LengthOfSyllable(string text, int start)
    {
        var i = start + 1;
        while (i < text.Length && Letters.IsThai(text[i]) && text[i] is not (>= '\u0e40' and <= '\u0e44'))
            i++;
        return i - start;
    }

    private static HashSet<string> Load()
        => Assets.FindFile("texts/thai-words.txt", "") is { } path ? [.. File.ReadLines(path)] : [];
}
