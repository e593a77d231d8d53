namespace Quarnel;

public static partial class Kit
{
    /// <summary>Something to collect. From two on it tells how many.</summary>
    public static Piece RedDot(int count = 1)
    {
        var dot = Picture("kit_dot").Size(count > 1 ? 28f : 17f);
        if (count > 1)
            Centred(Number(18f, count.ToString(System.Globalization.CultureInfo.InvariantCulture))).Cover().AddTo(dot.Object);
        return dot.Named("RedDot");
    }

    public static Piece LockSign(float size = 36f) => Icon("ui_lock", size).Color(Color.FromHex(0xA9AEA4)).Named("Lock");

    /// <summary>A level of danger or of an expedition: "amber", "red"; the squad's own in "green".</summary>
    public static Piece Diamond(string color, string text = "", float size = 46f)
        => Layers(Picture("kit_diamond_" + color), Centred(Number(size * 0.5f, text))).Size(size);

    /// <summary>Counts one mutation, whichever it is.</summary>
    public static Piece MutationMark(float size)
        => Layers(Picture("kit_backing_rift"), Icon("ui_mutation", size * 0.74f).On(Pin.Middle)).Size(size);

    /// <summary>Tells of a wave or a victory across the battlefield. Good news stands between lines of light.</summary>
    public static Piece TagBanner(Piece text, bool isGood = false)
    {
        var row = Row(Line(),
            Tag(text.Centred().OnTag().Capitals()).Padding(36f, 4f).AtLeast(400f, 60f).Named("Tag"), Line(isMirrored: true));
        return Layers(Picture("kit_banner").Cover(), row.Gap(20f).Gather(LayoutAlign.Middle).Cover()).Size(1200f, 92f);

        Piece Line(bool isMirrored = false)
        {
            var line = Picture("kit_line").Color(isGood ? Color.White : Clear).Height(4f).Grow();
            line.Object.Rect.LocalScale = new Vector3(isMirrored ? -1f : 1f, 1f, 1f);
            return line;
        }
    }

    /// <summary>Warns across the battlefield.</summary>
    public static Piece DangerBanner(Piece text)
        => Layers(
            Picture("kit_danger"),
            Row(Icon("ui_skull", 48f).Color(Ink.Loss), text.Capitals()).Gather(LayoutAlign.Middle).Padding(24f, 0f))
                .AtLeast(316f).Height(92f);
}
