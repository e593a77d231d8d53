namespace Quarnel;

/// <summary>A list without ends: its owner is asked for any number, also for those below zero.</summary>
public sealed class InfiniteScrollInfinite : InfiniteScroll
{
    protected override void OnPostSetupItems() => Object.GetInParents<ScrollView>()!.Movement = ScrollMovement.Unrestricted;
}
