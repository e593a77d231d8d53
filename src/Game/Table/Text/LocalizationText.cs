/*
 * Holds one key's text in each language, and defines the interface through which
 * LocalizationTextGroup collects such texts from table rows.
 */
namespace Quarnel.Generated;

/// <summary>A text by its key.</summary>
public sealed record LocalizationText(string ID, Languages<string> Texts)
{
    /// <summary>
    /// Takes one position out of six parallel lists, so each of them has to reach that index.
    /// </summary>
    public LocalizationText(string id, Languages<IReadOnlyList<string>> lists, int index)
        : this(id, new Languages<string>(
            lists.Korean[index],
            lists.English[index],
            lists.ChineseTraditional[index],
            lists.Thai[index],
            lists.Spanish[index],
            lists.Japanese[index]))
    {
    }

    public string GetLocalText(LocalizationType language) => Texts[language];

    /// <summary>
    /// Builds a new dictionary per call, which lets LocalizationManager overwrite its entries with
    /// formatted text.
    /// </summary>
    public Dictionary<LocalizationType, string> GetAllLocalText() =>
        Enum.GetValues<LocalizationType>().ToDictionary(language => language, GetLocalText);
}

/// <summary>A table row that brings texts into the game.</summary>
public interface ITextRow
{
    IEnumerable<LocalizationText> Texts { get; }
}
