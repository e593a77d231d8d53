/*
 * Lays out the forge popup: mat tabs over an inventory on the left, the grade gauges at the upper
 * right and the delivery requests below them. Build runs the GradeGauge and Request helpers, which
 * each make a view, add it to a list and return its piece for the layout. The refresh methods of
 * the class later walk those lists by index, so the order of the helper calls decides which grade
 * or request a view shows.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupMatForge
{
    /// <summary>
    /// The position in this list is the grade: RefreshGradeReward asks the forge for grade 0, 1 and
    /// 2 in turn.
    /// </summary>
    private readonly List<MatForgeRewardGaugeView> _matForgeRewardGaugeViews = [];
    /// <summary>
    /// The position in this list is the request index that each slot is initialized with.
    /// </summary>
    private readonly List<MatForgeRequestDeliveryView> _matForgeRequestDeliveryViews = [];

    private CustomToggle _allToggle = null!;
    private CustomToggle _voidpteraToggle = null!;
    private CustomToggle _solaMetallumToggle = null!;
    private LobbyItemInventoryView _lobbyItemInventoryView = null!;
    private Label _resetTimeText = null!;
    private Animator _fire = null!;
    private Countdown _coRefreshGradeRewardTime = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _coRefreshGradeRewardTime = Object.Add<Countdown>();
        var mats = Column(
            Tabs(
                Tab("mat_all").As(out _allToggle),
                Tab("voidptera").As(out _voidpteraToggle),
                Tab("solametallum").As(out _solaMetallumToggle)).With(new CustomToggleGroup()),
            Page(LobbyItemInventoryView.Make(columns: 3, "inventory_where_mats").As(out _lobbyItemInventoryView).Grow())
                .Padding(16f, 20f).Grow()).Gap(0f);
        // The three calls run from left to right, so the gauges stand from grade 0 down to grade
        // 2. A further call would add grade 3 to the gauges and to the delivery total.
        var gauges = Plate(Heading("matforge_gauges"), GradeGauge(), GradeGauge(), GradeGauge(), Note().As(out _resetTimeText))
            .Gap(8f).Padding(24f, 18f).Light(Ink.Caution).Width(470f);
        Layers(
            Hall("img_forge"),
            Picture("kit_glow").Color(Color.FromHex(0xFFB060)).With(new Breathing()).Size(460f, 340f).On(Pin.Top, 70f, -470f).Faded(0.3f),
            Specks(18, Color.FromHex(0xFFD890), 190f, 330f).Box(937f, 170f, 190f, 330f),
            Empty().Bursting(out _fire, "Fed", 1.2f, Color.FromHex(0xFF8A2A), 620f).Box(1030f, 470f, 0f, 0f),
            ScreenBody(
                mats.Width(594f),
                Column(Row(Filler(), gauges), Filler(), Row(Request(), Request(), Request(), Request())).Grow()),
            TopMenuView.Make("matforge", CurrencyMenuView.Usual)).With(new PopIn { From = 1f }).Cover().AddTo(Object);

        // Agrees with _tabType, whose default is TabType.All, so the tab that looks chosen is the
        // one the first Refresh fills.
        _allToggle.SetOnSprite(true);
        _allToggle.SetClickEvent(_ => RefreshTabView(TabType.All).Forget());
        _voidpteraToggle.SetClickEvent(_ => RefreshTabView(TabType.Voidptera).Forget());
        _solaMetallumToggle.SetClickEvent(_ => RefreshTabView(TabType.SolaMetallum).Forget());
    }

    private Piece GradeGauge()
    {
        // The name is formed before the view is added, so the number in it equals the view's
        // index: the first is Gauge_0.
        var gauge = MatForgeRewardGaugeView.Make(out var view).Named($"Gauge_{_matForgeRewardGaugeViews.Count}");
        _matForgeRewardGaugeViews.Add(view);
        return gauge;
    }

    private Piece Request()
    {
        var slot = MatForgeRequestDeliveryView.Make(out var view).Named($"Request_{_matForgeRequestDeliveryViews.Count}");
        _matForgeRequestDeliveryViews.Add(view);
        return slot;
    }
}
