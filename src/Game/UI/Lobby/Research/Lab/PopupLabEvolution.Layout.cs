/*
 * Builds the controls of the evolution room and hands them to the fields that the other half of
 * the class fills. Build puts a hall picture at the back, then the details column beside the head
 * and the tree, and the top menu last. Each builder writes its controls out through As while it
 * makes its pieces, so the fields hold nothing until Build has run. No data is read here: texts,
 * states and click actions are set later by Refresh and RefreshLeftView.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupLabEvolution
{
    private const float DetailsWidth = 800f;
    private const float Indent = 56f;

    private Label _groupNameText = null!;
    private Image _groupFrameImage = null!;
    private Label _totalLevelText = null!;
    private Label _buffNameText = null!;
    private Label _buffValueText = null!;
    private Label _nextBuffText = null!;
    private Image _sampleImage = null!;
    private Label _sampleCountText = null!;
    private GameObject _selectedGo = null!;
    private Image _selectedLight = null!;
    private GameObject _labNodeStepRoot = null!;
    private GameObject _details = null!;
    private GameObject _maxLevelGo = null!;
    private CustomButton _levelUpButton = null!;
    private InfoMainMutationView infoMutationViewMain = null!;
    private InfoMutationView infoMutationViewSub1 = null!;
    private InfoMutationView infoMutationViewSub2 = null!;
    private InfoMutationView iconMutationViewUltimit = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Layers(
            Hall("img_lab"),
            ScreenBody(BuildDetails().Width(DetailsWidth), Column(BuildHead(), BuildTree().Grow()).Gap(24f).Grow()),
            TopMenuView.Make("lab", Quarnel.Currency.Metal, Quarnel.Currency.Crystal, Quarnel.Currency.VoidFactor))
            .Cover().With(new PopIn { From = 1f }).Named("Room").AddTo(Object);
    }

    /// <summary>A node's panel on its twig.</summary>
    private static Piece Branch(Piece panel)
    {
        // Padding, twig and panel share out the whole width: 28 + 28 + 744 = 800. A change to
        // Indent therefore moves the trunk in BuildDetails as well.
        var twig = Picture("line_lab_notconnected").Size(Indent / 2f, 6f);
        // The view must know its twig, which lies outside its own piece, so it is entered among
        // the view's line pictures.
        panel.Object.Get<InfoMutationView>()!.LineImages.Add(twig.Object.Get<Image>()!);
        return Row(twig, panel.Width(DetailsWidth - Indent)).Gap(0f).Padding(Indent / 2f, 0f, 0f, 0f);
    }

    private Piece BuildDetails()
    {
        // The first picture is the trunk. It is inset by 22 on the left and 772 on the right,
        // which leaves a bar 6 wide that ends at 28, just where the twigs begin.
        var nodes = Column(
            Picture("line_lab_notconnected").Cover((Indent / 2f) - 6f, 0f, DetailsWidth - (Indent / 2f), 75f),
            Branch(InfoMutationView.Make(128f).As(out infoMutationViewSub1)),
            Branch(InfoMutationView.Make(128f).As(out infoMutationViewSub2)),
            Branch(InfoMutationView.Make(128f).As(out iconMutationViewUltimit))).Gap(24f).Padding(0f, 28f, 0f, 0f);
        return Column(
            Child<InfoMainMutationView>().As(out infoMutationViewMain).Width(DetailsWidth),
            nodes,
            Filler(),
            Buttons(
                TroopKit.MaxStamp().As(out _maxLevelGo),
                GreenButton(Icon("ui_upgrade", 34f).Color(Ink.Dark), "troop_levelup").Main().AtLeast(360f).As(out _levelUpButton)))
            .Gap(0f).As(out _details);
    }

    private Piece BuildHead()
        => Cell(
            Row(
                Layers(Icon(76f).As(out _groupFrameImage), Number(34f).Centred().As(out _totalLevelText)).Size(76f),
                Title().Color(Ink.Bone).As(out _groupNameText).Grow(),
                Well(Body().As(out _buffNameText), Number().As(out _buffValueText), Small().As(out _nextBuffText)).Gap(16f).Height(52f).Shrinking(),
                Well(Icon(36f).As(out _sampleImage), Number().As(out _sampleCountText)).Height(52f)).Gap(16f)).Padding(18f, 14f, 28f, 14f);

    private Piece BuildTree()
    {
        // The marker comes before the row in the layers, so the steps are drawn over it. It has
        // the size of one step and lies inside the scrolled area; OnLateUpdate moves it to the
        // chosen step.
        var marker = Layers(
            Picture("kit_glow").Color(Color.White.WithAlpha(0.4f)).As(out _selectedLight).Cover(-60f, 0f, -60f, 0f),
            Picture("kit_selected_26").Cover(6f)).Size(LabNodeStepView.Width, LabNodeStepView.Height).As(out _selectedGo).On(Pin.Middle);
        return Plate(ScrollSideways(Layers(marker, Row().Gap(0f).As(out _labNodeStepRoot))).Grow())
            .Padding(24f, 24f, 24f, 8f).Light(Ink.Rift);
    }
}
