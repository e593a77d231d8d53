/*
 * Lays out the colony popup: the colony's picture beside the running time, gauge and reward grid,
 * then the row of world cards, then the buttons for the ad reward and for collecting. Clicks go to
 * handlers in the other half of the class, which also fills the fields set here.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupColony
{
    private Image _imgColony = null!;
    private Label _txtProgressTimer = null!;
    private Label _txtMaxRewardTime = null!;
    private Label _txtAccelTime = null!;
    private Gauge _imgProgress = null!;
    private GameObject _rewardContainer = null!;
    private OccupiedTerritoryViewContainer _occupiedTerritoryViewContainer = null!;
    private GameObject _goNoReward = null!;
    private GameObject _goBtnAdsObtain = null!;
    private Countdown _newDay = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _newDay = Object.Add<Countdown>();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        // The no-reward notice is pinned to the well and not put in the grid, because RefreshItems
        // destroys all the grid's children and would take the notice with them.
        var stores = Column(
            Headline().As(out _txtProgressTimer),
            Gauge("amber").As(out _imgProgress),
            Note().ToTheRight().As(out _txtMaxRewardTime),
            Heading("obtainable_rewards"),
            Well(Grid(104f, 104f).As(out _rewardContainer).Grow().Align(LayoutAlign.Start)).Padding(16f).Grow().Pinned(
                Paragraph("toast_colony_not_exist_reward_yet").Centred().Width(420f).On(Pin.Middle).As(out _goNoReward)));
        Popup("colony", 1400f,
            Row(Icon().Size(816f, 459f).As(out _imgColony), stores.Grow()).Gap(24f).Across(LayoutAlign.Stretch),
            Row().Gap(20f).Padding(0f, 8f).As(out _occupiedTerritoryViewContainer),
            Buttons(
                VioletButton(Icon("ui_ad", 32f), "colony_fast_reward", Heading().As(out _txtAccelTime))
                    .As(out _goBtnAdsObtain).OnClick(OnClickButtonFastObtain),
                GreenButton("strategic_collect").Main().AtLeast(280f).Named("obtainButton").OnClick(OnClickButtonObtain)))
            .Closable(OnClickCloseButton).AddTo(Object);
    }

    /// <summary>
    /// Make gives back a piece, so the view is fetched from the object once it is in the grid.
    /// </summary>
    private ItemRewardView AddRewardSlot() => ItemRewardView.Make(104f).AddTo(_rewardContainer).Object.Get<ItemRewardView>()!;
}
