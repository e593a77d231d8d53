namespace Quarnel;

public static partial class Kit
{
    private static readonly Color Clear = Color.White.WithAlpha(0f);

    /// <summary>Tabs on the line from which their page hangs.</summary>
    public static Piece Tabs(params ReadOnlySpan<Piece> tabs)
        => Column(
            Row(tabs).Gap(6f).Across(LayoutAlign.End),
            Block(Color.FromHex(0xD8D3BF)).Height(3f)).Gap(0f);

    /// <summary>What hangs from the tabs' line: a plate with whole corners.</summary>
    public static Piece Page(params ReadOnlySpan<Piece> pieces)
        => Surface("kit_plate_0", new VerticalGroup { Spacing = Gap, Padding = new Padding(24f) }, pieces);

    /// <summary>
    /// One of several pages. "On" lies over it while it is chosen; "Lock" and "RedDot" start hidden. A toggle on the same
    /// object switches the three.
    /// </summary>
    public static Piece Tab(string key = "")
    {
        var on = Layers(
            Picture("kit_tab_selected"),
            Row(Heading(key).OnTag()).Gather(LayoutAlign.Middle).Padding(12f, 0f));
        return Pressable(
            "kit_tab",
            "kit_tab_hover",
            "kit_focus_12",
            Row(LockSign(20f).Hidden(), Heading(key).Color(Ink.Second)).Gap(8f).Gather(LayoutAlign.Middle).Padding(20f, 0f),
            on.Named("On").Cover(0f, -5f, 0f, 0f).Hidden(),
            RedDot().On(Pin.TopRight, -6f, 0f).Hidden()).AtLeast(100f).Height(46f).Shrinking();
    }

    /// <summary>On or off at once, without asking. "On" lies over it while it is on.</summary>
    public static Piece Switch()
        => Pressable(
            "kit_well_8",
            "",
            "kit_focus_12",
            Picture("kit_plate_lit_10").Size(42f, 34f).At(Pin.Left, 4f),
            Layers(
                Picture("kit_gauge_green").Color(Color.FromHex(0x9AB08A)).Cover(4f),
                Picture("kit_tag_10").Size(42f, 34f).At(Pin.Right, -4f)).Named("On").Cover().Hidden()).Size(90f, 42f);

    /// <summary>Takes part or not. "On" lies over it while it is ticked.</summary>
    public static Piece CheckBox()
        => Pressable(
            "kit_well_8",
            "",
            "kit_focus_8",
            Layers(
                Picture("kit_gauge_green").Cover(4f),
                Icon("ui_check", 26f).Color(Ink.Dark).On(Pin.Middle)).Named("On").Cover().Hidden()).Size(42f);

    /// <summary>A value that is pulled along a track; the <see cref="Engine.Slider"/> on it holds the value.</summary>
    public static Piece Slider()
    {
        var fill = Picture("kit_gauge_green").Cover(3f, 4f, 0f, 4f);
        var handle = Picture("kit_tag_10").Size(32f, 36f).On(Pin.Left);
        return Layers(
            With(new Image { Color = Clear }), // the whole height takes the pointer
            Picture("kit_gauge").Cover(0f, 12f, 0f, 12f),
            Layers(fill).Cover(0f, 12f, 0f, 12f),
            handle).AtLeast(120f).Height(40f).With(new Slider { Fill = fill.Object.Rect, Handle = handle.Object.Rect });
    }

    /// <summary>A volume or the like in few steps: slanted cells that light up. <see cref="StepMarks"/> counts them.</summary>
    public static Piece Marks(int count)
    {
        var marks = Row().Gap(3f);
        for (var i = 0; i < count; i++)
            Layers(Picture("kit_cell_bone").Color(Color.FromHex(0x3A4441)), Picture("kit_cell_green").Named("On").Hidden())
                .Size(25f, 32f).AddTo(marks.Object);
        return marks.With(new StepMarks());
    }

    /// <summary>Something flat that reacts to the pointer: a face, what lies over it under the pointer, and pieces on both.</summary>
    private static Piece Pressable(string face, string hover, string ring, params ReadOnlySpan<Piece> pieces)
    {
        var surface = Picture(face);
        surface.Object.Get<Image>()!.IsPointerTarget = true;
        var whole = Layers(surface);
        var light = hover.Length == 0 ? null : Picture(hover).Color(Clear).Cover().AddTo(whole.Object).Object.Get<Image>();
        foreach (var piece in pieces)
        {
            piece.AddTo(whole.Object);
            if (piece.Object.Get<LayoutItem>() is not { IsFree: true })
                piece.Object.Rect.Stretch();
        }
        return whole.With(
            new PressLook { Face = surface.Object.Get<Image>()!, Light = light, Name = face, HoverName = hover, Ring = ring });
    }
}
