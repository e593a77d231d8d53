using Quarnel.Engine;

namespace Quarnel;

public static partial class Kit
{
    /// <summary>
    /// A popup in the middle of the screen, as high as its content. Its title hangs over the upper edge; the last piece is
    /// usually <see cref="Buttons"/>.
    /// </summary>
    public static Piece Popup(string titleKey, float width, params ReadOnlySpan<Piece> pieces)
    {
        var plate = Plate(pieces).Padding(32f, 52f, 32f, 28f).Width(width).Fit(width: false).On(Pin.Middle);
        TitleTag(titleKey).At(Pin.TopLeft, 24f, 20f).Named("Title").AddTo(plate.Object);
        return plate.Named("Plate");
    }

    /// <summary>A popup's buttons at its lower right, the main one last.</summary>
    public static Piece Buttons(params ReadOnlySpan<Piece> buttons) => Row(buttons).Gap(16f).Gather(LayoutAlign.End).Padding(0f, 12f, 0f, 0f);

    /// <summary>The card that explains what it points at. Titles and values stand in rows, as on a plate.</summary>
    public static Piece TooltipCard(params ReadOnlySpan<Piece> pieces)
    {
        var card = Surface("kit_tooltip", new VerticalGroup { Spacing = 2f, Padding = new Padding(20f, 12f, 20f, 14f) }, pieces);
        Inked(card);
        Picture("kit_tooltip_tip").At(Pin.Bottom, 0f, -13f).Named("Tip").AddTo(card.Object);
        return card;
    }
}
