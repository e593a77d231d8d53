namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>
    /// Finds the tags "{findKey…}" of a text: "S" finds {S0} and {S1}. Each result is the whole tag and what stands
    /// between key and closing brace.
    /// </summary>
    public static void TagParser(string findKey, string str, List<(string Tag, string Value)> findResult, int startIndex = 0)
    {
        var opening = "{" + findKey;
        for (var start = str.IndexOf(opening, startIndex, StringComparison.Ordinal);
             start >= 0;
             start = str.IndexOf(opening, startIndex, StringComparison.Ordinal))
        {
            var valueStart = start + opening.Length;
            var end = str.IndexOf('}', valueStart);
            if (end < 0)
                return;

            findResult.Add((str[start..(end + 1)], str[valueStart..end]));
            startIndex = end + 1;
        }
    }
}
