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

    /// <summary>A column is 134 wide, the bar beside them 26.</summary>
    public static Piece Make(int columns)
    {
        var view = new LobbyItemInventoryView();
        var entry = Layers(ItemInventoryView.Make(96f).At(Pin.Top, 0f, -8f)).Size(130f, 168f);
        return Column(
            ScrollList(entry, out view._scroll, columns, gap: 4f).Grow().Pinned(
                Column(Icon("info_nothing", 72f).Color(Ink.Disabled).Align(LayoutAlign.Middle), Note("inventory_empty").Centred())
                    .Gather(LayoutAlign.Middle).Cover().As(out view._emptyNote)),
            Row(
                SteelButton(Icon("ui_sort", 28f), Heading().As(out view._sortButtonText)).Named("sortButton").OnClick(view.SortAnew).Grow(),
                SteelButton(Heading().As(out view._specialButtonText)).As(out view._specialButton).Grow()
                    .Pinned(RedDot().As(out view._redDotMerge).On(Pin.TopRight, -4f, -4f)))).With(view);
    }
}
