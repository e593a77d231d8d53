/*
 * Lays out the mutation offer: the troop's model and name plate at the left, the mutation with its
 * three nodes and the buttons at the right. Visibility of the nodes and reroll buttons is left to
 * the logic, which sets it on each show and reroll.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupMutationSelection
{
    private InGameUpgradeInfoView _upgradeInfoView = null!;
    private UnitRenderTextureView _unitRenderTextureView = null!;
    private TroopInfoBar _troopInfoBar = null!;
    /// <summary>
    /// Wraps the main view and the three nodes, so that RefreshLeftView can take them all away
    /// while it refills them, and bring them back in one step.
    /// </summary>
    private GameObject _panels = null!;
    private InfoMainMutationView _infoMutationViewMain = null!;
    private InfoMutationView _infoMutationViewSub1 = null!;
    private InfoMutationView _infoMutationViewSub2 = null!;
    /// <summary>
    /// Of the same type as the two above. ShowNode tells it apart by reference, to mark its node as
    /// the ultimate one.
    /// </summary>
    private InfoMutationView _iconMutationViewUltimit = null!;
    private Label _reselectText = null!;
    /// <summary>
    /// It and the ads button are never both active after a refresh, since the ads need the free
    /// rerolls to be used up.
    /// </summary>
    private CustomButton _reselectButton = null!;
    private CustomButton _reselectAdsButton = null!;
    private CustomButton _selectButton = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _isPopupClose = false; // one slip of the finger would throw the mutation away
        Backdrop(0.7f).AddTo(Object);
        Picture("kit_glow").Color(Ink.Rift.WithAlpha(0.35f)).Box(0f, 100f, 860f, 860f).AddTo(Object);
        ModelStage(out _unitRenderTextureView, 660f, 820f).Box(100f, 90f, 660f, 820f).AddTo(Object);
        Child<TroopInfoBar>().As(out _troopInfoBar).Box(220f, 966f, 420f, 58f).AddTo(Object);
        Child<InGameUpgradeInfoView>().As(out _upgradeInfoView).At(Pin.TopLeft, 32f, -40f).AddTo(Object);

        Column(
            Tag(Title("mutation_choice_title").OnTag()).Padding(48f, 4f).AtLeast(420f, 64f).Align(LayoutAlign.Start),
            Filler(),
            Column(
                Child<InfoMainMutationView>().As(out _infoMutationViewMain),
                Column(
                    Child<InfoMutationView>().As(out _infoMutationViewSub1),
                    Child<InfoMutationView>().As(out _infoMutationViewSub2),
                    Child<InfoMutationView>().As(out _iconMutationViewUltimit)).Gap(16f).Padding(56f, 0f, 0f, 0f))
                .Gap(24f).Springing(0.95f).As(out _panels),
            Filler(),
            Buttons(
                Note().As(out _reselectText),
                SteelButton(Icon("ui_reroll", 34f), "reroll_free").Main().As(out _reselectButton).OnClick(OnClickReselect),
                VioletButton(Icon("ui_ad", 34f), "reroll").Main().As(out _reselectAdsButton).OnClick(OnClickAdsReselect),
                GreenButton("confirm_troop").Main().AtLeast(340f).As(out _selectButton).OnClick(OnClickSelect)))
            .Named("Offer").Box(860f, 28f, 1000f, 1000f).AddTo(Object);
        // The base class sets the open flag on it, after the battle has come to rest and again
        // when closing starts.
        _animator = OpenAndClose(Object);
    }
}
