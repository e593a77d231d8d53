namespace View;

/// <summary>A battle is never lost by one click: "Give up" lies beside "Resume".</summary>
public static class GiveUpQuestion
{
    /// <param name="question">says what he keeps</param>
    public static void Ask(Action giveUp, string question = "give_up_ask") => GameSystem.Instance.Popup.GetOrSpawn<PopupAlert>()?.Show(new PopupAlert.Param
    {
        Title = LocalizationManager.L("give_up"),
        Message = LocalizationManager.L(question),
        ConfirmButtonName = LocalizationManager.L("give_up"),
        OnClickConfirm = giveUp,
        OnClickCancel = static () => { },
    }).Forget();
}
