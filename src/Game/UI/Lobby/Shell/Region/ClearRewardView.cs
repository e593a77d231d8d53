/*
 * Shows a row of item rewards and reuses its slots from one showing to the next.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>What a victory pays, side by side.</summary>
[Template]
public class ClearRewardView : View<ItemData[]>
{
    private const float SlotSize = 72f;

    private readonly List<ItemRewardView> _rewards = [];
    private GameObject _root = null!;

    protected override void Build() => Row().Gap(8f).As(out _root).AsRoot(Object);

    protected override Task OnBeforeShow(ItemData[] arg)
    {
        // Slots are only added: after five rewards, a showing with three keeps five slots and the
        // loop below hides the last two. An empty array hides them all.
        while (_rewards.Count < arg.Length)
            _rewards.Add(ItemRewardView.Make(SlotSize).AddTo(_root).Object.Get<ItemRewardView>()!);
        foreach (var (i, reward) in _rewards.Index())
        {
            reward.Object.SetActive(i < arg.Length);
            if (i < arg.Length)
                reward.SetItemData(arg[i]);
        }
        return base.OnBeforeShow(arg);
    }
}
