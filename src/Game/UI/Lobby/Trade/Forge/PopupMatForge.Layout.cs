using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupMatForge
{
    private readonly List<MatForgeRewardGaugeView> _matForgeRewardGaugeViews = [];
    private readonly List<MatForgeRequestDeliveryView> _matForgeRequestDeliveryViews = [];

    private CustomToggle _allToggle = null!;
    private CustomToggle _voidpteraToggle = null!;
    private CustomToggle _solaMetallumToggle = null!;
    private LobbyItemInventoryView _lobbyItemInventoryView = null!;
    private Label _resetTimeText = null!;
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
        var gauges = Plate(Heading("matforge_gauges"), GradeGauge(), GradeGauge(), GradeGauge(), Note().As(out _resetTimeText))
            .Gap(8f).Padding(24f, 18f).Light(Ink.Caution).Width(470f);
        Layers(
            Hall("img_forge"),
            Picture("kit_glow").Color(Color.FromHex(0x9A4514)).With(new Breathing()).Size(300f, 220f).On(Pin.Top, 62f, -410f).Faded(0.6f),
            ScreenBody(
                mats.Width(594f),
                Column(Row(Filler(), gauges), Filler(), Row(Request(), Request(), Request(), Request())).Grow()),
            TopMenuView.Make("matforge", CurrencyMenuView.Usual)).With(new PopIn { From = 1f }).Cover().AddTo(Object);

        _allToggle.SetOnSprite(true);
        _allToggle.SetClickEvent(_ => RefreshTabView(TabType.All).Forget());
        _voidpteraToggle.SetClickEvent(_ => RefreshTabView(TabType.Voidptera).Forget());
        _solaMetallumToggle.SetClickEvent(_ => RefreshTabView(TabType.SolaMetallum).Forget());
    }

    private Piece GradeGauge()
    {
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
