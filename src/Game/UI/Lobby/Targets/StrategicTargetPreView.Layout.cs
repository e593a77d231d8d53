/*
 * Builds the lobby panel with two faces in one plate: the progress of the current target, and the
 * picture of the main region for when all targets are done. The second starts hidden, and the
 * refresh methods in the other half of the class swap the two. Step and Caption are small builders
 * for the pieces that repeat.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class StrategicTargetPreView
{
    /// <summary>
    /// 36 is 18 twice, matching the plate's padding in Build; change them together. The picture's
    /// height follows from this width at 16 to 9, so 320 wide would be 180 high.
    /// </summary>
    private const float InnerWidth = FeatureWidth - 36f;

    private CustomButton _customButton = null!;
    private IndicatorProgressView _strategicTargetView = null!;
    private Label _titleText = null!;
    private ItemRewardView _rewardItemView = null!;
    private ViewContainer<MissionDataView, MissionData> _missionInfoRoot = null!;
    private GameObject _progressRoot = null!;
    private GameObject _allClearRoot = null!;
    private GameObject _lastBattleRoot = null!;
    private GameObject _WaitingBattleRoot = null!;
    private GameObject _redDot = null!;
    private Image _land = null!;
    private Label _mainWorldNameText = null!;
    private Label _mainWorldDescText = null!;

    protected override void Build()
    {
        var progress = Column(
            Row(
                Column(Heading().As(out _titleText), Child<IndicatorProgressView>().As(out _strategicTargetView)).Gap(6f).Grow(),
                ItemRewardView.Make(68f, grade: 6).As(out _rewardItemView).Untouchable()),
            Column().Gap(10f).As(out _missionInfoRoot)).As(out _progressRoot);
        // The indicator gets its four cells here, so this must come after the tree above has set
        // _strategicTargetView.
        _strategicTargetView.SetCells(Step(), Step(), Step(), Step());

        var allClear = Column(
            Heading("strategic_target"),
            Layers(
                Block(Color.White).As(out _land),
                Caption(
                    Icon("ui_skull", 44f).Color(Ink.Loss).With(new Breathing()),
                    Heading().As(out _mainWorldNameText),
                    Note().Color(Ink.Caution).As(out _mainWorldDescText)).As(out _lastBattleRoot),
                Caption(Icon("ui_check", 44f).Color(Ink.Gain), Heading("strategic_allclear"), Note("strategic_allclear_desc"))
                    .As(out _WaitingBattleRoot)).Size(InnerWidth, InnerWidth * 9f / 16f)).As(out _allClearRoot).Hidden();

        var plate = Plate(progress, allClear).Padding(18f, 16f, 18f, 18f).Light(Ink.Caution);
        // The dot hangs on the plate and not on the progress column, so hiding that column does
        // not hide the dot; RefreshAllClear turns it off itself.
        RedDot().On(Pin.TopLeft, 4f, -4f).As(out _redDot).AddTo(plate.Object);
        Rising(plate, "kit_focus_20", rise: 0f).As(out _customButton).Width(FeatureWidth).AsRoot(Object);
    }

    private static Piece Step()
        => Layers(Picture("kit_cell"), Picture("kit_cell_done").Named("WaveClear").Hidden()).Size(24f, 14f).Grow();

    /// <summary>
    /// Both captions cover the same part of the picture, so only one should be active at a time.
    /// The dark block keeps the text readable over the land.
    /// </summary>
    private static Piece Caption(Piece sign, Piece title, Piece line)
        => Layers(Block(Ink.Dark.WithAlpha(0.86f)), Row(sign, Column(title, line).Gap(0f).Grow()).Padding(12f, 0f)).Cover(0f, 120f, 0f, 0f);
}
