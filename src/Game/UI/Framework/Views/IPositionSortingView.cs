namespace View;

/// <summary>A view that stands in a named group among its like while it is shown.</summary>
public interface IPositionSortingView
{
    string GroupName { get; }

    int SortingOrderOffset { get; }

    float SortingOrder { get; }

    void UpdateSortingOrder(int index);
}
