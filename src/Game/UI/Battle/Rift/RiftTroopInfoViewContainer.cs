/*
 * Keeps a list of units in step with battle events and redraws a row of cards from it. A spawn
 * appends its unit, a stage change swaps two entries, and both then reach Refresh, which pairs the
 * card at each index with the unit at the same index.
 */
namespace View;

/// <summary>The squad's cards in the order of its posts. It follows arrivals and swaps.</summary>
public class RiftTroopInfoViewContainer : BattleElement
{
    private readonly List<Unit> _selectedTroopList = [];
    private RiftTroopInfoView[] _troopInfoViews = [];

    public IReadOnlyList<RiftTroopInfoView> Cards => _troopInfoViews;

    /// <inheritdoc cref="RiftTroopInfoView.MakeRow"/>
    public static Piece Make(bool isShowGauge = true) =>
        RiftTroopInfoView.MakeRow(isShowGauge, out var cards).With(new RiftTroopInfoViewContainer { _troopInfoViews = cards });

    public void Refresh()
    {
        foreach (var (index, card) in _troopInfoViews.Index())
        {
            // With three units and five cards, indexes 3 and 4 give null and those cards are shown
            // locked. Units beyond the last card stay in the list but aren't drawn.
            var unit = _selectedTroopList.ElementAtOrDefault(index);
            card.Show(new RiftTroopInfoView.Argument(IsHighlight: false, IsLock: unit == null, unit)).Forget();
        }
    }

    protected override void OnStart() => Refresh();

    protected override void HandleEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.MyTroopSpawn)
        {
            _selectedTroopList.Add((Unit)args[0]);
        }
        else if (type == InGameEventType.MyTroopStageChange)
        {
            // Both units must have spawned before, as their positions are used as indexes:
            // swapping A and C turns A, B, C into C, B, A.
            var (one, other) = (_selectedTroopList.IndexOf((Unit)args[0]), _selectedTroopList.IndexOf((Unit)args[1]));
            (_selectedTroopList[one], _selectedTroopList[other]) = (_selectedTroopList[other], _selectedTroopList[one]);
        }

        if (type is InGameEventType.MyTroopSpawn or InGameEventType.MyTroopStageChange or InGameEventType.MyTroopStageMove)
            Refresh();
    }
}
