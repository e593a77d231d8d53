namespace Quarnel;

public static partial class Kit
{
    /// <summary>What the player owns of something: its sign and the number.</summary>
    public static Piece Currency(string sprite, out Label amount)
        => Well(
            Icon(sprite, 36f),
            ToTheRight(Number(24f)).As(out amount).Grow()).Padding(14f, 0f, 18f, 0f).AtLeast(134f).Height(44f);

    /// <summary>A price inside a button.</summary>
    public static Piece Price(string sprite, out Label amount)
        => Surface(
            "kit_price",
            new HorizontalGroup { Spacing = 8f, Padding = new Padding(8f, 0f, 10f, 0f), Across = LayoutAlign.Middle },
            [Icon(sprite, 30f), Number(25f).Color(Color.White).As(out amount)]).Height(36f);

    /// <summary>A number with a name. <see cref="StatRow.Show"/> writes it, and what it becomes next.</summary>
    public static Piece Stat(string key)
    {
        var value = ToTheRight(Number(24f).Color(Ink.Gain));
        return Well(Body(key).Grow(), value).Padding(16f, 0f).Height(42f).With(new StatRow { Value = value.Object.Get<Label>()! });
    }

    /// <summary>Leads from a value to the next one.</summary>
    public static Piece Arrows()
        => Row(
            Icon("ui_play", 16f).Color(Ink.Gain),
            Icon("ui_play", 16f).Color(Ink.Gain.WithAlpha(0.5f))).Gap(0f).Gather(LayoutAlign.Middle);

    /// <summary>Progress or health. <see cref="Quarnel.Gauge"/> fills it.</summary>
    /// <param name="color">"green", "bone", "red", "violet", "amber" or "shield".</param>
    /// <param name="steps">Thin lines divide it into as many parts.</param>
    public static Piece Gauge(string color, int steps = 0)
    {
        var trail = Filling("bone").Color(Color.FromHex(0xFFFFFF, 0.7f));
        var fill = Filling(color);
        var gain = Filling("green");
        var tip = Picture("kit_gauge_tip").Size(3f, 22f).On(Pin.Left);
        var inside = Layers(trail, gain, fill).Cover(3f, 4f, 3f, 4f);
        for (var i = 1; i < steps; i++)
        {
            var line = Block(Color.FromHex(0x0A0E0D, 0.75f)).Size(2f, 0f);
            line.AddTo(inside.Object);
            var rect = line.Object.Rect;
            line.Object.Get<LayoutItem>()!.IsFree = true;
            (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta, rect.AnchoredPosition) = (new((float)i / steps, 0f),
                new((float)i / steps, 1f), new(2f, 0f), default);
        }
        tip.AddTo(inside.Object);
        return Layers(Picture("kit_gauge"), inside).AtLeast(60f).Shrinking().Height(24f).With(new Gauge
        {
            Fill = fill.Object.Get<Image>()!,
            Trail = trail.Object.Get<Image>()!,
            Gain = gain.Object.Get<Image>()!,
            Tip = tip.Object.Rect,
        });

        static Piece Filling(string color)
        {
            var filling = Picture("kit_gauge_" + color);
            (filling.Object.Get<Image>()!.FillMode, filling.Object.Get<Image>()!.FillAmount) = (FillMode.Horizontal, 0f);
            return filling;
        }
    }

    /// <summary>Progress in steps that are counted. <see cref="StepMarks"/> fills it.</summary>
    public static Piece Steps(int count, float width = 72f)
    {
        var steps = Row().Gap(0f);
        for (var i = 0; i < count; i++)
            Layers(Picture("kit_cell"), Picture("kit_cell_done").Named("On").Hidden()).Size(width, 18f).AddTo(steps.Object);
        return steps.With(new StepMarks());
    }
}
