/*
 * Lays out one tank of the lab as a single large button: a lid with the group's name and red dot,
 * the specimen tank, a timer over its lower part, and a foot with level, bonus and samples. Build
 * only creates the elements and stores those that change; the other half of the class fills them
 * in Initialize and moves the timer each frame.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class CellLabView
{
    /// <summary>
    /// Public because the lab's popup sizes the row of cells by it.
    /// </summary>
    public const float Height = 716f;
    private const float Width = 340f;

    private CustomButton _mutationBtn = null!;
    private GameObject _redDotGo = null!;
    private Image _mutationFrameIconImage = null!;
    private Label _totalLevelText = null!;
    private Label _serialText = null!;
    private Label _serialEffectText = null!;
    private Label _nextEffectText = null!;
    private Label _evolutionNameText = null!;
    private Image _sampleIconImage = null!;
    private Label _sampleCountText = null!;
    private GameObject _researchingOnGo = null!;
    private Label _researchingTimeLeftText = null!;
    private Gauge _researchingFillImage = null!;
    private SpecimenTank _tank = null!;

    protected override void Build()
    {
        var lid = Layers(
            Picture("kit_plate_20"),
            Tag(Headline().As(out _serialText)).Size(Width - 84f, 50f).On(Pin.Middle, -6f),
            RedDot().As(out _redDotGo).On(Pin.TopRight, -6f, -6f));
        var timer = Column(
            Row(Icon("ui_clock", 24f).Color(Ink.Caution), Number(22f).Color(Ink.Caution).As(out _researchingTimeLeftText))
                .Gap(8f).Gather(LayoutAlign.Middle),
            Gauge("amber").As(out _researchingFillImage).Height(18f)).Gap(2f).Padding(12f, 6f);
        var foot = Cell(
            Row(
                Layers(Icon(76f).As(out _mutationFrameIconImage), Number(34f).Centred().As(out _totalLevelText)).Size(76f),
                Small("allmutationleveltotal").Wrapped().Grow()),
            Well(
                Note().Wrapped().As(out _evolutionNameText).Grow(),
                Column(Number().ToTheRight().As(out _serialEffectText), Small().ToTheRight().As(out _nextEffectText)).Gap(0f).Width(112f)).Height(68f),
            Well(Icon(34f).As(out _sampleIconImage), Number().ToTheRight().As(out _sampleCountText).Grow()).Height(46f));

        // The order sets what covers what. The tank reaches from 72 to 484 below the top, so the
        // lid, 76 high, and the foot, which starts at 716 - 236 = 480, each hide 4 units of its
        // edges. The timer follows the tank so that it lies over the glass.
        var body = Layers(
            SpecimenTank.Make(Width - 56f, 412f).As(out _tank).At(Pin.Top, 0f, -72f),
            Layers(Picture("kit_cover_8"), timer).Size(230f, 64f).As(out _researchingOnGo).At(Pin.Top, 0f, -404f),
            lid.Size(Width - 24f, 76f).At(Pin.Top),
            foot.Size(Width, 236f).At(Pin.Bottom));
        Rising(body, "kit_focus_20").Size(Width, Height).As(out _mutationBtn).AsRoot(Object);
    }
}
