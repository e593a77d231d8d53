using Quarnel.Engine;

namespace Quarnel.Desktop.Interface;

/// <summary>
/// The fonts of all six languages. Chinese, Korean and Japanese write the same characters differently, so the language
/// decides which of their fonts is asked first.
/// </summary>
internal sealed class FontBook
{
    private const float Lean = 0.21f;

    private static readonly string[] Scripts = ["latin", "thai", "korean", "chinese", "japanese"];

    private readonly Dictionary<(string File, bool Leans), FontFace?> _faces = [];
    private readonly Dictionary<(TextFace, TextLanguage), (string File, bool Leans)[]> _chains = [];

    /// <summary>Not one font could be opened. Whoever says so to the player needs other letters.</summary>
    public bool IsEmpty { get; private set; }

    public static IEnumerable<string> Files =>
        Scripts.SelectMany(static script => new[] { $"{script}-regular", $"{script}-bold" }).Append("latin-bolditalic");

    public static string PathOf(string file) =>
        Assets.FindFile($"fonts/{file}", ".ttf", ".otf") ?? Path.Combine(Assets.Root, "fonts", file);

    /// <summary>
    /// The font for a character; the first one shows its empty box when none has it. A font is opened when it is first
    /// asked.
    /// </summary>
    public FontFace Find(int letter, TextFace face, TextLanguage language)
    {
        FontFace? first = null;
        foreach (var (file, leans) in GetChain(face, language))
        {
            var font = Open(file, leans);
            if (font?.Has(letter) == true)
                return font;
            first ??= font;
        }
        IsEmpty = first == null;
        return first ?? throw new FileNotFoundException("There is no font at all");
    }

    private (string File, bool Leans)[] GetChain(TextFace face, TextLanguage language)
    {
        if (!_chains.TryGetValue((face, language), out var chain))
            _chains[(face, language)] = chain = MakeChain(face, language);
        return chain;
    }

    private static (string File, bool Leans)[] MakeChain(TextFace face, TextLanguage language)
    {
        var (weight, otherWeight) = face == TextFace.Regular ? ("regular", "bold") : ("bold", "regular");
        var isNumber = face == TextFace.Number;
        string[] scripts = language switch
        {
            TextLanguage.Korean => ["thai", "korean", "chinese", "japanese"],
            TextLanguage.ChineseTraditional => ["thai", "chinese", "japanese", "korean"],
            _ => ["thai", "japanese", "korean", "chinese"],
        };
        return
        [
            (isNumber ? "latin-bolditalic" : $"latin-{weight}", false),
            .. scripts.Select(script => ($"{script}-{weight}", isNumber)),
            .. Scripts.Select(script => ($"{script}-{otherWeight}", isNumber)), // should a file be damaged
        ];
    }

    private FontFace? Open(string file, bool leans)
    {
        if (_faces.TryGetValue((file, leans), out var face))
            return face;
        try
        {
            face = new FontFace(PathOf(file), _faces.Count, leans ? Lean : 0f);
        }
        catch (IOException failure)
        {
            Log.ErrorOnce($"The font {file} can't be opened: {failure.Message}");
        }
        return _faces[(file, leans)] = face;
    }
}
