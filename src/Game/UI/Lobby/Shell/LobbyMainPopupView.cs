namespace View.Lobby;

/// <summary>A screen of the lobby. While one is open, the lobby's own bars are out of the way.</summary>
public abstract class LobbyMainPopupView : CommonPopupView
{
    /// <summary>The bars come back while it fades.</summary>
    public override Task Close()
    {
        if (!IsClosing)
            GameSystem.LobbyEvent.DispatchEvent(LobbyEventType.ShowMainUi, this);
        return base.Close();
    }

    protected override async Task OnBeforeShow()
    {
        await base.OnBeforeShow();
        GameSystem.LobbyEvent.DispatchEvent(LobbyEventType.HideMainUi, this);
    }
}

/// <summary>A screen of the lobby that is shown with data. The lobby's bars come back when it has gone.</summary>
public abstract class LobbyMainPopupView<TParam> : CommonPopupView<TParam>
{
    public override async Task Close()
    {
        var isFirst = !IsClosing;
        await base.Close();
        if (isFirst && !HasShowBegun) // whoever heard of the close may have opened it again
            GameSystem.LobbyEvent.DispatchEvent(LobbyEventType.ShowMainUi, this);
    }

    protected override async Task OnBeforeShow(TParam arg)
    {
        await base.OnBeforeShow(arg);
        GameSystem.LobbyEvent.DispatchEvent(LobbyEventType.HideMainUi, this);
    }
}

/// <summary>A screen of the lobby that asks something. The lobby's bars come back when it has gone, with an answer or without.</summary>
public abstract class LobbyMainPopupView<TParam, TResult> : CommonPopupView<TParam, TResult>
{
    protected override async Task OnBeforeShow(TParam arg)
    {
        await base.OnBeforeShow(arg);
        GameSystem.LobbyEvent.DispatchEvent(LobbyEventType.HideMainUi, this);
    }

    protected override async Task EndUse()
    {
        await base.EndUse();
        GameSystem.LobbyEvent.DispatchEvent(LobbyEventType.ShowMainUi, this);
    }
}
