using static Quarnel.Kit;

namespace View;

[Template]
public partial class SleepTroopView
{
    private GameObject _body = null!;
    private UnitRenderTextureView _unitRenderTextureView = null!;
    private Label _levelText = null!;
    private Label _nameText = null!;
    private Label _killPoinText = null!;
    private Label _addExpText = null!;
    private ClassIconView classIconView = null!;
    private GameObjectContainer _mutationRoot = null!;
    private GameObject _maxAddExpGo = null!;
    private Gauge _exp = null!;

    protected override void Build()
    {
        var card = Cell(
            Heading().Centred().As(out _nameText),
            Row(Number(28f).As(out _levelText), Filler(), Number(24f).Color(Ink.Gain).As(out _addExpText)),
            Gauge("bone", steps: 5).As(out _exp),
            Row(
                Child<ClassIconView>().As(out classIconView),
                Row(MutationMark(26f)).Gap(3f).As(out _mutationRoot),
                Filler(),
                Icon("ui_skull", 26f).Color(Ink.Second),
                Number().As(out _killPoinText)).Gap(8f).Height(38f)).Gap(4f).Padding(16f, 12f, 16f, 8f).Size(300f, 174f);
        var body = Layers(
            ModelStage(out _unitRenderTextureView, 340f, 470f).At(Pin.Top),
            card.Pinned(Stamp("result_exp_full").Springing(2f).As(out _maxAddExpGo).On(Pin.Top, 0f, 14f)).At(Pin.Bottom));
        new Piece(Object).Size(300f, 690f).Pinned(body.Springing(0.85f).As(out _body).Cover());
    }
}
