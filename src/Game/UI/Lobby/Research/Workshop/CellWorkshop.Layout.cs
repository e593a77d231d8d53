/*
 * Builds one cell of the workshop: a stretch of rail at the top and a rack that hangs from it.
 * Make creates the component first, as BuildRail and BuildRack write their controls into its
 * fields, and attaches it at the end. The rack holds the technologies, the reward and a lock
 * cover, and their order in the layers decides what hides what. No data is set here; the pictures
 * and texts stand as placeholders until the other half of the class fills them.
 */
using static Quarnel.Kit;

namespace View.Lobby;

public partial class CellWorkshop
{
    /// <summary>
    /// Sets the number of technology rows and of marks alike, so the two cannot differ.
    /// </summary>
    private const int MostTechnologies = 3;
    private const float Width = 362f;
    /// <summary>
    /// Taken off on both sides, which leaves the rack 362 - 24 = 338 wide.
    /// </summary>
    private const float Side = 12f;
    /// <summary>
    /// The height of the hangers and also the top of the rack, so the bars end exactly where the
    /// plate begins.
    /// </summary>
    private const float PlateTop = 104f;

    private CellTech[] _cellTechList = [];
    private Image _frameImage = null!;
    private Image _topImage = null!;
    private Image _lineImage = null!;
    private Image _allCoverImage = null!;
    private Image _rewardFrameImage = null!;
    private Image _rewardCoverImage = null!;
    private Image _rewardIconImage = null!;
    private Label _stepText = null!;
    private Label _rewardNameText = null!;
    private Label _rewardCountText = null!;
    private Label _learnTechCountText = null!;
    private Label _learnTechNameText = null!;
    private Label _stepRewardText = null!;
    private StepMarks _learnedMarks = null!;
    private GameObject _railLight = null!;
    private GameObject _lockGo = null!;
    private GameObject _coverRewardGo = null!;
    private GameObject _rewardGo = null!;
    private GameObject _rewardReceivedGo = null!;
    private CustomButton _rewardButton = null!;
    private CustomButton _lockButton = null!;

    /// <summary>With its piece of the rail, so the cells stand without a gap.</summary>
    public static Piece Make()
    {
        var cell = new CellWorkshop();
        return Layers(cell.BuildRail(), cell.BuildRack().Cover(Side, PlateTop, Side, 12f)).Width(Width).With(cell);
    }

    /// <summary>
    /// The offset is measured from the middle; BuildRail uses -110 and 110 to hang the rack evenly.
    /// The plate and the wheel come after the bars and so cover their upper ends.
    /// </summary>
    private static Piece Hanger(float right)
        => Layers(
            Block(Color.FromHex(0x0B0E0E)).Size(12f, PlateTop).At(Pin.Top),
            Block(Color.FromHex(0x7A8880)).Size(4f, PlateTop).At(Pin.Top),
            Picture("kit_plate_lit_8").Size(44f, 52f).At(Pin.Top),
            Icon("ui_settings", 28f).Color(Ink.Second).On(Pin.Top, 0f, -25f)).Size(44f, PlateTop).At(Pin.Top, right);

    /// <summary>
    /// Each bar is one unit wider than the cell and overlaps its neighbour's, which keeps a seam
    /// from showing. The light lies in the dark groove with one unit free above and below: the
    /// groove runs from 19 to 27, the light from 20 to 26.
    /// </summary>
    private Piece BuildRail()
        => Layers(
            Block(Color.FromHex(0x0B0E0E)).Size(Width + 1f, 36f).At(Pin.Top, 0f, -8f),
            Block(Color.FromHex(0x46524E)).Size(Width + 1f, 26f).At(Pin.Top, 0f, -10f),
            Block(Color.FromHex(0x0E1212)).Size(Width + 1f, 8f).At(Pin.Top, 0f, -19f),
            Block(Ink.Caution).Size(Width + 1f, 6f).As(out _railLight).At(Pin.Top, 0f, -20f),
            Hanger(-110f),
            Hanger(110f)).Cover();

    private Piece BuildRack()
    {
        // Turned into an array at once, because the pieces are needed twice: for their components
        // here and for the column below. A lazy sequence would build a second set of cells.
        Piece[] technologies = [.. Enumerable.Range(0, MostTechnologies).Select(static i => CellTech.MakeRow().Named($"CellTech_{i}"))];
        _cellTechList = [.. technologies.Select(static piece => piece.Object.Get<CellTech>()!)];
        var rule = Row(LockSign(34f), Column(Number(28f).Color(Ink.Caution).As(out _learnTechCountText), Small().As(out _learnTechNameText))
            .Gap(0f).Shrinking()).Gather(LayoutAlign.Middle).Padding(12f, 0f);

        // The lock cover comes after the column, so it lies over the technologies and the reward.
        // Its last block is invisible but catches clicks, which keeps them from what lies below
        // while the lock is shown. The step's tag comes after it and stays readable on a locked
        // cell. The column starts at 118, clear of the coloured head that ends at 104, and the
        // Filler pushes the reward to the bottom.
        return Layers(
            Picture("kit_plate_20"),
            Picture("panel_fill_big_green").As(out _allCoverImage).Cover(3f, 24f, 3f, 3f),
            Picture("btn_tap_common_gradient").As(out _topImage).Size(Width - 30f, 96f).At(Pin.Top, 0f, -8f),
            Picture("panel_line_green").As(out _lineImage).Size(Width - 30f, 2f).At(Pin.Top, 0f, -102f),
            Picture("btn_tap_common_line").As(out _frameImage).Faded(0.6f),
            Steps(MostTechnologies, 84f).As(out _learnedMarks).On(Pin.Top, 0f, -66f),
            Column([.. technologies, Filler(), BuildReward()]).Padding(14f, 118f, 14f, 16f),
            Layers(
                Picture("kit_cover_20"),
                rule.Size(Width - 30f, 70f).At(Pin.Top, 0f, -30f),
                Block(Color.White.WithAlpha(0f)).Catching().As(out _lockButton)).As(out _lockGo),
            Tag(Headline().As(out _stepText)).Size(190f, 52f).On(Pin.Top));
    }

    private Piece BuildReward()
    {
        // Three parts can be switched on their own: the cover with its breathing frame and red
        // dot, the row with icon, count and name, and the stamp for a reward already taken. The
        // cover lies behind the texts, so these stay readable when it is lit, and the stamp lies
        // in front of all.
        var reward = Layers(
            Picture("kit_well_20"),
            Picture("btn_tap_common_line").As(out _rewardFrameImage).Faded(0.35f),
            Layers(
                Picture("btn_tap_common_gradient").As(out _rewardCoverImage).Cover(3f, 20f, 3f, 3f),
                Picture("kit_ready_20").With(new Breathing()),
                RedDot().On(Pin.TopRight, -6f, -6f)).As(out _coverRewardGo),
            Small().Centred().As(out _stepRewardText).Size(280f, 30f).At(Pin.Top, 0f, -10f),
            Row(
                Icon(88f).As(out _rewardIconImage),
                Column(Number(36f).As(out _rewardCountText), Note().Wrapped().As(out _rewardNameText)).Gap(0f).Grow().Shrinking())
                .Gap(16f).Padding(24f, 36f, 12f, 8f).As(out _rewardGo),
            Stamp("workshop_reward_taken").As(out _rewardReceivedGo).On(Pin.Middle, 0f, -12f));
        // The whole panel becomes the button, so a click anywhere on it counts, not just one on
        // the icon.
        return Rising(reward, "kit_focus_20", rise: 3f).Height(176f).As(out _rewardButton);
    }
}
