namespace Quarnel.Engine;

/// <summary>What line breaking must know of single characters.</summary>
internal static class Letters
{
    public const char WordMark = '\u200b';

    public static bool IsLatin(char letter) => letter < '\u0250' && char.IsLetter(letter);

    public static bool IsThai(char letter) => letter is >= '\u0e01' and <= '\u0e5b';

    /// <summary>Vowels and tones that stand above or below a letter.</summary>
    public static bool IsThaiMark(char letter) => letter is '\u0e31' or (>= '\u0e34' and <= '\u0e3a') or (>= '\u0e47' and <= '\u0e4e');

    /// <summary>Han, kana and their full-width signs: a line may break between any two of them.</summary>
    public static bool IsIdeographic(char letter)
        => letter is (>= '\u2e80' and <= '\u30ff') or (>= '\u31f0' and <= '\u9fff') or (>= '\uf900' and <= '\ufaff')
            or (>= '\uff00' and <= '\uffef') or (>= '\ud840' and <= '\ud87f');

    /// <summary>Must not begin a line.</summary>
    public static bool ClosesUp(char letter)
        => "、。，．・：；？！ー）］｝〉》」』】〕’”…‥々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ％,.:;?!)]}%»".Contains(letter) || char.IsLowSurrogate(letter);

    /// <summary>Must not end a line.</summary>
    public static bool Opens(char letter) => "（［｛〈《「『【〔‘“([{«¿¡$".Contains(letter);
}
