using System.Globalization;

namespace Quarnel;

/// <summary>Turns cells into values. The default stands in for an empty cell, never for a malformed one.</summary>
public static class CellParser
{
    public static string ParseString(string item, string defaultValue) => item.Length > 0 ? item : defaultValue;

    /// <summary>0 for a text that is no whole number.</summary>
    public static int ParseInt(string item, string defaultValue) =>
        int.TryParse(ParseString(item, defaultValue), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;

    /// <summary>0 for a text that is no number.</summary>
    public static float ParseFloat(string item, string defaultValue)
    {
        var isNumber = float.TryParse(ParseString(item, defaultValue), NumberStyles.Float, CultureInfo.InvariantCulture, out var value);
        return isNumber && float.IsFinite(value) ? value : 0f;
    }

    public static bool ParseBool(string item, string defaultValue) =>
        ParseString(item, defaultValue) is "1" || ParseString(item, defaultValue).Equals("true", StringComparison.OrdinalIgnoreCase);

    /// <summary>Fails on a text that names no member.</summary>
    public static TEnum ParseEnum<TEnum>(string item, string defaultValue) where TEnum : struct, Enum =>
        // Not Enum.Parse<TEnum>: compiled anew for each of the fifty enumerations, it takes longer than the reading.
        (TEnum)Enum.Parse(typeof(TEnum), ParseString(item, defaultValue));

    /// <summary>Reads "a|b|c". Empty pieces are left out.</summary>
    public static T[] ParseArray<T>(string items, Func<string, string, T> parseFunc, string defaultValue)
    {
        var text = ParseString(items, defaultValue);
        if (text.Length == 0)
            return [];

        // Not StringSplitOptions.TrimEntries: it would drop the pieces that hold only blanks.
        var pieces = text.Split('|', StringSplitOptions.RemoveEmptyEntries);
        var values = new T[pieces.Length];
        for (var i = 0; i < pieces.Length; i++)
            values[i] = parseFunc(pieces[i].Trim(), "");
        return values;
    }
}
