using System.Text.RegularExpressions;

namespace Quarnel;

/// <summary>A text is there in all languages, with the same places for numbers and the same colours.</summary>
public static partial class TextRules
{
    private const string Reference = nameof(LocalizationType.English);

    private static readonly string[] Languages = Enum.GetNames<LocalizationType>();

    public static IEnumerable<Finding> Check(IReadOnlyDictionary<string, TableFile> files) => files.Values.SelectMany(Check);

    private static IEnumerable<Finding> Check(TableFile file)
    {
        // "EnglishName" stands for the texts "*Name" in all languages.
        foreach (var column in file.Columns.Where(column => column.Contains(Reference)))
        {
            foreach (var row in file.Rows)
            {
                if (Languages.All(language => row[column.Replace(Reference, language)].Length == 0))
                    continue;

                foreach (var language in Languages)
                {
                    if (FindFault(row[column.Replace(Reference, language)], row[column], language) is { } fault)
                        yield return row.Fault(column.Replace(Reference, language), fault);
                }
            }
        }
    }

    private static string? FindFault(string text, string reference, string language)
    {
        if (text.Length == 0)
            return "the text is missing";
        if (!Marks(text).SequenceEqual(Marks(reference)))
            return $"has {string.Join(' ', Marks(text))} where the English text has {string.Join(' ', Marks(reference))}";
        if (text.Split('|').Length != reference.Split('|').Length)
            return "has another number of texts than the English cell";
        if (language != Reference && text == reference && Words().Count(Mark().Replace(text, "")) > 2)
            return "is still English";
        return null;
    }

    private static IEnumerable<string> Marks(string text) =>
        Mark().Matches(text).Select(match => Signs().Replace(match.Value, "}")).Order(StringComparer.Ordinal);

    /// <summary>
    /// "{0}", "{ATKDamage,1}", "&lt;color=#96ff1e&gt;", "&lt;/color&gt;", "[" before words that stand out, and "[Esc]": keys are
    /// called the same everywhere.
    /// </summary>
    [GeneratedRegex(@"\{[^{}]*\}|</?\w+(=[^>]*)?>|\[Esc\]|\[")]
    private static partial Regex Mark();

    /// <summary>Sign and unit in "{S1,+, s}": "30 % slower" is "-30 %" elsewhere.</summary>
    [GeneratedRegex(@",[^,{}]*,[^,{}]*\}$")]
    private static partial Regex Signs();

    /// <summary>Words that another language would write otherwise: "Sola Metallum" is the same everywhere.</summary>
    [GeneratedRegex("[a-z]{2,}")]
    private static partial Regex Words();
}
