namespace View;

[Template]
public partial class ToastMessageOverlapView
{
    /// <summary>From one toast to the next older one.</summary>
    private readonly Vector2 _offset = new(0f, 76f);

    protected override void Build()
    {
        base.Build();
        _viewRoot.AnchoredPosition += _offset; // the lowest place belongs to the toast that stands alone
    }
}
