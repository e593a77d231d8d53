namespace Quarnel.Engine;

/// <summary>Knows how wide text is. The window measures with the real fonts, without one the widths are near enough.</summary>
public interface ITextMeasure
{
    /// <summary>Width of a piece of one line, at size 1.</summary>
    float Width(string text, TextFace face, TextLanguage language);
}

public static class TextMeasure
{
    public static ITextMeasure Current { get; set; } = new RoughMeasure();

    /// <summary>The language of all texts that don't name their own.</summary>
    public static TextLanguage Language
    {
        get;
        set
        {
            field = value;
            InterfaceSystem.LookChanges++;
            LayoutPass.ChangeAll();
        }
    } = TextLanguage.English;

    private sealed class RoughMeasure : ITextMeasure
    {
        public float Width(string text, TextFace face, TextLanguage language)
        {
            var sum = 0f;
            foreach (var letter in text)
                sum += Width(letter);
            return face == TextFace.Regular ? sum : sum * 1.07f;
        }

        private static float Width(char letter) => letter switch
        {
            _ when Letters.IsThaiMark(letter) => 0f,
            ' ' or 'i' or 'j' or 'l' or 'I' or '.' or ',' or '\'' or '!' or ':' or ';' or '|' => 0.27f,
            'f' or 'r' or 't' or '(' or ')' or '-' or '/' => 0.36f,
            'm' or 'w' or 'M' or 'W' or '%' => 0.9f,
            >= '\u0e00' and <= '\u0e7f' => 0.58f,
            >= '\u1100' => 0.95f,
            _ when char.IsUpper(letter) => 0.64f,
            _ => 0.56f,
        };
    }
}
