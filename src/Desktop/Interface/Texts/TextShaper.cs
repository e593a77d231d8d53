using System.Runtime.InteropServices;
using Quarnel.Engine;

namespace Quarnel.Desktop.Interface;

/// <summary>Turns text into glyphs and remembers it: most words come again and again.</summary>
internal sealed class TextShaper : ITextMeasure
{
    private const int MostGlyphs = 32_768;

    private readonly FontBook _fonts = new();
    private readonly Dictionary<(string, TextFace, TextLanguage), (int First, int Count, float Width)> _known = [];

    /// <summary>Of all known texts, one behind the other: a counter that runs makes no garbage here.</summary>
    private readonly List<ShapedGlyph> _glyphs = new(MostGlyphs);

    /// <inheritdoc cref="FontBook.IsEmpty"/>
    public bool HasNoFont => _fonts.IsEmpty;

    /// <summary>Its glyphs, for any size. They hold until the next text is asked for.</summary>
    public ReadOnlySpan<ShapedGlyph> Shape(string text, TextFace face, TextLanguage language)
    {
        var (first, count, _) = Find(text, face, language);
        return CollectionsMarshal.AsSpan(_glyphs).Slice(first, count);
    }

    public float Width(string text, TextFace face, TextLanguage language) => Find(text, face, language).Width;

    private (int First, int Count, float Width) Find(string text, TextFace face, TextLanguage language)
    {
        if (_known.TryGetValue((text, face, language), out var shaped))
            return shaped;
        if (_glyphs.Count + text.Length > MostGlyphs) // clocks and damage numbers never end
        {
            _known.Clear();
            _glyphs.Clear();
        }
        var first = _glyphs.Count;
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
        return _known[(text, face, language)] = (first, _glyphs.Count - first, pen);
    }

    private static int LetterAt(string text, int at)
        => char.IsHighSurrogate(text[at]) && at + 1 < text.Length ? char.ConvertToUtf32(text[at], text[at + 1]) : text[at];

    private bool BelongsTo(FontFace font, string text, int at, TextFace face, TextLanguage language)
        => char.IsLowSurrogate(text[at])
            || text[at] is '\u200b' or '\u200c' or '\u200d' || _fonts.Find(LetterAt(text, at), face, language) == font;
}
