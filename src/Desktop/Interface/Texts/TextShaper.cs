using Quarnel.Engine;

namespace Quarnel.Desktop.Interface;

/// <summary>A piece of text as glyphs, for any size.</summary>
internal sealed record ShapedText(ShapedGlyph[] Glyphs, float Width);

/// <summary>Turns text into glyphs and remembers it: most words come again and again.</summary>
internal sealed class TextShaper : ITextMeasure
{
    private const int MostTexts = 20_000;

    private readonly FontBook _fonts = new();
    private readonly Dictionary<(string, TextFace, TextLanguage), ShapedText> _known = [];
    private readonly List<ShapedGlyph> _glyphs = [];

    public ShapedText Shape(string text, TextFace face, TextLanguage language)
    {
        if (_known.TryGetValue((text, face, language), out var shaped))
            return shaped;
        if (_known.Count >= MostTexts)
            _known.Clear(); // clocks and damage numbers never end
        _glyphs.Clear();
        var pen = 0f;
        for (var start = 0; start < text.Length;)
        {
            var font = _fonts.Find(LetterAt(text, start), face, language);
            var end = start + 1;
            while (end < text.Length && BelongsTo(font, text, end, face, language))
                end++;
            pen = font.Shape(text.AsSpan(start, end - start), pen, _glyphs);
            start = end;
        }
        return _known[(text, face, language)] = new ShapedText([.. _glyphs], pen);
    }

    public float Width(string text, TextFace face, TextLanguage language) => Shape(text, face, language).Width;

    private static int LetterAt(string text, int at)
        => char.IsHighSurrogate(text[at]) && at + 1 < text.Length ? char.ConvertToUtf32(text[at], text[at + 1]) : text[at];

    private bool BelongsTo(FontFace font, string text, int at, TextFace face, TextLanguage language)
        => char.IsLowSurrogate(text[at])
            || text[at] is '\u200b' or '\u200c' or '\u200d' || _fonts.Find(LetterAt(text, at), face, language) == font;
}
