namespace View;

/// <summary>How popups of all kinds answer to clicks beside their content.</summary>
internal static class PopupClick
{
    public static void OnBackGround(IPopup popup)
    {
        if (!CanClose(popup))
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

    private static bool CanClose(IPopup popup) => !popup.IsBlockOnClose && popup is not BaseView { IsClosing: true };
}
