/*
 * Gives popups that return a result their common life: each show sets a blocked time and starts
 * listening, and closing stops it. Clicks on background and close button go to PopupExit, while
 * OnClose checks the block itself.
 */
namespace View;

/// <summary>A popup that asks something.</summary>
public abstract class CommonPopupView<TParam, TResult> : View<TParam, TResult>, IPopup
{
    // For layouts to change.
    protected bool _isRegisterPopup = true;
    protected bool _isPopupClose = true;
    protected float _blockOnCloseDuration = -1f;
    private double _blockedUntil;

    public virtual bool IsRegisterPopup => _isRegisterPopup;

    public virtual bool IsPopupClose => _isPopupClose;

    public bool IsBlockOnClose => Time.Now < _blockedUntil;

    /// <summary>By its own controls: with a result, though an empty one.</summary>
    public virtual void OnClose()
    {
        // During the block the call is dropped and the popup stays open. Afterwards the caller
        // gets the type's default, such as null for a class or false for a bool.
        if (!IsBlockOnClose)
            Close(default!).Forget();
    }

    public virtual void OnClickBackGround() => PopupExit.OnBackGround(this);

    public virtual void OnClickCloseButton() => PopupExit.OnCloseButton(this);

    protected override Task OnBeforeShow(TParam arg)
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
