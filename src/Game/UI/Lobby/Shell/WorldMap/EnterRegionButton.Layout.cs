/*
 * Builds the tree of pieces for a region's button and fills the fields that the rest of the class
 * later switches, colours and writes to. Make creates the component, LayOut composes its plate,
 * and TroopIcons and Markers each add a row of small icons. The fields stay null until Make has
 * run, so a button must be made before it is shown, placed or given a click handler.
 */
using static Quarnel.Kit;

namespace View.Lobby;

public partial class EnterRegionButton
{
    /// <summary>From the ground up to the plate, so that the landmark below it stays free.</summary>
    private const float Lift = 98f;

    /// <summary>
    /// Markers stand for the mission indices 0 to 2; a mission with a higher index would light none
    /// of them.
    /// </summary>
    private const int MissionCount = 3;

    private readonly GameObject[] _troopIcons = new GameObject[StageRewardComponent.LargestSquad];
    private readonly GameObject[] _strategicTargetMarkers = new GameObject[MissionCount];
    private CustomButton _button = null!;
    private GameObject _activeRoot = null!;
    private GameObject _lockRoot = null!;
    private GameObject _mainLockRoot = null!;
    private GameObject _clearMark = null!;
    private Image _troops = null!;
    private GameObject _strategicTargetBG = null!;
    private GameObject _markers = null!;
    private GameObject _frontier = null!;
    private ExpeditionBadge _badge = null!;
    private Gauge _searchProgress = null!;
    private Image _light = null!;
    private Label _regionTitle = null!;
    private Label _regionName = null!;
    private Label _countdown = null!;

    /// <param name="isOnMap">It points at its place, and a click on that counts too.</param>
    public static Piece Make(out EnterRegionButton button, bool isLarge, bool isOnMap)
    {
        // The fields are filled by LayOut before the component is attached to the finished piece.
        button = new EnterRegionButton();
        return button.LayOut(isLarge, isOnMap).With(button);
    }

    /// <summary>
    /// Half the height is added to the lift, so a large plate, 116 high, goes 98 + 58 = 156 above
    /// the place and a small one, 106 high, 151.
    /// </summary>
    public void StandAbove(Vector2 place) => Rect.AnchoredPosition = place + new Vector2(0f, Lift + (Rect.SizeDelta.Y / 2f));

    private Piece LayOut(bool isLarge, bool isOnMap)
    {
        // The row of troops and missions and the row of the countdown are both 30 high, and
        // InitView shows one of them at a time, so the plate keeps its layout when a rest ends.
        var texts = Column(
            Small().Color(isLarge ? Ink.Gain : Ink.Second).As(out _regionTitle),
            (isLarge ? Headline() : Heading()).As(out _regionName),
            Row(TroopIcons(), Filler(), Markers()).Height(30f).As(out _activeRoot),
            Row(Gauge("bone").Height(18f).Grow().As(out _searchProgress), LockSign(20f), Number(22f).Width(70f).As(out _countdown))
                .Gap(6f).Height(30f).As(out _lockRoot)).Gap(0f).Padding(46f, 7f, 14f, 6f);
        var body = Layers(
            Picture("kit_plate_20"),
            Picture("kit_ready_20").Cover().As(out _strategicTargetBG).Hidden(),
            Picture("kit_light_20").At(Pin.TopRight).As(out _light),
            texts,
            LockSign(30f).At(Pin.TopRight, -22f, -8f).As(out _mainLockRoot),
            ExpeditionBadge.Make(out _badge, isLarge ? 66f : 58f).On(Pin.TopLeft, 6f, -38f),
            Stamp("region_cleared").Fit().On(Pin.TopRight, -50f, -4f).As(out _clearMark));
        var plate = Rising(body, "kit_focus_20", rise: 6f).As(out _button);
        Empty().Cover().As(out _frontier).Named("Frontier").Hidden().AddTo(plate.Object);
        if (isOnMap)
        {
            // The pointer hangs 26 below the plate, and index 0 puts it before the plate's other
            // children.
            Block(Ink.Bone.WithAlpha(0.85f)).Size(3f, 26f).At(Pin.Bottom, 0f, -26f).AddTo(plate.Object).Object.SiblingIndex = 0;
            // An invisible area to click, 98 + 40 = 138 high from the plate's lower edge, so it
            // ends 40 below the place itself.
            Empty().With(new Image { Color = Color.Clear }).Size(200f, Lift + 40f).At(Pin.Bottom, 0f, -Lift - 40f).AddTo(plate.Object);
        }
        return Layers(plate).Size(isLarge ? 350f : 326f, isLarge ? 116f : 106f);
    }

    private Piece TroopIcons()
    {
        var row = Row().Gap(-4f).With(new Image { Color = Color.Clear }).As(out _troops);
        for (var i = 0; i < _troopIcons.Length; i++)
            _troopIcons[i] = Icon("ui_person", 24f).Color(Ink.Second).AddTo(row.Object).Object;
        return row;
    }

    private Piece Markers()
    {
        var well = Well(Icon("ui_star", 20f).Color(Ink.Caution)).Gap(4f).Padding(6f, 0f).Height(30f).As(out _markers)
            .Hint("region_missions_hint");
        // Names count from 0, as the mission indices do, while the caps read 1 to 3.
        for (var i = 0; i < _strategicTargetMarkers.Length; i++)
            _strategicTargetMarkers[i] = KeyCap($"{i + 1}").Height(24f).Named($"Mission_{i}").AddTo(well.Object).Object;
        return well;
    }
}
