/*
 * Draws a target other than the current one as a single row with its title and reward. Build makes
 * both a lock and a check, and OnBeforeShow picks between them by IsLocked, which
 * PopupStrategicTarget sets for targets after the record's index.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A target that is done, or still ahead, and what it gives.</summary>
[Template]
public class StrategicTargetLockView : View<(bool IsLocked, int Index, ItemData Reward)>
{
    private GameObject _lockRoot = null!;
    private GameObject _checkRoot = null!;
    private Label _descText = null!;
    private Label _rewardName = null!;
    private ItemRewardView _rewardItemView = null!;

    protected override void Build()
        => Cell(Row(
                LockSign(36f).As(out _lockRoot),
                Icon("ui_check", 36f).Color(Ink.Gain).As(out _checkRoot),
                Heading().Color(Ink.Second).As(out _descText).Grow(),
                Heading().As(out _rewardName),
                ItemRewardView.Make(68f, grade: 5).As(out _rewardItemView)).Gap(20f))
            .Padding(28f, 10f, 40f, 10f).AtLeast(720f).AsRoot(Object);

    protected override Task OnBeforeShow((bool IsLocked, int Index, ItemData Reward) arg)
    {
        // Exactly one of the two signs is shown: the lock for a target still ahead, the check for
        // one that is done.
        _lockRoot.SetActive(arg.IsLocked);
        _checkRoot.SetActive(!arg.IsLocked);
        _descText.Text = TargetTexts.Title(arg.Index);
        _rewardName.Text = arg.Reward.ItemTable.GetName();
        // The reward's name is dimmed once the target is done and stays bright while it can still
        // be won.
        _rewardName.Color = arg.IsLocked ? Ink.Bone : Ink.Disabled;
        _rewardItemView.SetClearReward(arg.Reward);
        return base.OnBeforeShow(arg);
    }
}
