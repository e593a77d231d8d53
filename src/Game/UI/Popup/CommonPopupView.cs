using Quarnel.Engine;

namespace View;

/// <summary>Base of popups without data: listed while shown, closed by the back key, and fed by the buses that it asks for.</summary>
public abstract class CommonPopupView : View, IPopup, IBusListener
{
    /// <summary>A layout may change these two.</summary>
    protected bool _isRegisterPopup = true;
    protected bool _isPopupClose = true;

    public virtual bool IsRegisterPopup => _isRegisterPopup;

    public virtual bool IsPopupClose => _isPopupClose;

    public virtual bool OnGameSystemEvent => false;

    public virtual bool OnInGameEvent => false;

    public virtual bool OnLobbyEvent => false;

    /// <summary>Asks the popup to close.</summary>
    public virtual void OnClose() => Close().Forget();

    /// <summary>The background was clicked.</summary>
    public virtual void OnClickBackGround() => OnClose();

    public virtual void OnClickCloseButton() => OnClose();

    public virtual void HandleGameSystemEvent(GameSystemEventType type, object[] args) { }

    public virtual void HandleInGameEvent(InGameEventType type, object[] args) { }

    public virtual void HandleLobbyEvent(LobbyEventType type, object[] args) { }

    protected override Task OnBeforeShow()
    {
        GameSystem.Event.Connect(this);
        return base.OnBeforeShow();
    }

    protected override Task OnBeforeClose()
    {
        GameSystem.Event.Disconnect(this);
        return base.OnBeforeClose();
    }

    protected override void OnDisable()
    {
        if (IsShown) // hidden, or gone with its scene: nobody closed it
            GameSystem.Event.Disconnect(this);
        base.OnDisable();
    }
}
