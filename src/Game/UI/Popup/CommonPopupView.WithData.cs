/*
 * Gives popups shown with data their common life: OnBeforeShow sets how long closing is blocked
 * and starts listening, OnBeforeClose stops listening, and Close runs the callback after the base
 * has closed. Clicks on the background and the close button go to PopupExit.
 */
namespace View;

/// <summary>A popup that is shown with data.</summary>
public abstract class CommonPopupView<T> : View<T>, IPopup
{
    // For layouts to change.
    protected bool _isRegisterPopup = true;
    protected bool _isPopupClose = true;
    protected float _blockOnCloseDuration = -1f;

    private Action? _onCloseAction;
    private double _blockedUntil;

    public virtual bool IsRegisterPopup => _isRegisterPopup;

    public virtual bool IsPopupClose => _isPopupClose;

    public bool IsBlockOnClose => Time.Now < _blockedUntil;

    public override async Task Close()
    {
        // Has to be read before the base call, after which IsClosing no longer tells the first
        // close from a repeated one. A second Close during the first thus doesn't run the callback
        // again.
        var isFirst = !IsClosing;
        await base.Close();
        if (isFirst)
            _onCloseAction?.Invoke();
    }

    public virtual void OnClose() => Close().Forget();

    /// <summary>Called after every close, in this order; replaces earlier ones.</summary>
    public virtual void SetCloseCallback(params Action[] callbacks) => _onCloseAction = (Action?)Delegate.Combine(callbacks);

    public virtual void OnClickBackGround() => PopupExit.OnBackGround(this);

    public virtual void OnClickCloseButton() => PopupExit.OnCloseButton(this);

    protected override Task OnBeforeShow(T arg)
    {
        _blockedUntil = PopupExit.BlockFor(_blockOnCloseDuration);
        StartListening();
        return base.OnBeforeShow(arg);
    }

    protected override Task OnBeforeClose()
    {
        StopListening();
        return base.OnBeforeClose();
    }
}
