using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using UserData;

namespace Quarnel;

/// <summary>Texts by key. A key that doesn't exist shows as "!key".</summary>
public static class LocalizationManager
{
    /// <summary>By the system's two-letter names. All Chinese is shown in traditional characters.</summary>
    public static readonly IReadOnlyDictionary<string, LocalizationType> SystemLanguageToLocalType =
        new Dictionary<string, LocalizationType>
        {
            ["ko"] = LocalizationType.Korean,
            ["en"] = LocalizationType.English,
            ["zh"] = LocalizationType.ChineseTraditional,
            ["ja"] = LocalizationType.Japanese,
            ["th"] = LocalizationType.Thai,
            ["es"] = LocalizationType.Spanish,
        };

    /// <summary>The text in the player's language.</summary>
    public static string L(string key, params object[] arguments) =>
        GetText(GameSettingsDataController.GetOrDefaultLanguage(), key, arguments);

    public static string GetText(LocalizationType language, string key, params object[] arguments)
    {
        if (!LocalizationTextGroup.ItemMap.TryGetValue(key, out var item))
        {
            Log.ErrorOnce($"There is no text '{key}'");
            return "!" + key;
        }

        var text = item.GetLocalText(language);
        TrySetFormat(ref text, arguments);
        return text;
    }

    /// <summary>The text in all languages. The key has to exist.</summary>
    public static Dictionary<LocalizationType, string> GetAllLocalText(string key, params string[] arguments)
    {
        var texts = LocalizationTextGroup.ItemMap[key].GetAllLocalText();
        foreach (var language in texts.Keys)
        {
            var text = texts[language];
            if (TrySetFormat(ref text, arguments))
                texts[language] = text;
        }
        return texts;
    }

    public static bool HasL(string key) => HasText(key);

    public static bool HasText(string key) => LocalizationTextGroup.ItemMap.ContainsKey(key);

    public static LocalizationType GetLocalizationType(string systemLanguage) =>
        SystemLanguageToLocalType.GetValueOrDefault(systemLanguage, LocalizationType.English);

    /// <summary>Puts the arguments into the text. A text that doesn't fit them stays as it is.</summary>
    public static bool TrySetFormat([NotNullIfNotNull(nameof(text))] ref string? text, object[]? arguments)
    {
        if (arguments is not { Length: > 0 } || string.IsNullOrEmpty(text))
            return false;

        try
        {
            text = string.Format(CultureInfo.CurrentCulture, text, arguments);
            return true;
        }
        catch (FormatException)
        {
            Log.Error($"[LocalizationManager] {text} {arguments} is not valid format");
            return false;
        }
    }
}
