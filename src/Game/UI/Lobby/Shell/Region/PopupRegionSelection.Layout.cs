/*
 * Lays out the screen on which a region is looked at before it is explored or raided. The left
 * side has the figure, the nameplate and a line of details; the right side stacks enemies,
 * missions, rewards and the buttons. Build calls one helper for each block, and these store the
 * labels, cells and buttons in the fields, mostly still without content. Code that fills the
 * screen therefore relies on Build having run.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupRegionSelection
{
    /// <summary>
    /// The length is also the number of missions that Missions builds; the entries are null until
    /// then.
    /// </summary>
    private readonly StrategicTargetMissionView[] _missionViews = new StrategicTargetMissionView[3];
    /// <summary>
    /// One less than MostMonsters, as the boss has a cell of its own in _bossCell.
    /// </summary>
    private readonly CellMonsterPort[] _monsterCells = new CellMonsterPort[MostMonsters - 1];
    private Image _background = null!;
    private Image _frame = null!;
    private RawImage _figure = null!;
    private ExpeditionBadge _badge = null!;
    private CellMonsterPort _bossCell = null!;
    private Label _type = null!;
    private Label _name = null!;
    private Label _bossName = null!;
    private Label _troops = null!;
    private Label _stages = null!;
    private Label _drifters = null!;
    private Label _territory = null!;
    /// <summary>
    /// Holds the caption together with the rewards, so that switching this one object covers both.
    /// </summary>
    private GameObject _firstRewards = null!;
    private ClearRewardView _firstRewardView = null!;
    private ClearRewardView _clearRewardView = null!;
    private Label _raidCount = null!;
    private Label _raidAdsCount = null!;
    private PriceTag _explorationCost = null!;
    private PriceTag _raidCost = null!;
    private CustomButton _explorationButton = null!;
    private CustomButton _raidButton = null!;
    private CustomButton _raidAdsButton = null!;
    private Countdown _newDay = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _newDay = Object.Add<Countdown>();
        // The layers are listed from back to front. The figure begins at 172 and the nameplate
        // reaches down to 112 + 108 = 220, so they overlap by 48 units and the nameplate must come
        // later. The details end at 28 + 940 = 968, which leaves 32 units before the right column
        // at 1000; both end at a height of 1044.
        Layers(
            Empty().With(new Image()).As(out _background),
            Picture("kit_vignette").Color(Color.White.WithAlpha(0.45f)),
            Picture("kit_glow").Color(Ink.Dark).Box(170f, 890f, 560f, 130f),
            Figure(new Portrait { Room = 1.2f }).As(out _figure).Box(60f, 172f, 860f, 936f), // the tallest end behind the nameplate
            TopMenuView.Make("region_explore", CurrencyMenuView.Usual),
            Nameplate().Box(28f, 112f, 700f, 108f),
            Row(
                    Detail("ui_worldmap", out _territory),
                    Detail("ui_squad", out _troops),
                    Detail("ui_wave", out _stages),
                    Detail("ui_stranger", out _drifters))
                .Gap(8f).Box(28f, 984f, 940f, 60f).Named("Details"),
            Column(Monsters(), Missions(), Rewards(), Filler(), Offers()).Gap(12f).Box(1000f, 112f, 892f, 932f))
            .With(new PopIn { From = 1f }).Cover().Named("Screen").AddTo(Object);
    }

    /// <summary>
    /// Four of these share a width of 940. Three gaps of 8 leave 916, about 229 for each, so both
    /// the text and the strip may shrink when a value is long.
    /// </summary>
    private static Piece Detail(string sprite, out Label text) =>
        Strip(Icon(sprite, 30f).Color(Ink.Second), Body().As(out text).Shrinking()).Padding(14f, 0f, 20f, 0f).Height(56f).Shrinking();

    /// <summary>
    /// The frame is the first layer, so that the badge and the names lie on top of it.
    /// </summary>
    private Piece Nameplate() => Layers(
        Block(Color.White).As(out _frame),
        Row(ExpeditionBadge.Make(out _badge, 80f), Column(Small().As(out _type), Title().As(out _name)).Gap(0f).Grow())
            .Gap(16f).Padding(18f, 0f, 32f, 0f));

    private Piece Monsters()
    {
        // The boss gets a larger cell than the others, 144 against 128, and its name is also given
        // a heading of its own. Both kinds stand in columns wider than the picture, 190 and 148,
        // which leaves the wrapped names more room.
        var boss = Column(
            CellMonsterPort.Make(out _bossCell, 144f),
            Heading().Centred().Wrapped().As(out _bossName)).Gap(4f).Width(190f).Across(LayoutAlign.Middle).Named("Boss");
        var others = Row().Gap(8f).Across(LayoutAlign.Start).Grow().Named("Monsters");
        // All cells are built here, however many enemies a region has, so those that aren't needed
        // have to be hidden when the screen is filled.
        for (var i = 0; i < _monsterCells.Length; i++)
            CellMonsterPort.Make(out _monsterCells[i], 128f).Width(148f).AddTo(others.Object);
        return Plate(Row(
            Column(Heading("region_boss").Color(Ink.Loss).Centred(), boss),
            Column(Heading("region_enemies"), others).Grow()).Gap(24f).Across(LayoutAlign.Start)).Light(Ink.Danger);
    }

    private Piece Missions()
    {
        // The plate comes first because each mission view is added to its object, below the
        // heading. The view itself is then fetched from the object that was built.
        var plate = Plate(Heading("strategic_target")).Light(Ink.Caution).Named("Missions");
        for (var i = 0; i < _missionViews.Length; i++)
            _missionViews[i] = Child<StrategicTargetMissionView>().AddTo(plate.Object).Object.Get<StrategicTargetMissionView>()!;
        return plate;
    }

    /// <summary>The first victory pays more, and in each region something else.</summary>
    private Piece Rewards() => Strip(
        Row(Small("region_first_victory").Color(Ink.Caution), Child<ClearRewardView>().As(out _firstRewardView)).As(out _firstRewards),
        Small("region_each_victory"),
        Child<ClearRewardView>().As(out _clearRewardView)).Gap(12f).Padding(24f, 6f, 16f, 8f).Named("Rewards");

    /// <summary>
    /// Raiding has two buttons, one with a price and one for an ad, which carries a count but no
    /// price. Exploring is a separate button, at least 380 wide.
    /// </summary>
    private Piece Offers() => Buttons(
        SteelButton(Heading().As(out _raidCount), PriceTag.Make(out _raidCost)).Main().As(out _raidButton),
        VioletButton(Icon("ui_ad", 34f), Heading().As(out _raidAdsCount)).Main().As(out _raidAdsButton),
        GreenButton("region_explore", PriceTag.Make(out _explorationCost)).Main().AtLeast(380f).As(out _explorationButton));
}
