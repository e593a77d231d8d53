/*
 * Builds the item grid with its note for an empty list, the sort button and the host's special
 * button. Make is static: it creates the view itself, lets the pieces fill that view's fields and
 * binds it to the column, so a host can place the result like any other piece.
 */
using static Quarnel.Kit;

namespace View.Lobby;

public partial class LobbyItemInventoryView
{
    private InfiniteScrollLimit _scroll = null!;
    private GameObject _emptyNote = null!;
    private Label _sortButtonText = null!;
    private CustomButton _specialButton = null!;
    private Label _specialButtonText = null!;
    private GameObject _redDotMerge = null!;

    /// <summary>It needs a width of 536, and 26 for the bar.</summary>
    /// <param name="sourceKey">Tells where to get some while there are none.</param>
    public static Piece Make(int columns, string sourceKey)
    {
        var view = new LobbyItemInventoryView();
        // Four columns give 536 / 4 - 4 = 130 for an entry, a slot of 96 and a height of 168.
        // Three give about 174.7, a slot of 129 and a height of 181.
        var width = (536f / columns) - 4f;
        var slot = MathF.Round(width * 0.74f);
        var entry = Layers(ItemInventoryView.Make(slot).At(Pin.Top, 0f, -8f)).Size(width, slot + (columns > 3 ? 72f : 52f));
        return Column(
            ScrollList(entry, out view._scroll, columns, gap: 4f).Grow().Pinned(
                Column(Heading("inventory_empty").Color(Ink.Second).Centred(), Paragraph(sourceKey).Centred())
                    .Gap(4f).Padding(60f, 0f).Gather(LayoutAlign.Middle).Cover().As(out view._emptyNote)),
            Row(
                SteelButton(Icon("ui_sort", 28f), Heading().As(out view._sortButtonText)).Named("sortButton").OnClick(view.SortAnew).Grow(),
                SteelButton(Heading().As(out view._specialButtonText)).As(out view._specialButton).Grow()
                    .Pinned(RedDot().As(out view._redDotMerge).On(Pin.TopRight, -4f, -4f)))).With(view);
    }
}
