namespace View;

/// <summary>
/// Common to views without data, with data and with a result: steps before they hide and close, which may take their time.
/// </summary>
public abstract class HookedView : BaseView
{
    private Task _closing = Task.CompletedTask;
    private bool _isClosing;

    public override bool IsClosing => _isClosing;

    public override async Task Hide()
    {
        await OnBeforeHide();
        await base.Hide();
    }

    /// <summary>Who closes it once more meanwhile waits for the same end.</summary>
    public override Task Close() => _isClosing ? _closing : _closing = CloseInSteps();

    protected virtual Task OnBeforeClose() => Task.CompletedTask;

    protected virtual Task OnBeforeHide() => Task.CompletedTask;

    /// <summary>The last step of a close.</summary>
    protected virtual Task EndUse() => base.Close();

    private async Task CloseInSteps()
    {
        _isClosing = true; // at once: a step may lead to a call that closes all popups

        // A popup that goes takes no more clicks, and lets none through: they were aimed at it.
        var group = this is IPopup && this.IsAlive() ? Object.GetOrAdd<ElementGroup>() : null;
        group?.IsInteractable = false;
        try
        {
            EndShow();
            await OnBeforeClose();
            if (IsShown && this is IPopup)
                await PopIn.LeaveAll(Object);
            await Hide();
            await EndUse();
        }
        finally
        {
            _isClosing = false;
            group?.IsInteractable = true;
        }
    }
}
