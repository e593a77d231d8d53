namespace View;

/// <summary>
/// Asks or tells the player something. Its answer: (true, true) confirmed, (true, false) cancelled, (false, false) closed by the
/// back key or with all popups.
/// </summary>
public partial class PopupAlert : CommonPopupView<PopupAlert.Param, bool>
{
    /// <summary>Texts are shown as they are. A button exists only when it does something.</summary>
    public record Param
    {
        /// <summary>Whether it can be left without pressing a button. A click beside it cancels, where there is something to cancel.</summary>
        public bool IsBackgroundClose { get; init; } = true;

        public Action? OnClickConfirm { get; init; }

        public Action? OnClickCancel { get; init; }

        public string? Title { get; init; }

        public string? Message { get; init; }

        /// <summary>"OK" unless it says more.</summary>
        public string? ConfirmButtonName { get; init; }

        public string? CancelButtonName { get; init; }
    }

    public override bool IsPopupClose => CachedData is not { IsBackgroundClose: false };

    private bool CanLeave => CachedData is { IsBackgroundClose: true, OnClickCancel: not null } && !IsClosing;

    public void OnClickConfirm() => Answer(CachedData.OnClickConfirm, true);

    public void OnClickCancel() => Answer(CachedData.OnClickCancel, false);

    public override void OnClickBackGround()
    {
        if (!CanLeave)
            return;
        OnClickCancel();
        PopupExit.PlaySound();
    }

    public override void OnClickCloseButton()
    {
        if (CanLeave)
            OnClickCancel();
    }

    protected override Task OnBeforeShow(Param arg)
    {
        _confirmButton.SetClickEvent(OnClickConfirm);
        _confirmButton.Object.SetActive(arg.OnClickConfirm != null);
        foreach (var button in _cancelButtons)
        {
            button.SetClickEvent(OnClickCancel);
            button.Object.SetActive(arg.OnClickCancel != null);
        }
        _txtTitle.Text = arg.Title ?? "";
        _txtMessage.Text = arg.Message ?? "";
        _txtConfirmName.Text = string.IsNullOrEmpty(arg.ConfirmButtonName) ? LocalizationManager.L("ok") : arg.ConfirmButtonName;
        _txtCancelName.Text = string.IsNullOrEmpty(arg.CancelButtonName) ? LocalizationManager.L("cancel") : arg.CancelButtonName;
        return Task.CompletedTask;
    }

    private void Answer(Action? action, bool isConfirmed)
    {
        if (IsClosing)
            return; // a second click
        action?.Invoke();
        Close(isConfirmed).Forget();
    }
}
