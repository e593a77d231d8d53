/*
 * Builds the panel of a mutation or one of its nodes: the sign on the left, the texts on the
 * right, and behind them the frames that tell its state. Build, Make and the subclass
 * InfoMainMutationView all go through BuildPanel and differ in the sign's size, the name label and
 * the rows added below. The fields filled here are switched later by OnBeforeShow.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class InfoMutationView
{
    protected IconMutationView _iconMutationView = null!;
    protected Label _mutationNameText = null!;
    protected Label _mutationStatText_1 = null!;

    private CustomButton _customButton = null!;
    private GameObject _frameImageOn = null!;
    private GameObject _frameImageOff = null!;
    /// <summary>
    /// Its fill shrinks from 1 towards 0 as an evolution nears its end.
    /// </summary>
    private Image _coverImageOn = null!;
    private GameObject _coverImageOff = null!;
    private Label _nodeCountText = null!;
    private GameObject _levelUpRootGo = null!;
    private GameObject _timeRootGo = null!;
    private Label _timeLeftText = null!;
    private Label _evolutionUnable = null!;

    /// <summary>The lines that lead to it in a tree. The screen draws them; it lights them.</summary>
    public List<Image> LineImages { get; } = [];

    /// <summary>One with a sign of another size.</summary>
    public static Piece Make(float iconSize)
    {
        var view = Empty().Object.Add<InfoMutationView>();
        view.BuildPanel(iconSize, Headline().As(out view._mutationNameText));
        return view.Object;
    }

    protected override void Build() => BuildPanel(92f, Heading().As(out _mutationNameText));

    /// <summary>
    /// The caller has to catch the label in _mutationNameText while making the name piece, as this
    /// method doesn't set that field.
    /// </summary>
    protected void BuildPanel(float iconSize, Piece name, params ReadOnlySpan<Piece> below)
    {
        // Three rows for the state, of which OnBeforeShow turns on at most one: locked, ready to
        // evolve, or the time left. An active node shows none.
        var state = Row(
            Row(LockSign(22f), Small().As(out _evolutionUnable), Number(20f).Color(Ink.Caution).As(out _nodeCountText)).Gap(6f)
                .Named("Locked"),
            Row(Icon("ui_upgrade", 24f).Color(Ink.Gain), Small("mutation_evolve").Color(Ink.Gain)).Gap(6f).As(out _levelUpRootGo),
            Row(Icon("ui_clock", 24f), Number(22f).As(out _timeLeftText)).Gap(6f).As(out _timeRootGo));
        // Found by the name given above, so the two have to change together.
        _coverImageOff = state.Object.Find("Locked")!;
        var texts = Column(name, Paragraph().Color(Ink.Bone).As(out _mutationStatText_1), state).Gap(2f).Grow().Shrinking();
        // Added once the column is made, and so placed under the state row.
        foreach (var piece in below)
            piece.AddTo(texts.Object);

        var panel = Layers(
            Picture("kit_plate_20").Cover(),
            Picture("kit_cover_20").Color(Color.White.WithAlpha(0.7f)).As(out _frameImageOff).Cover(),
            Picture("kit_light_20").Color(Ink.Rift).As(out _frameImageOn).At(Pin.TopRight),
            Picture("kit_growing").Filling().As(out _coverImageOn).Cover(2f, 2f, 2f, 6f),
            Row(IconMutationView.Make(iconSize).As(out _iconMutationView), texts).Gap(18f).Padding(18f, 14f, 28f, 14f));
        Rising(panel, "kit_focus_20", rise: 2f).AtLeast(584f).As(out _customButton).AsRoot(Object);
    }
}
