namespace View;

/// <summary>
/// How popups of all kinds are left. Esc and a click beside one are easily slips, so both ask the same:
/// <see cref="IPopup.IsPopupClose"/>. Where that is false, only the popup's own buttons close it.
/// </summary>
internal static class PopupExit
{
    public static void OnBackKey(BaseView popup)
    {
        if (MayLeave((IPopup)popup))
            popup.Close().Forget();
    }

    public static void OnBackGround(IPopup popup)
    {
        if (!MayLeave(popup))
            return;
        popup.OnClose();
        PlaySound();
    }

    public static void OnCloseButton(IPopup popup)
    {
        if (CanClose(popup))
            popup.OnClose();
    }

    public static void PlaySound() => SoundPlayerManger.Instance.PlayOneShotSFX("popup_close");

    /// <summary>Until when a popup that opens now ignores them, in game time.</summary>
    public static double BlockFor(float seconds) => Time.Now + seconds;

    private static bool MayLeave(IPopup popup)
        => CanClose(popup) && !(popup is IPresentation presentation && presentation.Hurry()) && popup.IsPopupClose;

    private static bool CanClose(IPopup popup) => !popup.IsBlockOnClose && popup is not BaseView { IsClosing: true };
}
