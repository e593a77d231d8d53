/*
 * Lays out the troop detail popup: face, name, experience, description, ten stat rows and the
 * buttons. Build stores the parts in fields through out arguments, and the other half of the class
 * writes into them whenever the popup is shown. The training button gets its handler here, while
 * the level-up button gets its own from TroopLevelUp.Offer, together with the price.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupTroopDetail
{
    private const int RowsInColumn = 5;

    /// <summary>
    /// Holds both columns in one run: 0 to 4 on the left, 5 to 9 on the right. RefreshStats fills
    /// it by index, so its list of rows reads down the left column first.
    /// </summary>
    private readonly CommonStatView[] _commonStatViews = new CommonStatView[2 * RowsInColumn];
    private Image _portraitImage = null!;
    private Image _classImage = null!;
    private Label _nameText = null!;
    private Label _levelText = null!;
    private Label _expText = null!;
    private Label _descText = null!;
    private Gauge _expGauge = null!;
    private GameObject _expFullGo = null!;
    private CommonFramePriceView _priceView = null!;
    private CustomButton _levelUpButton = null!;

    protected override void Build() =>
        TroopKit.BuildPopup(Object, Popup("troop_detail", 1120f,
            Row(
                TroopKit.TroopFace(out _portraitImage, out _classImage, 208f),
                Column(
                    Row(Title().As(out _nameText), Filler(), Number(20f).Color(Ink.Second).As(out _expText)),
                    Row(
                        Number(34f).As(out _levelText),
                        Gauge("bone", steps: 10).As(out _expGauge).Grow().Pinned(Picture("kit_ready_8").Cover(1f).As(out _expFullGo)))
                            .Gap(20f),
                    Paragraph().As(out _descText)).Gap(4f).Grow()).Gap(28f).Across(LayoutAlign.Start),
            Row(StatColumn(0), StatColumn(RowsInColumn)).Gap(40f),
            Buttons(
                Child<CommonFramePriceView>().As(out _priceView),
                SteelButton(Icon("ui_training", 32f), "troop_training").Named("trainingButton").OnClick(OnClickTraining),
                GreenButton("troop_levelup").As(out _levelUpButton).AtLeast(240f))));

    /// <summary>
    /// The index i is both the slot in the array and the number in the name, so StatColumn(5) makes
    /// stat_5 to stat_9. The spread runs the Select at once, which fills the slots before Build
    /// ends.
    /// </summary>
    private Piece StatColumn(int first) =>
        Column([.. Enumerable.Range(first, RowsInColumn).Select(i => Child<CommonStatView>().As(out _commonStatViews[i], $"stat_{i}"))])
            .Gap(0f).Width(508f);
}
