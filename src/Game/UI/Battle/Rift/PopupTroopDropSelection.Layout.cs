/*
 * Builds the troop choice: the model of the troop in focus, the squad's row, the candidate cards
 * and the two buttons. It only creates the pieces and keeps their handles; OnAfterShow, Refresh
 * and SelectedTroop fill them later. Clicks on the buttons go to OnClickAds and OnClickSubmit.
 */
using View.Lobby;
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupTroopDropSelection
{
    /// <summary>
    /// The length sets how many cards are built. SelectedTroop hides those beyond the candidates,
    /// while a fourth candidate would have no card.
    /// </summary>
    private readonly CandidateCharacterItemView[] _candidateCharacterItemViews = new CandidateCharacterItemView[3];
    private RiftTroopInfoView[] _troopInfoViews = [];
    private InGameUpgradeInfoView _inGameUpgradeInfoView = null!;
    private UnitRenderTextureView _model = null!;
    private Label _troopCountText = null!;
    private CustomButton _adsButton = null!;
    private CustomButton _submitButton = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _isPopupClose = false; // its opener needs a troop
        Backdrop().AddTo(Object);
        ModelStage(out _model, 560f, 680f).On(Pin.Middle, -400f, 60f).AddTo(Object);
        // The row makes its own array of RiftTroopInfoView.Places cards, and its length is the
        // squad's full size in the troop count.
        RiftTroopInfoView.MakeRow(isShowGauge: false, out _troopInfoViews).On(Pin.Bottom, -400f, 115f).AddTo(Object);
        Child<InGameUpgradeInfoView>().As(out _inGameUpgradeInfoView).At(Pin.TopLeft, 32f, -120f).AddTo(Object);
        Tag(Title("troop_drop_title").OnTag(), Number(34f).As(out _troopCountText))
            .Gap(24f).Padding(48f, 4f).AtLeast(400f, 64f).Named("Title").At(Pin.TopLeft, 32f, -36f).AddTo(Object);

        var cards = Column().Gather(LayoutAlign.Middle).Box(1100f, 32f, 712f, 896f).AddTo(Object).Object;
        // Each card sits at the index of its candidate, and SelectedTroop relies on that match.
        for (var i = 0; i < _candidateCharacterItemViews.Length; i++)
            Child<CandidateCharacterItemView>().As(out _candidateCharacterItemViews[i]).Named($"Candidate_{i + 1}").AddTo(cards);
        Buttons(
            VioletButton(Icon("ui_ad", 34f), "reroll").Height(64f).As(out _adsButton).OnClick(OnClickAds),
            GreenButton("troop_drop_confirm").Main().AtLeast(320f).As(out _submitButton).OnClick(OnClickSubmit))
            .Box(1100f, 940f, 712f, 100f).AddTo(Object);
        _animator = OpenAndClose(Object);
    }
}
