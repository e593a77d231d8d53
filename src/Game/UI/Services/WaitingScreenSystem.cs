namespace InGame.System;

/// <summary>
/// Blocks the screen while anybody holds it. Who loads or saves sends <see cref="GameSystemEventType.ShowWaitingScreen"/>
/// with an object of its own, and later <see cref="GameSystemEventType.HideWaitingScreen"/> with the same one.
/// </summary>
public class WaitingScreenSystem : BaseSystem
{
    private readonly HashSet<object> _holdObjects = [];

    private PopupConnection? _waitingScreen;
    private bool isShowAwait;
    private bool isHideAwait;

    public override bool OnGameSystemEvent => true;

    private bool IsHeld => _holdObjects.Count > 0;

    public override Task Release()
    {
        Forget();
        return base.Release();
    }

    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        switch (type)
        {
            case GameSystemEventType.ShowWaitingScreen:
                ShowWaitingScreen(args[0]);
                break;
            case GameSystemEventType.HideWaitingScreen:
                HideWaitingScreen(args[0]);
                break;
            case GameSystemEventType.ClearWaitingScreen:
                ClearWaitingScreen();
                break;
        }
    }

    public void ShowWaitingScreen(object holdObject)
    {
        Log.Info($"WaitingScreen Show : {holdObject}, Count {_holdObjects.Count}");
        if (!_holdObjects.Add(holdObject))
            return;

        if (!_waitingScreen.IsAlive())
            _waitingScreen = GameSystem.Popup.GetOrSpawn<PopupConnection>(GameSystem.GetCurrentScene()?.PopupRoot_4);
        if (_waitingScreen == null || _waitingScreen.IsShown || isShowAwait)
            return;
        Log.Info("Show WaitingScreen");
        TogglePopupConnection(true).Forget();
    }

    public void HideWaitingScreen(object holdObject)
    {
        Log.Info($"WaitingScreen Hide : {holdObject}, Count {_holdObjects.Count}");
        _holdObjects.Remove(holdObject);
        if (IsHeld || !_waitingScreen.IsAlive() || !_waitingScreen.IsShown || isHideAwait)
            return;
        Log.Info("WaitingScreen start Hide");
        TogglePopupConnection(false).Forget();
        Log.Info("WaitingScreen end Hide");
    }

    /// <summary>Takes the screen down, whoever holds it.</summary>
    public void ClearWaitingScreen()
    {
        foreach (var _ in _holdObjects)
            EventLog.SendEvent("clear_waiting_screen_holdObject");
        Forget();
    }

    /// <summary>Shows or hides the popup when no other show or hide is under way.</summary>
    private async Task TogglePopupConnection(bool show)
    {
        while (isShowAwait || isHideAwait)
            await Wait.NextFrame();

        // Holders came and went while this waited; or the scene did, with its popup.
        var popup = _waitingScreen;
        if (show != IsHeld || !popup.IsAlive() || popup.IsShown == show)
            return;

        try
        {
            (isShowAwait, isHideAwait) = (show, !show);
            await (show ? popup.Show() : popup.Hide());
        }
        finally
        {
            if (popup == _waitingScreen)
                (isShowAwait, isHideAwait) = (false, false);
        }

        // The last holder may have left before the popup stood, or a new one come before it was gone.
        if (popup == _waitingScreen && show != IsHeld)
            await TogglePopupConnection(!show);
    }

    private void Forget()
    {
        if (_waitingScreen.IsAlive())
            _waitingScreen.OnClose();
        _waitingScreen = null;
        (isShowAwait, isHideAwait) = (false, false);
        _holdObjects.Clear();
    }
}
