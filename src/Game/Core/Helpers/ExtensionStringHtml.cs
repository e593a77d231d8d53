/*
 * Wraps text in the tags that labels read as colour, bold, italic and size. Wraps can be chained,
 * and the last one called ends up outermost.
 */
namespace Quarnel;

/// <summary>Marks for text labels.</summary>
public static class ExtensionStringHtml
{
    public static string WrapHTMLColor(this string text, string hexColor) => $"<color=#{hexColor}>{text}</color>";

    /// <summary>The colour's opacity is left out.</summary>
    public static string WrapHTMLColor(this string text, Color color)
    {
        var bytes = color.ToBytes();
        // Two digits for each channel: red 255, green 128, blue 0 gives FF8000.
        return text.WrapHTMLColor($"{bytes.R:X2}{bytes.G:X2}{bytes.B:X2}");
    }

    public static string WrapHTMLBold(this string text) => $"<b>{text}</b>";

    public static string WrapHTMLItalic(this string text) => $"<i>{text}</i>";

    public static string WrapHTMLSize(this string text, int size) => $"<size={size}>{text}</size>";
}
