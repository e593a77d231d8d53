namespace Quarnel;

public static partial class Kit
{
    private const float Margin = 28f;

    /// <summary>
    /// A popup in the middle of the screen, as high as its content. Its title hangs over the upper edge; the last piece is
    /// usually <see cref="Buttons"/>.
    /// </summary>
    public static Piece Popup(string titleKey, float width, params ReadOnlySpan<Piece> pieces)
    {
        var plate = Plate(pieces).Padding(32f, 52f, 32f, 28f).Width(width).Fit(width: false).On(Pin.Middle);
        plate.Object.Add(new PopIn());
        TitleTag(titleKey).Fit(height: false, maxWidth: width - 48f).At(Pin.TopLeft, 24f, 20f).Named("Title").AddTo(plate.Object);
        return plate.Named("Plate");
    }

    /// <summary>The same with a title that code writes.</summary>
    public static Piece Popup(out Label title, float width, params ReadOnlySpan<Piece> pieces)
    {
        var popup = Popup("", width, pieces);
        title = popup.Object.Find("Title")!.GetInChildren<Label>(includeInactive: true)!;
        return popup;
    }

    /// <summary>The cross over a popup's upper right edge. Only a question that wants an answer has none.</summary>
    public static Piece Closable(this Piece popup, Action close, string name = "Close")
        => popup.Pinned(IconButton("ui_close").Named(name).OnClick(close).At(Pin.TopRight, -32f, 22f));

    /// <summary>A painted room of the base. It hides the lobby and keeps the pointer from it.</summary>
    public static Piece Hall(string sprite)
        => Layers(Dim(1f).With(new Curtain()), Picture(sprite).Size(ScreenSpace.Width, ScreenSpace.Height).On(Pin.Middle)).Cover();

    /// <summary>What lies behind a popup that fills the screen: the game as it stood, blurred and dimmed.</summary>
    public static Piece Backdrop(float dim = 0.62f)
        => Layers(Empty().With(new RawImage()).With(new CaptureBlur()).With(new Curtain()), Dim(dim)).Cover();

    /// <summary>The line on top of a popup that fills the screen: back, home, its name and what the player owns.</summary>
    public static Piece ScreenHead(params ReadOnlySpan<Piece> pieces) =>
        Row(pieces).Box(Margin, 24f, ScreenSpace.Width - (2f * Margin), 64f);

    /// <summary>What stands below that line, from left to right.</summary>
    public static Piece ScreenBody(params ReadOnlySpan<Piece> pieces)
        => Row(pieces).Gap(24f).Across(LayoutAlign.Stretch).Box(Margin, 112f, ScreenSpace.Width - (2f * Margin), 932f);

    /// <summary>Good news across the whole screen, in a light of that colour.</summary>
    public static Piece Celebration(Color light, params ReadOnlySpan<Piece> pieces)
        => Layers(
            Dim(0.93f),
            Halo(light, 1300f).On(Pin.Middle),
            Column(pieces).Gap(24f).Across(LayoutAlign.Middle).On(Pin.Middle, 0f, 20f).With(new PopIn())).Named("bgGo").Cover();

    /// <summary>Light and rays behind something good.</summary>
    public static Piece Halo(Color light, float size)
        => Layers(Picture("kit_glow").Color(light.WithAlpha(0.22f)), Picture("kit_rays").Color(light.WithAlpha(0.13f)).Cover(-size * 0.15f))
            .Size(size).With(new PopIn { From = 0.4f, Seconds = 0.5f });

    /// <summary>Says that a click anywhere goes on. While it is shown, Enter and Space do too.</summary>
    public static Piece ContinueHint(float height = 90f)
        => Heading("tap_to_continue").Color(Ink.Second).With(new PopIn()).With(new EnterKey()).On(Pin.Bottom, 0f, height);

    /// <summary>A popup's buttons at its lower right, the main one last.</summary>
    public static Piece Buttons(params ReadOnlySpan<Piece> buttons) =>
        Row(buttons).Gap(16f).Gather(LayoutAlign.End).Padding(0f, 12f, 0f, 0f);

    /// <summary>The card that explains what it points at. Titles and values stand in rows, as on a plate.</summary>
    public static Piece TooltipCard(params ReadOnlySpan<Piece> pieces)
    {
        var card = Surface("kit_tooltip", new VerticalGroup { Spacing = 2f, Padding = new Padding(20f, 12f, 20f, 14f) }, pieces);
        Inked(card);
        Picture("kit_tooltip_tip").At(Pin.Bottom, 0f, -13f).Named("Tip").AddTo(card.Object);
        return card;
    }
}
