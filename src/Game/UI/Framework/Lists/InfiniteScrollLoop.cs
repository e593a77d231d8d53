namespace Quarnel;

/// <summary>Shows the same few items again and again in both directions: filled once, they only move.</summary>
public sealed class InfiniteScrollLoop : InfiniteScroll
{
    private bool isSetuped;

    protected override void OnPostSetupItems()
    {
        Object.GetInParents<ScrollView>()!.Movement = ScrollMovement.Unrestricted;
        isSetuped = true;
    }

    protected override void OnRefreshItem(int index, GameObject item)
    {
        if (!isSetuped)
            base.OnRefreshItem(index, item);
    }

    protected override void ClearItems()
    {
        base.ClearItems();
        isSetuped = false;
    }
}
