/*
 * Lays out one mission row: two marker bars, a description, a progress count over a gauge, and a
 * reward slot with a check mark of the same size beside it. Build fills the fields through As(out
 * ...), so their null! holds only until it has run. It makes the parts for every state at once,
 * and OnBeforeShow in the other half of the class picks which are seen.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class StrategicTargetMissionView
{
    private const float RewardSize = 76f;

    private ElementGroup _canvasGroup = null!;
    private Label _descText = null!;
    private Label _progressText = null!;
    private Gauge _fillImage = null!;
    private GameObject _redDotGo = null!;
    private GameObject _rewardReceivedGo = null!;
    private GameObject _rewardItemGo = null!;
    private GameObject _headGo_1 = null!;
    private GameObject _headGo_2 = null!;
    private GameObject _wayGo = null!;
    private ItemRewardView _rewardItemView = null!;
    private CustomButton _customButton = null!;

    protected override void Build()
    {
        var row = ListRow(
            Block(Ink.Caution).Size(5f, 64f).As(out _headGo_1),
            Block(Ink.Gain).Size(5f, 64f).With(new Breathing()).As(out _headGo_2),
            Column(
                Row(
                    Body().As(out _descText).Grow(),
                    Icon("ui_right", 22f).Color(Ink.Caution).As(out _wayGo),
                    Number(22f).As(out _progressText)),
                Gauge("bone").Pinned(Block(Ink.Bone.WithAlpha(0.08f)).Cover(3f)).As(out _fillImage)).Gap(6f).Grow(),
            Layers(ItemRewardView.Make(RewardSize).As(out _rewardItemView)).Size(RewardSize).As(out _rewardItemGo),
            Layers(Icon("ui_check", 44f).Color(Ink.Gain).On(Pin.Middle)).Size(RewardSize).As(out _rewardReceivedGo));
        RedDot().On(Pin.TopRight, -14f, -10f).As(out _redDotGo).AddTo(row.Object);
        // The button and the element group both come from the whole row, so SetActive's paleness
        // and the click cover everything in it.
        row.As(out _canvasGroup).As(out _customButton).AtLeast(420f).Height(96f).AsRoot(Object);
    }
}
