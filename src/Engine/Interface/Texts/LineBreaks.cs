namespace Quarnel.Engine;

/// <summary>
/// Where a line may end: at spaces, between Chinese and Japanese characters (but no punctuation first, and not within a
/// word in katakana), and at the ends of Thai words, which are written without spaces. A number keeps its unit.
/// </summary>
internal static class LineBreaks
{
    private const char Arrow = '▶';

    /// <summary>The end of the part that starts here and must stay on one line, its trailing spaces included.</summary>
    public static int NextEnd(string text, int start)
    {
        var i = start;
        while (i < text.Length && text[i] != '\n')
        {
            i++;
            if (i < text.Length && text[i] != '\n' && CanBreak(text, start, i))
                return i;
        }
        return i;
    }

    private static bool CanBreak(string text, int start, int at)
    {
        var (before, after) = (text[at - 1], text[at]);
        if (before == Letters.WordMark)
            return true;
        if (after == ' ' || after == Letters.WordMark)
            return false;
        if (before == ' ')
            return at < 2 || !IsWithinValue(text, at);
        if (Letters.ClosesUp(after) || Letters.Opens(before) || (IsKatakana(before) && IsKatakana(after))
            || (char.IsDigit(before) && Letters.IsIdeographic(after)) || (before, after) is ('公', '尺') or ('小', '時') or ('分', '鐘'))
            return false;
        if (Letters.IsIdeographic(before) || Letters.IsIdeographic(after))
            return true;
        if (before == '-' && char.IsLetter(after) && at - start > 2)
            return true;
        return Letters.IsThai(before) && Letters.IsThai(after) && ThaiWords.EndsAt(text, at);
    }

    private static bool IsKatakana(char letter) => letter is (>= 'ァ' and <= 'ヺ') or 'ー';

    /// <summary>"5 s ▶ 6 s" is read as one: the space before this letter holds a unit to its number, or an arrow to a value.</summary>
    private static bool IsWithinValue(string text, int at)
        => text[at] == Arrow || text[at - 2] == Arrow || (char.IsDigit(text[at - 2]) && IsUnit(text, at));

    /// <summary>In Thai, Chinese and Japanese whatever follows a number says what it counts.</summary>
    private static bool IsUnit(string text, int at)
        => Letters.IsThai(text[at]) || Letters.IsIdeographic(text[at])
            || (text[at] is 's' or 'm' && (at + 1 == text.Length || !Letters.IsLatin(text[at + 1])));
}
