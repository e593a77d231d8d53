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

    protected override void OnPostSetupItems()
    {
        ScrollRect.Movement = ScrollMovement.Elastic;
        var length = MathF.Ceiling(MaxItemCount / (float)SideItemCount) * ItemScale;
        if (Direction == DirectionUI.Vertical)
            RectTransform.Height = length;
        else
            RectTransform.Width = length;
    }

    protected override void OnRefreshItem(int index, GameObject item)
    {
        var exists = index >= 0 && index < MaxItemCount;
        item.SetActive(exists);
        if (exists)
            base.OnRefreshItem(index, item);
    }
}
