namespace View;

/// <summary>A popup of the battle.</summary>
public interface IInGamePopup : IPopup
{
    /// <summary>Whether the battle stands still while it is open.</summary>
    bool IsPauseGame { get; }
}

/// <summary>How the battle's popups of all kinds stop it and let it go on.</summary>
internal static class BattlePause
{
    /// <summary>Ends when the battle has come to rest.</summary>
    /// <param name="holdsTime">Nobody else may move the time scale until <see cref="End"/>.</param>
    public static async Task Begin(BaseView popup, float seconds, bool holdsTime = false)
    {
        if (popup is not IInGamePopup { IsPauseGame: true })
            return;

        if (popup is IPopup { IsPopupClose: false }) // it wants an answer
            popup.Object.GetOrAdd<FirstLook>();
        popup.GameSystem.InGameEvent.DispatchEvent(InGameEventType.GamePause, true, seconds);
        if (holdsTime) // only now, or it would refuse the pause itself
            popup.GameSystem.TimeScale.SetLock(popup);
        await Wait.RealSeconds(seconds, popup.DestroyToken).Quietly();
    }

    /// <summary>Ends when the battle runs again. The last popup that closes lets it.</summary>
    public static async Task End(BaseView popup, float seconds)
    {
        if (popup is not IInGamePopup { IsPauseGame: true } || !popup.IsAlive())
            return;

        var system = popup.GameSystem;
        system.TimeScale.SetUnlock(popup);
        if (!system.Popup.Has<IInGamePopup>(static other => other.IsPauseGame))
            system.InGameEvent.DispatchEvent(InGameEventType.GamePause, false, seconds);
        await Wait.RealSeconds(seconds, popup.DestroyToken).Quietly();
    }
}
