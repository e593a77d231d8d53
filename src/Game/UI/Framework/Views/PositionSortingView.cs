namespace View;

/// <summary>Stands in a named group among its like while it is shown, as head bars do.</summary>
public abstract class PositionSortingView<TParam> : View<TParam>, IPositionSortingView
{
    public virtual string GroupName => "Default";

    public virtual int SortingOrderOffset => 0;

    public virtual float SortingOrder => -Transform.Position.Y;

    public virtual void UpdateSortingOrder(int index) => Object.SiblingIndex = index;

    protected override async Task OnBeforeShow(TParam arg)
    {
        await base.OnBeforeShow(arg);
        GameSystem.View.RegistSortingView(this);
    }

    protected override async Task OnBeforeHide()
    {
        await base.OnBeforeHide();
        GameSystem.View.UnregistSortingView(this);
    }
}
