/*
 * Lays out the first tab of a troop: stats and cyberware on top, three facts below, then the
 * advice beside the price, and the buttons at the bottom. The detail and training buttons get
 * their handlers here, while the level-up button is only stored, because RefreshStats passes it to
 * TroopLevelUp.Offer together with the price view.
 */
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

[Template]
public partial class BarracksTroopInfoView
{
    private TroopStatsView _troopStatsView = null!;
    private BarracksTroopCyberWareView _cyberWareView = null!;
    private Fact _size = null!;
    private Fact _armor = null!;
    private Fact _character = null!;
    private CommonFramePriceView _priceView = null!;
    private Label _adviceText = null!;
    private CustomButton _levelUpButton = null!;

    protected override void Build() =>
        Column(
            Row(Child<TroopStatsView>().As(out _troopStatsView).Grow(), Child<BarracksTroopCyberWareView>().As(out _cyberWareView))
                .Gap(28f).Across(LayoutAlign.Start),
            Row(Fact.Make("troop_size", out _size), Fact.Make("troop_armor", out _armor), Fact.Make("troop_trait", out _character))
                .Gap(40f),
            Filler(),
            Row(Note().ToTheRight().As(out _adviceText).Grow(), Child<CommonFramePriceView>().As(out _priceView).AtLeast(400f)),
            Row(
                SteelButton(Icon("ui_info"), "troop_detail").Main().Named("statDetailButton").OnClick(OnClickStatDetail),
                SteelButton(Icon("ui_training"), "troop_training").Main().Named("trainingButton").OnClick(OnClickTraining),
                GreenButton("troop_levelup").Main().As(out _levelUpButton).Grow()).Gap(16f)).AsRoot(Object);

    /// <summary>
    /// Keeps the parts of one fact together, so that RefreshAttribute can fill or hide it with a
    /// single call.
    /// </summary>
    private sealed record Fact(GameObject Whole, Image Sign, Label Value)
    {
        /// <summary>
        /// Returns the piece for the layout and gives out the Fact that controls it; the name is
        /// fixed here, and only sign and value change later.
        /// </summary>
        public static Piece Make(string nameKey, out Fact fact)
        {
            var row = Row(Icon(44f).As(out Image sign), Column(Small(nameKey), Heading().As(out Label value)).Gap(0f));
            fact = new Fact(row.Object, sign, value);
            return row;
        }

        /// <summary>
        /// A null key means that the troop lacks this fact: the whole entry is hidden, and the
        /// sprite name, which may then be incomplete, is not used.
        /// </summary>
        public void Show(string sprite, string? key)
        {
            Whole.SetActive(key != null);
            if (key == null)
                return;
            Sign.SetSprite(sprite);
            Value.Text = L(key);
        }
    }
}
