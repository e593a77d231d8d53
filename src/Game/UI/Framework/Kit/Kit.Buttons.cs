namespace Quarnel;

public static partial class Kit
{
    private const float ButtonHeight = 54f;
    private const float MainButtonHeight = 76f;

    /// <summary>The one thing to do now: at most one on a screen.</summary>
    public static Piece GreenButton(params ReadOnlySpan<Piece> content) => Button("kit_button_green", content);

    /// <summary>All other actions.</summary>
    public static Piece SteelButton(params ReadOnlySpan<Piece> content) => Button("kit_button_steel", content);

    /// <summary>Gives up or deletes something.</summary>
    public static Piece RedButton(params ReadOnlySpan<Piece> content) => Button("kit_button_red", content);

    /// <summary>Watches an advertisement.</summary>
    public static Piece VioletButton(params ReadOnlySpan<Piece> content) => Button("kit_button_violet", content);

    /// <summary>A square steel button with a sign.</summary>
    public static Piece IconButton(string sprite) => Button("kit_button_steel", [Icon(sprite, 32f)], padding: 0f).Size(ButtonHeight);

    /// <summary>A plate that leads somewhere: back, home, to the neighbour, to a room of the base.</summary>
    public static Piece PlateButton(params ReadOnlySpan<Piece> content)
        => Pressable("kit_plate_12", "kit_plate_12_hover", "kit_focus_12", Column(content).Gap(4f).Across(LayoutAlign.Middle)
            .Gather(LayoutAlign.Middle)).Size(84f, 60f);

    /// <summary>A place in a large menu: it rises under the pointer. "RedDot" starts hidden.</summary>
    public static Piece MenuButton(string sprite, string key)
    {
        var face = Picture("kit_plate_20");
        var light = Picture("kit_plate_20_hover").Color(Clear);
        var body = Layers(
            face,
            light,
            Column(Icon(sprite, 60f).Named("Sign"), Centred(Heading(key))).Gap(2f).Across(LayoutAlign.Middle)
                .Gather(LayoutAlign.Middle).Padding(12f, 0f),
            RedDot().On(Pin.TopRight, -6f, -4f).Hidden());

        // What rises must not slip away from the pointer: the place that it leaves still counts.
        return Layers(With(new Image { Color = Clear }), body).Size(258f, 116f).With(new PressLook
        {
            Face = face.Object.Get<Image>()!,
            Light = light.Object.Get<Image>(),
            Content = body.Object.Rect,
            Rise = 10f,
            Ring = "kit_focus_20",
            Name = "kit_plate_20",
            HoverName = "kit_plate_20_hover",
        });
    }

    /// <summary>What a press does.</summary>
    public static Piece OnClick(this Piece button, Action clicked)
    {
        var found = button.Object.Get<IButton>();
        // Bare ground, as around a popup, is no button that clicks.
        found ??= button.Object.Get<PressLook>() == null ? button.Object.Add<PlainButton>() : button.Object.Add<CustomButton>();
        found.AddClickEvent(clicked);
        return button;
    }

    /// <summary>Says what it is when the pointer rests on it. Everything that shows only a sign needs one.</summary>
    public static Piece Hint(this Piece piece, string key) => piece.With(new Hint { Key = key });

    /// <summary>As high as a screen's main button, with larger text.</summary>
    public static Piece Main(this Piece button)
    {
        foreach (var label in LabelsIn(button))
            label.FontSize = label.Face == TextFace.Number ? 28f : 30f;
        return button.Height(MainButtonHeight);
    }

    private static Piece Button(string name, ReadOnlySpan<Piece> content, float padding = 28f)
    {
        var face = Picture(name).Cover();
        face.Object.Get<Image>()!.IsPointerTarget = true;
        var light = Picture(name + "_hover").Cover().Color(Color.White.WithAlpha(0f));
        var row = Filled(Row(), content, static key => Heading(key)).Gather(LayoutAlign.Middle).Padding(padding, 0f);
        row.Object.Get<HorizontalGroup>()!.SparePadding = padding * 0.6f;
        var button = Layers(face, light, row).AtLeast(150f).Height(ButtonHeight);
        if (name == "kit_button_green")
        {
            // A price brings its own dark ground and keeps its colour.
            foreach (var label in LabelsIn(row).Where(static label => label.Color == Ink.Bone))
                (label.Color, label.HasShadow) = (Ink.Dark, false);
        }
        button.Object.Add(new PressLook
        {
            Face = face.Object.Get<Image>()!,
            Light = light.Object.Get<Image>(),
            Content = row.Object.Rect,
            Ring = "kit_focus_button",
            Name = name,
            HoverName = name + "_hover",
            HasStates = true,
        });
        return button;
    }

    private static List<Label> LabelsIn(Piece piece)
    {
        var labels = new List<Label>();
        piece.Object.CollectInChildren(labels, includeInactive: true);
        return labels;
    }
}
