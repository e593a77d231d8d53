namespace View;

/// <summary>A battle is never lost by one click: "Give up" lies beside "Resume".</summary>
public static class GiveUpQuestion
{
    public static void Ask(Action giveUp) => GameSystem.Instance.Popup.GetOrSpawn<PopupAlert>()?.Show(new PopupAlert.Param
    {
        Title = LocalizationManager.L("give_up"),
        Message = LocalizationManager.L("give_up_ask"),
        ConfirmButtonName = LocalizationManager.L("give_up"),
        OnClickConfirm = giveUp,
        OnClickCancel = static () => { },
    }).Forget();
}
