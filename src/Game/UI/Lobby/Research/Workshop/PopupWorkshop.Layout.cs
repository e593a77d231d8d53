/*
 * Builds the workshop's screen: the hall with its figure, the progress panel, and the sideways
 * list of steps with a move button at each end. The fields set here are used by the other half of
 * the class, whose OnBeforeShow gives _steps its count and its callback before it initializes
 * _moveButtons.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupWorkshop
{
    private InfiniteScrollLimit _steps = null!;
    private ContainerMoveButtons _moveButtons = null!;
    private Label _progressText = null!;
    private Gauge _progress = null!;

    protected override void Build()
    {
        Rect.Stretch();
        var master = Figure(new Portrait("quartermaster")).Size(560f, 580f);
        Layers(
            Hall("img_workshop"),
            Rooms.Stand(380f, 900f).Pinned(master.At(Pin.Bottom, 64f, -26f)).Box(28f, 0f, 380f, 900f),
            Cell(Heading().Centred().As(out _progressText), Gauge("amber").As(out _progress)).Padding(20f).Box(28f, 936f, 380f, 108f),
            ScrollListSideways(CellWorkshop.Make(), out _steps, gap: 0f).Named("Steps").Box(444f, 112f, 1448f, 932f),
            PlateButton(Icon("ui_left")).Size(60f, 110f).As(out CustomButton? leftButton).On(Pin.Left, 432f, -30f),
            PlateButton(Icon("ui_right")).Size(60f, 110f).As(out CustomButton? rightButton).On(Pin.Right, -38f, -30f),
            TopMenuView.Make("workshop", Quarnel.Currency.Metal, Quarnel.Currency.Crystal, Quarnel.Currency.TechPlan))
            .Cover().With(new PopIn { From = 1f }).Named("Room").AddTo(Object);
        // Has to follow the layout, because leftButton and rightButton get their values while it
        // is put together.
        _moveButtons = _steps.Object.Add(new ContainerMoveButtons { LeftMoveButton = leftButton, RightMoveButton = rightButton });
    }
}
