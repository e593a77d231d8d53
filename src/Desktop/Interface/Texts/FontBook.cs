using Quarnel.Engine;

namespace Quarnel.Desktop.Interface;

/// <summary>
/// The fonts of all six languages. Chinese, Korean and Japanese write the same characters differently, so the language
/// decides which of their fonts is asked first.
/// </summary>
internal sealed class FontBook
{
    private const float Lean = 0.21f;

    private readonly Dictionary<(string File, bool Leans), FontFace> _faces = [];
    private readonly Dictionary<(TextFace, TextLanguage), FontFace[]> _chains = [];

    /// <summary>The font for a character; the first one shows its empty box when none has it.</summary>
    public FontFace Find(int letter, TextFace face, TextLanguage language)
    {
        var chain = GetChain(face, language);
        foreach (var font in chain)
        {
            if (font.Has(letter))
                return font;
        }
        return chain[0];
    }

    private FontFace[] GetChain(TextFace face, TextLanguage language)
    {
        if (_chains.TryGetValue((face, language), out var chain))
            return chain;
        var weight = face == TextFace.Regular ? "regular" : "bold";
        string[] scripts = language switch
        {
            TextLanguage.Korean => ["korean", "chinese", "japanese"],
            TextLanguage.ChineseTraditional => ["chinese", "japanese", "korean"],
            _ => ["japanese", "korean", "chinese"],
        };
        chain =
        [
            face == TextFace.Number ? Get("latin-bolditalic", leans: false) : Get($"latin-{weight}", leans: false),
            Get($"thai-{weight}", face == TextFace.Number),
            .. scripts.Select(script => Get($"{script}-{weight}", face == TextFace.Number)),
        ];
        return _chains[(face, language)] = chain;
    }

    private FontFace Get(string file, bool leans)
    {
        if (_faces.TryGetValue((file, leans), out var face))
            return face;
        var path = Assets.FindFile($"fonts/{file}", ".ttf", ".otf") ?? throw new FileNotFoundException($"There is no font {file}");
        return _faces[(file, leans)] = new FontFace(path, _faces.Count, leans ? Lean : 0f);
    }
}
