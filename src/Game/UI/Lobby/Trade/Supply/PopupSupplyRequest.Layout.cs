/*
 * Lays out the supply request popup: the sky with the territory view beneath it on the left, two
 * tabbed pages on the right and the request button below. Build creates the controls and hands
 * them to the fields through As. Chances also fills two lists, one entry per reward row and one
 * per plane, and InitProbability later writes texts into them by index, so their order has to
 * follow the tables. Both pages are built together, and ShowPage only switches which one is
 * active.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupSupplyRequest
{
    /// <summary>
    /// The header and the reward rows share these two widths, which keeps the count and chance
    /// columns aligned under their titles.
    /// </summary>
    private const float CountWidth = 130f;
    private const float PercentWidth = 120f;

    /// <summary>
    /// One label per row of Table.SupplyRequestCount, in table order. InitProbability takes entry i
    /// for the plane with id i + 1, so the table has to list its ids from 1 without gaps.
    /// </summary>
    private readonly List<Label> _oneMoreCountTextArray = [];
    /// <summary>
    /// The rows are a fixed pool that serves whichever world is current; those past the end of its
    /// reward list are dimmed rather than removed.
    /// </summary>
    private readonly List<(Image Icon, Label Name, Label Count, Label Percent)> _supplyItemLines = [];

    private Image _skyImage = null!;
    private GameObject _descGo = null!;
    private GameObject _infoGo = null!;
    private Label _supplyRequestCountText = null!;
    private CustomButton _requestButton = null!;
    private GameObject _infoButton = null!;
    private GameObject _descButton = null!;
    private OccupiedTerritoryView _occupiedTerritoryView = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        var sky = Layers(
            Icon().Size(1024f, 576f).As(out _skyImage).On(Pin.Middle),
            Picture("img_drop_plane").Size(270f, 132f).On(Pin.Top, 60f, -90f),
            Picture("img_supply_pod").Size(80f, 96f).Turned(8f).On(Pin.Middle, 130f, 30f),
            Picture("img_supply_pod").Size(235f, 282f).Turned(-6f).On(Pin.Middle, -50f, -50f)).With(new Mask()).Grow();
        var pages = Column(
            Tabs(
                Tab("supplyrequest_about").As(out _descButton).OnClick(() => ShowPage(isInfo: false)),
                Tab("chances").As(out _infoButton).OnClick(() => ShowPage(isInfo: true))),
            Layers(Description().As(out _descGo), Chances().As(out _infoGo)).Grow());
        Popup("supplyrequest", 1280f,
            Row(Column(sky, Child<OccupiedTerritoryView>().As(out _occupiedTerritoryView)).Width(432f), pages.Grow())
                .Gap(28f).Across(LayoutAlign.Stretch).Height(700f),
            Buttons(
                GreenButton("supplyrequest_call", Price("item_supplyflare", out _supplyRequestCountText)).Main()
                    .Named("requestButton").As(out _requestButton)))
            .Closable(OnClickCloseButton).AddTo(Object);
    }

    private static Piece Description()
    {
        return Column(
            Step(Icon("item_supplyflare_big", 104f), "supplyrequest_step_flare"),
            Step(Picture("img_drop_bug_0").Size(160f), "supplyrequest_step_attack"),
            Step(Picture("img_drop_plane").Size(180f, 88f), "supplyrequest_step_onemore"));

        // One key gives two texts: "supplyrequest_step_flare" is the headline, and
        // "supplyrequest_step_flare_desc" the paragraph under it. A new step needs both.
        static Piece Step(Piece picture, string key) => Well(
            Layers(Picture("kit_glow").Color(Ink.Second.WithAlpha(0.3f)).Size(190f).On(Pin.Middle), picture.On(Pin.Middle))
                .Size(200f, 160f),
            Column(Headline(key), Paragraph(key + "_desc")).Gap(4f).Grow()).Gap(20f).Padding(14f, 0f, 24f, 0f).Grow();
    }

    private Piece Chances()
    {
        // The longest reward list of all worlds sets the number of rows, so lists of 6, 9 and 7
        // rewards give 9 rows. Max throws if the table has no rows.
        var lines = Table.SupplyRequest.Items.Max(static world => world.RewardItemIdAndRatioData.Count);
        return Column(
        [
            Row(
                Small("table_item").Grow(),
                Small("table_count").ToTheRight().Width(CountWidth),
                Small("table_chance").ToTheRight().Width(PercentWidth)).Gap(8f).Padding(14f, 0f),
            .. Enumerable.Range(0, lines).Select(_ => Line()),
            Filler(),
            Small("supplyrequest_thresholds"),
            Row([.. Table.SupplyRequestCount.Items.Select(Threshold)]),
        ]).Gap(3f);

        Piece Line()
        {
            var line = Well(
                Icon(28f).As(out Image icon),
                Body().As(out Label name).Grow(),
                Number(22f).ToTheRight().As(out Label count).Width(CountWidth),
                Number(22f).Color(Ink.Caution).ToTheRight().As(out Label percent).Width(PercentWidth));
            // Rows are added from top to bottom as the column is built, so the index in the list
            // is also the place on the screen.
            _supplyItemLines.Add((icon, name, count, percent));
            return line.Height(36f);
        }

        Piece Threshold(Table.SupplyRequestCount plane)
        {
            var well = Well(Picture("img_drop_plane").Size(74f, 36f), Number(22f, $"{plane.Id}").Color(Ink.Second), Filler(),
                Number().As(out Label oneMore));
            _oneMoreCountTextArray.Add(oneMore);
            return well.Height(48f).Grow();
        }
    }
}
