/*
 * Builds the shop window: the panels side by side on one wide strip, a masked viewport over it,
 * the tabs, the clock and the top menu. The fields set here are what the scrolling, refreshing and
 * closing methods work on. Panels, tabs and tab images are matched by index, so the three lists
 * must keep the same order.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupShop
{
    private const float ViewportWidth = 1440f;
    private const float ViewportHeight = 850f;
    private const float PanelGap = 48f;

    private ScrollView _scrollRect = null!;
    private BasePanelShop[] _panelShops = [];
    private GameObject[] _selectTabImages = [];
    private Label _reRollText = null!;
    private Countdown _coTimeLeft = null!;
    private TopMenuView _topMenuView = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _coTimeLeft = Object.Add<Countdown>();
        _panelShops = [new PanelShopSupplyBox(), new PanelShopDaily { Restocked = ShowPurse }, new PanelShopCurrency()];
        Piece[] tabs = [Tab("shop_boxes"), Tab("shop_daily"), Tab("shop_currency")];
        // The "On" child of each tab is its lit state, which SetTab switches.
        _selectTabImages = [.. tabs.Select(static tab => tab.Object.Find("On")!)];

        // Three panels give 3 * (1440 + 48) - 48 = 4416, as no gap follows the last one.
        var strip = Empty().Size((_panelShops.Length * (ViewportWidth + PanelGap)) - PanelGap, ViewportHeight).At(Pin.BottomLeft);
        foreach (var (i, panel) in _panelShops.Index())
        {
            // Places the panels' centres at 720, 2208 and 3696; GetScrollPosX takes these from 720
            // to find where the strip must stand.
            panel.Make().Size(ViewportWidth, ViewportHeight).On(Pin.Left, (ViewportWidth / 2f) + (i * (ViewportWidth + PanelGap)))
                .Named(panel.GetType().Name).AddTo(strip.Object);
            tabs[i].AtLeast(220f).Named($"tab{panel.ShopType}").OnClick(() => ScrollTo(panel.ShopType));
        }
        // Moved keeps the lit tab in step when the player drags the strip.
        _scrollRect = new ScrollView { Content = strip.Object.Rect, Horizontal = true, Vertical = false, Moved = TabUpdate };

        var clock = Well(Icon("ui_clock", 26f), Note("shop_new_goods_in"), Heading().Color(Ink.Caution).As(out _reRollText)).Height(42f);
        Layers(
            Hall("img_shop"),
            Picture("kit_glow").Color(Ink.Dark).Size(420f, 90f).On(Pin.BottomLeft, 215f, 62f),
            Figure(new Portrait("smuggler")).Size(620f, 700f).At(Pin.BottomLeft, -66f, -20f),
            Picture("kit_well").Faded(0.9f).Box(420f, 162f, ViewportWidth + 32f, ViewportHeight + 40f),
            Tabs(tabs).Pinned(clock.At(Pin.BottomRight, 0f, 8f)).Box(420f, 112f, ViewportWidth + 32f, 50f),
            Empty().With(new Image { Color = Color.Clear }).With(new Mask { Bleed = 12f }).With(_scrollRect).Pinned(strip)
                .Box(436f, 180f, ViewportWidth, ViewportHeight),
            TopMenuView.Make("supplyshop").As(out _topMenuView))
            .With(new PopIn { From = 1f }).Cover().AddTo(Object);
    }
}
