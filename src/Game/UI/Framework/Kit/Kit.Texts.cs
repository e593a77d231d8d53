namespace Quarnel;

public static partial class Kit
{
    // Lights on large titles: white above, bone below.
    private static readonly CornerColors TitleLight = CornerColors.Vertical(Color.White, Color.FromHex(0xD6D0BB));

    /// <summary>50, for banners and hero numbers.</summary>
    public static Piece Banner(string key = "") => Shining(Write(key, 50f, TextFace.Bold));

    /// <summary>38, for a popup's or troop's name on a plate.</summary>
    public static Piece Title(string key = "") => Shining(Write(key, 38f, TextFace.Bold));

    /// <summary>30, for cards and main buttons.</summary>
    public static Piece Headline(string key = "") => Write(key, 30f, TextFace.Bold);

    /// <summary>24, for headings, tabs and buttons.</summary>
    public static Piece Heading(string key = "") => Write(key, 24f, TextFace.Bold);

    /// <summary>22, one line: names of values, rows.</summary>
    public static Piece Body(string key = "") => Write(key, 22f, TextFace.Regular);

    /// <summary>22 in as many lines as it takes.</summary>
    public static Piece Paragraph(string key = "")
    {
        var text = Write(key, 22f, TextFace.Regular);
        var label = text.Object.Get<Label>()!;
        (label.Wraps, label.Place, label.Color) = (true, TextPlace.Top, Ink.Second);
        return text;
    }

    /// <summary>20 and paler: remarks.</summary>
    public static Piece Note(string key = "") => Write(key, 20f, TextFace.Regular).Color(Ink.Second);

    /// <summary>18, the smallest there is: labels under icons, key caps.</summary>
    public static Piece Small(string key = "") => Write(key, 18f, TextFace.Bold).Color(Ink.Second);

    /// <summary>A number that code writes: values, timers, prices and levels lean in every language.</summary>
    public static Piece Number(float size = 24f, string text = "") => Plain(text, size, TextFace.Number);

    /// <summary>A text that is the same in all languages.</summary>
    public static Piece Plain(string text, float size = 22f, TextFace face = TextFace.Regular)
    {
        var label = new Label { Text = text, FontSize = size, Face = face, Color = Ink.Bone };
        var piece = With(label);
        piece.Object.Add(new LayoutItem { CanShrink = face != TextFace.Number });
        return piece;
    }

    /// <summary>Lines in the middle instead of at the left.</summary>
    public static Piece Centred(this Piece text) => text.Aligned(TextAlign.Middle);

    /// <summary>Lines at the right end, as values in a column are.</summary>
    public static Piece ToTheRight(this Piece text) => text.Aligned(TextAlign.Right);

    /// <summary>Goes on in a second line when the first is full.</summary>
    public static Piece Wrapped(this Piece text)
    {
        text.Object.Get<Label>()!.Wraps = true;
        return text;
    }

    /// <summary>In capitals where the script has them: only for banners.</summary>
    public static Piece Capitals(this Piece text)
    {
        text.Object.Get<Label>()!.IsUpperCase = true;
        return text;
    }

    /// <summary>Ink for tags and green: dark and without a shadow.</summary>
    public static Piece OnTag(this Piece text)
    {
        text.Object.Get<Label>()!.HasShadow = false;
        return text.Color(Ink.Dark);
    }

    /// <summary>A dark line all round, for words over the battlefield.</summary>
    public static Piece Outlined(this Piece text, float width = 4.5f)
    {
        text.Object.Get<Label>()!.Outline = width;
        return text;
    }

    private static Piece Aligned(this Piece text, TextAlign align)
    {
        text.Object.Get<Label>()!.Align = align;
        return text;
    }

    private static Piece Write(string key, float size, TextFace face)
    {
        var text = Plain("", size, face);
        if (key.Length > 0)
            text.Object.Add(new Localization { LocalKey = key });
        return text;
    }

    private static Piece Shining(Piece text)
    {
        text.Color(Color.White).Object.Get<Label>()!.Gradient = TitleLight;
        return text;
    }
}
