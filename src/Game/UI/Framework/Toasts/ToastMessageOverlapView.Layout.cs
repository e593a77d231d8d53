namespace View;

[Template]
public partial class ToastMessageOverlapView
{
    /// <summary>From one toast to the next older one.</summary>
    private readonly Vector2 _offset = new(0f, 76f);

    /// <summary>A stack leaves the field free, and the lowest place to the toast that stands alone.</summary>
    private readonly Vector2 _rise = new(0f, 161f);

    protected override void Build()
    {
        base.Build();
        _viewRoot.AnchoredPosition += _rise;
    }
}
