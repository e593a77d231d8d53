/*
 * Lays out the card of the current target: on the left its title, a progress line and three
 * mission rows, on the right the clear reward with its glow, stamp, count and collect button.
 * Nothing here depends on the target's state; OnAfterShow in the other half of the class switches
 * the parts and sets the texts.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class StrategicTargetView
{
    /// <summary>
    /// Both the width of the mission column and the full length of the progress line. OnAfterShow
    /// scales the line from it, so a column width set apart from this would make the line end too
    /// early or too late.
    /// </summary>
    private const float HeadWidth = 720f;

    private Label _titleText = null!;
    private Label _descText = null!;
    private Label _progressText = null!;
    private Label _rewardName = null!;
    /// <summary>
    /// Held as a rect because its width is set from code; it starts at 0 and grows from the left.
    /// _headGo_2 needs only to be switched.
    /// </summary>
    private ElementRect _headGo_1 = null!;
    private GameObject _headGo_2 = null!;
    private GameObject _rewardReceivedGo = null!;
    private GameObject _rewardGlow = null!;
    private IndicatorProgressView _progressView = null!;
    private ItemRewardView _rewardItemView = null!;
    private StrategicTargetMissionView _missionView_1 = null!;
    private StrategicTargetMissionView _missionView_2 = null!;
    private StrategicTargetMissionView _missionView_3 = null!;
    private CustomButton _rewardButton = null!;

    protected override void Build()
        => Plate(Row(
                Column(
                    Row(Title().As(out _descText).Grow(), Heading().As(out _titleText)),
                    Layers(
                        Divider(),
                        Block(Ink.Caution).Size(0f, 4f).At(Pin.Left).As(out _headGo_1),
                        Block(Ink.Gain).As(out _headGo_2)).Height(4f),
                    Child<StrategicTargetMissionView>().As(out _missionView_1),
                    Child<StrategicTargetMissionView>().As(out _missionView_2),
                    Child<StrategicTargetMissionView>().As(out _missionView_3)).Width(HeadWidth),
                Column(
                    Layers(
                        Picture("kit_glow").Color(Ink.Gain).Size(340f).On(Pin.Middle).With(new Breathing()).As(out _rewardGlow),
                        ItemRewardView.Make(176f, grade: 6).As(out _rewardItemView),
                        Stamp("completion").On(Pin.Middle).As(out _rewardReceivedGo)).Size(176f).Align(LayoutAlign.Middle),
                    Heading().Centred().As(out _rewardName),
                    Note().Centred().As(out _progressText),
                    Child<IndicatorProgressView>().As(out _progressView),
                    GreenButton("strategic_collect").As(out _rewardButton)).Gap(10f).Gather(LayoutAlign.End).Grow())
                .Gap(32f).Across(LayoutAlign.Stretch))
            .Padding(28f).Light(Ink.Caution).AtLeast(1080f).AsRoot(Object);
}
