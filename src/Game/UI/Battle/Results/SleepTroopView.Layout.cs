/*
 * Lays out one troop of the victory screen: a lit pedestal, the model standing on it and a card
 * with name, level, experience and kills in front. Place and Approach in the same class move and
 * scale these parts using the sizes declared here. Everything visible hangs under _body, so it can
 * be switched off while the view itself keeps its place in the row.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class SleepTroopView
{
    private const float Width = 300f;
    private const float CardHeight = 136f;
    private const float FigureHeight = 744f;
    private const float LampHeight = 640f;

    private GameObject _body = null!;
    private ElementRect _stand = null!;
    private Image _lamp = null!;
    private UnitRenderTextureView _unitRenderTextureView = null!;
    private Label _levelText = null!;
    private Label _nameText = null!;
    private Image _killSign = null!;
    private Label _killPoinText = null!;
    private Label _addExpText = null!;
    private ClassIconView classIconView = null!;
    private GameObjectContainer _mutationRoot = null!;
    private GameObject _maxAddExpGo = null!;
    private Gauge _exp = null!;

    protected override void Build()
    {
        var card = Cell(
            Row(
                Child<ClassIconView>().As(out classIconView),
                Plain("", 20f, TextFace.Bold).Wrapped().As(out _nameText).Grow().Shrinking()).Gap(8f).Height(48f),
            Row(Gauge("bone", steps: 5).As(out _exp).Grow(), Number(24f).As(out _levelText)).Gap(8f).Height(26f),
            Row(
                Number(24f).Color(Ink.Gain).As(out _addExpText),
                Row(MutationMark(26f)).Gap(3f).As(out _mutationRoot),
                Filler(),
                Icon("ui_skull", 28f).As(out _killSign),
                Number(26f).As(out _killPoinText)).Gap(8f).Height(36f)).Gap(4f).Padding(16f, 10f, 16f, 8f).Size(Width, CardHeight);

        var stand = Layers(
            Picture("kit_cone").As(out _lamp).Size(Width, LampHeight).At(Pin.Bottom, 0f, Width * 0.125f),
            Picture("kit_pedestal").Size(Width, Width * 0.25f).At(Pin.Bottom));
        var body = Layers(
            stand.Size(Width, LampHeight).As(out _stand).At(Pin.Bottom, 0f, CardHeight + 16f),
            Model(out _unitRenderTextureView, ModelFraming.Cheering, 558f, FigureHeight).At(Pin.Bottom),
            card.Pinned(Stamp("result_exp_full").Springing(2f).As(out _maxAddExpGo).On(Pin.Top, 0f, 22f)).At(Pin.Bottom));
        // The view measures 300 by 136 + 640 = 776, and the body is pinned over it to cover that
        // area.
        new Piece(Object).Size(Width, CardHeight + LampHeight).Pinned(body.With(new PopIn { From = 1f }).As(out _body).Cover());
    }
}
