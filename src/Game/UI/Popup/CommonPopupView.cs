/*
 * Sends clicks on the background and the close button through PopupExit, which reads
 * IsBlockOnClose and the closing state, and for the background also IsPopupClose, before it calls
 * OnClose.
 */
namespace View;

/// <summary>A popup without data.</summary>
public abstract class CommonPopupView : View, IPopup
{
    // For layouts to change.
    protected bool _isRegisterPopup = true;
    protected bool _isPopupClose = true;
    /// <summary>
    /// Added to the game time when a show begins: -1 puts the deadline a second into the past, so
    /// nothing is blocked, while 0.5 would hold closes off for half a second.
    /// </summary>
    protected float _blockOnCloseDuration = -1f;
    private double _blockedUntil;

    public virtual bool IsRegisterPopup => _isRegisterPopup;

    public virtual bool IsPopupClose => _isPopupClose;

    public bool IsBlockOnClose => Time.Now < _blockedUntil;

    public virtual void OnClose() => Close().Forget();

    public virtual void OnClickBackGround() => PopupExit.OnBackGround(this);

    public virtual void OnClickCloseButton() => PopupExit.OnCloseButton(this);

    protected override Task OnBeforeShow()
    {
        _blockedUntil = PopupExit.BlockFor(_blockOnCloseDuration);
        StartListening();
        return base.OnBeforeShow();
    }

    protected override Task OnBeforeClose()
    {
        StopListening();
        return base.OnBeforeClose();
    }
}
