namespace View;

/// <summary>A button that can be locked: only an open one is filled and reacts.</summary>
public partial class CommonButtonFillView : View<CommonButtonFillView.Argument>
{
    public readonly record struct Argument(Action? ClickToButtonAction, bool IsUnlockButton);

    public Action? ClickToButtonAction => CachedData.ClickToButtonAction;

    public bool IsUnlockButton => CachedData.IsUnlockButton;

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        _fillImage.Object.SetActive(IsUnlockButton);
        _customButton.Enabled = IsUnlockButton;
        if (IsUnlockButton)
            _customButton.SetClickEvent(() => ClickToButtonAction?.Invoke());
    }
}
