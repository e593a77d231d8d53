/*
 * Gives the recycled rows an end: the item count sets the content's length, and items numbered
 * outside it are switched off instead of filled.
 */
namespace Quarnel;

/// <summary>A list with an end, as most are.</summary>
public sealed class InfiniteScrollLimit : InfiniteScroll
{
    private int _maxItemCount;

    public override int MaxItemCount => _maxItemCount;

    public void Initialize(int maxItemCount, Action<int, GameObject> refreshItem)
    {
        _maxItemCount = maxItemCount;
        Initialize(refreshItem);
    }

    /// <summary>The same list after a change: it keeps its items and stays where it was scrolled to.</summary>
    public void Refill(int maxItemCount, Action<int, GameObject> refreshItem)
    {
        if (ScrollItems.Count == 0)
        {
            Initialize(maxItemCount, refreshItem);
            return;
        }
        // Set first, because both the length and the refill below read it.
        _maxItemCount = maxItemCount;
        OnPostSetupItems();
        RefreshItems();
    }

    protected override void OnPostSetupItems()
    {
        ScrollRect.Movement = ScrollMovement.Elastic;
        // A part-filled row counts whole: 10 items at 3 a row make 4 rows.
        var length = MathF.Ceiling(MaxItemCount / (float)SideItemCount) * ItemScale;
        if (Direction == DirectionUI.Vertical)
            RectTransform.Height = length;
        else
            RectTransform.Width = length;
    }

    protected override void OnRefreshItem(int index, GameObject item)
    {
        var exists = index >= 0 && index < MaxItemCount;
        // Only switched off, since scrolling gives the same object another number that may exist
        // again.
        item.SetActive(exists);
        if (exists)
            base.OnRefreshItem(index, item);
    }
}
