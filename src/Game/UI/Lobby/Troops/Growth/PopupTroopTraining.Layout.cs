/*
 * Lays out the training room: the troop, two shard cells, a slider with step buttons, two stat
 * rows and the offer at the bottom. Build stores the parts in fields and ties slider and buttons
 * to the handlers in the other half of the class. From then on ShowOffer, SetShard and Select
 * decide what these parts display.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupTroopTraining
{
    private BarracksTroopView _troopView = null!;
    private TacticalShardView _normalShardView = null!;
    private TacticalShardView _mainShardView = null!;
    /// <summary>
    /// The whole row around the note, so that Select can switch it on for the troop's own shards
    /// and off for the normal ones.
    /// </summary>
    private GameObject _mainShardNote = null!;
    private Label _expText = null!;
    private Label _countText = null!;
    private Label _selectPromptText = null!;
    private Slider _slider = null!;
    private CommonStatView _attackStatView = null!;
    private CommonStatView _hpStatView = null!;
    private CommonFramePriceView _priceView = null!;
    /// <summary>
    /// Shares its place with _levelUpButton: ShowOffer shows this one for a choice that reaches no
    /// level, the other from one level up, and neither without shards. This one has a fixed
    /// handler, while the other gets its handler with each offer.
    /// </summary>
    private CustomButton _trainingButton = null!;
    private CustomButton _levelUpButton = null!;

    protected override void Build()
    {
        TroopKit.BuildRoom(Object, "img_barracks", "troop_training", Currencies,
            Child<BarracksTroopView>().As(out _troopView).Cover(),
            Plate(
                Row(Child<TacticalShardView>().As(out _normalShardView), Child<TacticalShardView>().As(out _mainShardView)).Gap(16f),
                Row(Note("train_own_shards").Color(Ink.Caution).As(out _mainShardNote)).Height(32f),
                Row(Heading().As(out _expText).Grow(), Number(48f).As(out _countText)),
                Row(
                    IconButton("ui_previous").Hint("train_level_less").Named("beforeLevelButton").OnClick(SetBeforeLevel),
                    Slider().As(out _slider).Grow(),
                    IconButton("ui_next").Hint("train_level_more").Named("nextLevelButton").OnClick(SetNextLevel)).Gap(28f),
                Filler(),
                CommonStatView.MakeLarge().As(out _attackStatView),
                CommonStatView.MakeLarge().As(out _hpStatView),
                Filler(),
                Row(
                    Body().Color(Ink.Second).Centred().As(out _selectPromptText).Grow(),
                    Child<CommonFramePriceView>().As(out _priceView),
                    GreenButton("troop_training").Main().As(out _trainingButton).OnClick(OnTraining).AtLeast(400f),
                    GreenButton("troop_levelup").Main().As(out _levelUpButton).AtLeast(400f)).Gap(16f).Gather(LayoutAlign.End).Height(76f))
                .Box(TroopKit.PanelLeft, 284f, TroopKit.PanelWidth, 754f));
        // Set after the tree is built, because _slider is null until the As call inside it has
        // run.
        _slider.ValueChanged = OnSlide;
    }
}
