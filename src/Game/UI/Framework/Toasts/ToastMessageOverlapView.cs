namespace View;

/// <summary>A toast that stands in a stack.</summary>
public partial class ToastMessageOverlapView : ToastMessageView
{
    private Vector2 _defaultPosition;

    /// <summary>Its place, 0 for the newest.</summary>
    public int Index { get; private set; }

    public void SetOverlap(int index)
    {
        Index = index;
        _viewRoot.AnchoredPosition = _defaultPosition + (_offset * index);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _defaultPosition = _viewRoot.AnchoredPosition;
    }
}
