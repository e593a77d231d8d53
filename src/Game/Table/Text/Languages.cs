namespace Quarnel;

/// <summary>The same thing in the six languages.</summary>
public sealed record Languages<T>(T Korean, T English, T ChineseTraditional, T Thai, T Spanish, T Japanese)
{
    /// <summary>English where the language is unknown.</summary>
    public T this[LocalizationType language] => language switch
    {
        LocalizationType.Korean => Korean,
        LocalizationType.ChineseTraditional => ChineseTraditional,
        LocalizationType.Thai => Thai,
        LocalizationType.Spanish => Spanish,
        LocalizationType.Japanese => Japanese,
        _ => English,
    };
}
