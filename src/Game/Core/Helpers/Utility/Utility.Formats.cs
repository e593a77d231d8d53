/*
 * Turns numbers into text and text back into numbers, with a few helpers for versions, letter
 * case, bracketed pieces and the platform. The grouped and rounded formats for display follow the
 * current culture, so their separators vary with it. The parsing methods and DoubleToString use
 * the invariant culture instead, so that stored data reads the same on every machine. Text made
 * for display should therefore not be fed back into the parsers.
 */
using System.Globalization;

namespace Quarnel;

public static partial class Utility
{
    /// <summary>
    /// How many low units make one whole. As a decimal it keeps the division in HighLowToDecimal
    /// from being done in whole numbers.
    /// </summary>
    private const decimal LowUnits = 100_000_000m;

    /// <summary>
    /// Must stay in falling order, as ToRoman uses up each sign before it goes to the next. The
    /// pairs such as 900 and 4 are entries of their own, so no subtraction is needed there.
    /// </summary>
    private static readonly (int Value, string Sign)[] RomanSigns =
    [
        (1000, "M"), (900, "CM"), (500, "D"), (400, "CD"), (100, "C"), (90, "XC"),
        (50, "L"), (40, "XL"), (10, "X"), (9, "IX"), (5, "V"), (4, "IV"), (1, "I"),
    ];

    private static readonly string[] SizeUnits = ["B", "KB", "MB", "GB", "TB"];

    public static string ToMoneyNum(int value) => value.ToString("#,##0");

    public static string ToMoneyNum(long value) => value.ToString("#,##0");

    public static string ToMoneyNum(ulong value) => value.ToString("#,##0");

    public static string ToMoneyNum(float value) => value.ToString("#,##0");

    /// <summary>
    /// Shows up to eight decimals, as many as DecimalToHighLow keeps, and no trailing zeros.
    /// </summary>
    public static string ToMoneyNum(decimal value) => value.ToString("#,##0.########");

    public static string ToComma(int value) => $"{value:n0}";

    /// <summary>With up to that many decimals.</summary>
    public static string ToStatNum(float stat, int digits) => stat.ToString("0." + new string('#', digits));

    /// <summary>The value is a percentage already.</summary>
    public static string ToPercent(float stat) => stat.ToString("0.###") + "%";

    /// <summary>What a draw can give: tables name its end, which never comes.</summary>
    /// <param name="isAlwaysBoth">also a range of one number shows its two ends</param>
    public static string ToRange(int min, int end, bool isAlwaysBoth = false, string between = "-")
        => isAlwaysBoth || end - 1 > min ? $"{min}{between}{Math.Max(min, end - 1)}" : $"{min}";

    public static string GetSizeString(ulong len)
    {
        var unit = 0;
        // 1023 stays in B and 1024 becomes 1 KB. The last unit is never passed, so beyond it only
        // the number grows.
        for (; len > 1023 && unit < SizeUnits.Length - 1; unit++)
            len /= 1024;
        return $"{len:0.##} {SizeUnits[unit]}";
    }

    public static string ToRoman(int value)
    {
        if (value is < 1 or > 3999)
        {
            Log.Error("Number out of range for Roman numerals conversion (1-3999).");
            return "";
        }
        var roman = "";
        foreach (var (worth, sign) in RomanSigns)
        {
            // 1994 takes M, then CM, XC and IV, which gives MCMXCIV.
            for (; value >= worth; value -= worth)
                roman += sign;
        }
        return roman;
    }

    /// <summary>1st, 2nd, 3rd; numbers below 1 get no ending.</summary>
    public static string AddOrdinal(int num)
    {
        if (num < 1)
            return num.ToString();
        // The last two digits are looked at first, because 11 to 13 take "th" in spite of their
        // last digit: 111 gives 111th, but 121 gives 121st.
        var ending = (num % 100, num % 10) switch
        {
            ( >= 11 and <= 13, _) => "th",
            (_, 1) => "st",
            (_, 2) => "nd",
            (_, 3) => "rd",
            _ => "th",
        };
        return num + ending;
    }

    /// <summary>The whole part, and the rest in hundred-millionths.</summary>
    public static (long High, int Low) DecimalToHighLow(decimal value)
    {
        // Truncate cuts towards zero, so both parts carry the sign: -1.5 gives -1 and -50000000,
        // which HighLowToDecimal adds up to -1.5 again. Digits past the eighth decimal are cut
        // off, and a whole part too large for a long throws.
        var high = decimal.Truncate(value);
        return ((long)high, (int)((value - high) * LowUnits));
    }

    public static decimal HighLowToDecimal(long high, int low) => high + (low / LowUnits);

    /// <summary>Data always has a decimal point, whatever the player's language.</summary>
    public static float FloatParse(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <inheritdoc cref="FloatParse"/>
    public static double DoubleParse(string text) => double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>
    /// Gives false and a value of 0 for null or unreadable text, where FloatParse throws.
    /// </summary>
    public static bool FloatTryParse(string? text, out float value)
        => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    public static bool DoubleTryParse(string? text, out double value)
        => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    /// <summary>0 for an empty text.</summary>
    public static double StringToDouble(string? text) => string.IsNullOrEmpty(text) ? 0 : DoubleParse(text);

    /// <summary>
    /// The R format writes enough digits to read the very same double back, which SetDouble relies
    /// on.
    /// </summary>
    public static string DoubleToString(double value) => value.ToString("R", CultureInfo.InvariantCulture);

    /// <summary>Keeps a number on this machine, exactly.</summary>
    public static void SetDouble(string key, double value) => PlayerServices.Preferences.SetString(key, DoubleToString(value));

    /// <summary>
    /// The default travels as text too, so it takes the same way back as a stored number. A stored
    /// empty text gives 0, not the default.
    /// </summary>
    public static double GetDouble(string key, double defaultValue = 0)
        => StringToDouble(PlayerServices.Preferences.GetString(key, DoubleToString(defaultValue)));

    /// <summary>"1.2.3" as 102003, to compare versions.</summary>
    public static int GetVersionInt(string versionStr)
    {
        // Parts after the third are ignored; fewer than three, or one that is no whole number,
        // throw. The order holds while the second stays below 100 and the third below 1000:
        // 1.99.999 gives 199999, just under the 200000 of 2.0.0.
        var numbers = versionStr.Split('.').Take(3).Select(static part => int.Parse(part, CultureInfo.InvariantCulture)).ToArray();
        return (numbers[0] * 100_000) + (numbers[1] * 1000) + numbers[2];
    }

    public static string SFormat(string key, params object[] args) => string.Format(key, args);

    /// <summary>
    /// Lowers all the other letters, unlike ToTitleCase: heLLO becomes Hello.
    /// </summary>
    public static string? FirstLetterToUpper(string? text) => text switch
    {
        null => null,
        { Length: < 2 } => text.ToUpperInvariant(),
        _ => char.ToUpperInvariant(text[0]) + text[1..].ToLowerInvariant(),
    };

    /// <summary>Leaves all but the first letter as it is.</summary>
    public static string? ToTitleCase(string? text) => text switch
    {
        null => null,
        { Length: < 2 } => text.ToUpperInvariant(),
        _ => char.ToUpperInvariant(text[0]) + text[1..],
    };

    /// <summary>Adds every piece between the two marks to the list, marks included.</summary>
    public static void GetBracket(string str, string start, string end, List<string> result, int startIndex = 0)
    {
        while (startIndex < str.Length)
        {
            var from = str.IndexOf(start, startIndex, StringComparison.Ordinal);
            // The search for the end begins behind the start mark, so the two marks may be the
            // same. In a[b]c[d] with square brackets it finds [b] and then [d]; a start without an
            // end stops the search.
            var to = from < 0 ? -1 : str.IndexOf(end, from + start.Length, StringComparison.Ordinal);
            if (to < 0)
                return;
            result.Add(str[from..(to + 1)]);
            startIndex = to + 1;
        }
    }

    /// <summary>"android" and "ios" are never answered: the game runs on the desktop.</summary>
    public static string GetOS() => OperatingSystem.IsWindows() ? "windows" : OperatingSystem.IsMacOS() ? "macos" : "linux";

    public static bool IsAos() => GetOS() == "android";

    public static bool IsIos() => GetOS() == "ios";

    public static bool IsEditor() => false;

    /// <summary>
    /// Only puts the path together, without checking that the folder exists.
    /// </summary>
    public static string GetPatchResourcesPath() => Path.Combine(Application.DataFolder, "PatchResources");

    public static void CopyToClipboard(string text) => Application.CopyToClipboard(text);
}
