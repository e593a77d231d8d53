using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>What a victory pays, side by side.</summary>
[Template]
public class ClearRewardView : View<ItemData[]>
{
    private readonly List<ItemRewardView> _rewards = [];
    private GameObject _root = null!;

    protected override void Build() => Row().As(out _root).AsRoot(Object);

    protected override Task OnBeforeShow(ItemData[] arg)
    {
        while (_rewards.Count < arg.Length)
            _rewards.Add(Child<ItemRewardView>().AddTo(_root).Object.Get<ItemRewardView>()!);
        foreach (var (i, reward) in _rewards.Index())
        {
            reward.Object.SetActive(i < arg.Length);
            if (i < arg.Length)
                reward.Init().SetItemData(arg[i]);
        }
        return base.OnBeforeShow(arg);
    }
}
