/*
 * Keeps one child view for each slot and reuses them between shows. Views are added when a squad
 * needs more than before, and those left over are hidden, not removed: after a squad of three, a
 * squad of two shows views 0 and 1 and hides view 2.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A pedestal for each troop that the region takes.</summary>
[Template]
public class SelectedTeamView : View<SelectedTeamView.Data>
{
    private readonly List<SelectedCharacterItemView> _itemViews = [];
    private GameObject _slots = null!;

    public sealed record Data(List<SelectedCharacterItemView.Data> SelectedCharacterDatas);

    protected override void Build() => Row().Gap(20f).Gather(LayoutAlign.Middle).As(out _slots).AsRoot(Object);

    protected override async Task OnBeforeShow(Data arg)
    {
        var slots = arg.SelectedCharacterDatas;
        while (_itemViews.Count < slots.Count)
        {
            var slot = Child<SelectedCharacterItemView>().Named($"Slot_{_itemViews.Count}").AddTo(_slots);
            _itemViews.Add(slot.Object.Get<SelectedCharacterItemView>()!);
        }
        foreach (var (i, view) in _itemViews.Index())
            await (i < slots.Count ? view.Show(slots[i]) : view.Hide());
    }
}
