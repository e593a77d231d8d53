namespace Quarnel;

public static partial class Kit
{
    /// <summary>A panel: armour steel that holds content from top to bottom.</summary>
    public static Piece Plate(params ReadOnlySpan<Piece> pieces)
    {
        var plate = Surface("kit_plate_26", new VerticalGroup { Spacing = Gap, Padding = new Padding(24f) }, pieces);
        Picture("kit_wear").At(Pin.TopLeft, 60f, 0f).AddTo(plate.Object);
        return plate;
    }

    /// <summary>A small plate for one thing among others: a card, a menu entry.</summary>
    public static Piece Cell(params ReadOnlySpan<Piece> pieces)
        => Surface("kit_plate_20", new VerticalGroup { Spacing = 8f, Padding = new Padding(14f) }, pieces);

    /// <summary>A low plate for things side by side, up to 60 high.</summary>
    public static Piece Strip(params ReadOnlySpan<Piece> pieces)
        => Surface("kit_plate_12", new HorizontalGroup { Spacing = 8f, Padding = new Padding(6f), Across = LayoutAlign.Middle }, pieces);

    /// <summary>A hollow in the steel, for values that belong together.</summary>
    public static Piece Well(params ReadOnlySpan<Piece> pieces)
        => Surface("kit_well", new HorizontalGroup { Spacing = 8f, Padding = new Padding(14f, 0f), Across = LayoutAlign.Middle }, pieces);

    /// <summary>Bone enamel with ink on it: it names what it lies on.</summary>
    public static Piece Tag(params ReadOnlySpan<Piece> pieces)
    {
        var tag = Surface("kit_tag_14", new HorizontalGroup
        {
            Spacing = 8f,
            Padding = new Padding(18f,
            4f),
            Across = LayoutAlign.Middle,
            Along = LayoutAlign.Middle
        }, pieces, static key => Heading(key));
        Inked(tag);
        return tag.AtLeast(0f, 44f);
    }

    /// <summary>The title of a screen or popup, with its punched hole.</summary>
    public static Piece TitleTag(string key = "")
    {
        var text = Centred(Heading(key)).OnTag().Grow();
        text.Object.Get<Label>()!.FontSize = 27f;
        return Surface("kit_title", new HorizontalGroup { Padding = new Padding(46f, 0f, 28f, 0f), Across = LayoutAlign.Middle }, [text])
            .AtLeast(300f).Height(54f);
    }

    /// <summary>Done, sold out, cleared: a tilted tag over the corner of something.</summary>
    public static Piece Stamp(string key = "")
    {
        var text = Heading(key).OnTag();
        text.Object.Get<Label>()!.FontSize = 20f;
        return Surface("kit_stamp", new HorizontalGroup { Padding = new Padding(12f, 2f, 12f, 2f), Across = LayoutAlign.Middle }, [text])
            .AtLeast(0f, 34f).Turned(7f);
    }

    /// <summary>A key's cap.</summary>
    public static Piece KeyCap(string name)
        => Surface("kit_key", new HorizontalGroup
        {
            Padding = new Padding(9f,
            0f),
            Across = LayoutAlign.Middle,
            Along = LayoutAlign.Middle
        }, [Plain(name, 18f, TextFace.Bold).OnTag()]).Height(28f);

    public static Piece Divider() => Block(Color.FromHex(0x94A29A, 0.22f)).Height(2f);

    /// <summary>The lamp in a plate's cut corner. Its colour tells the state: green ready, amber goal, red danger, violet rift.</summary>
    public static Piece Light(this Piece plate, Color color)
    {
        var cut = plate.Object.Get<Image>()!.Sprite!.Name.Split('_')[^1];
        Picture("kit_light_" + cut).Named("Light").Color(color).At(Pin.TopRight).AddTo(plate.Object);
        return plate;
    }

    /// <summary>The dark behind a popup. It keeps the pointer from what lies below.</summary>
    public static Piece Dim(float alpha = 0.68f)
    {
        var dim = With(new Image { Color = Color.FromHex(0x060A09, alpha) }).With(new PopIn { From = 1f });
        return dim.Cover(-400f); // beyond the canvas, whatever a popup's own motion is
    }

    private static Piece Surface(string sprite, LayoutGroup group, ReadOnlySpan<Piece> pieces, Func<string, Piece>? write = null)
    {
        var surface = Picture(sprite);
        surface.Object.Get<Image>()!.IsPointerTarget = true;
        surface.Object.Add(group);
        return Filled(surface, pieces, write ?? (static key => Body(key)));
    }

    /// <summary>Dark writing for everything that lies on bone.</summary>
    private static Piece Inked(Piece piece)
    {
        foreach (var label in LabelsIn(piece))
            (label.Color, label.HasShadow, label.Gradient) = (Ink.Dark, false, null);
        return piece;
    }
}
