/*
 * Shows the result of a lost battle and holds it open for three seconds of real time. OnBeforeShow
 * disables returnButton and fills the texts, then OnAfterShow starts the delay that enables it.
 * That one Interactable flag decides both IsPopupClose and ClosePopup. Closing hides the content,
 * starts the darkening without waiting for it and awaits the reward popup before the base close.
 */
namespace View;

/// <summary>The end of a lost defense battle. What was found until then is handed out when it closes.</summary>
public partial class PopupGameOver : InGamePopup<PopupGameOver.Argument, bool>
{
    private const float ActiveButtonDuration = 3f;

    /// <param name="playTime">Seconds.</param>
    public readonly record struct Argument(string stageName, float playTime, int killCount);

    public override bool IsPopupClose => CanClose;

    private bool CanClose => returnButton.Interactable;

    public void ClosePopup()
    {
        if (CanClose)
            Close(true).Forget();
        else
            Log.Info("Can't close popup");
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        returnButton.Interactable = false;
        _content.SetActive(true);
        _backdrop.SetActive(true);
        await base.OnBeforeShow(arg);
        if (IsClosing || !this.IsAlive())
            return;

        BattleEnd.Announce("defeat");
        stageNameText.Text = arg.stageName;
        // 3725 seconds are shown as 01:02:05.
        playTimeText.Text = $"{TimeSpan.FromSeconds(arg.playTime):hh\\:mm\\:ss}";
        killCountText.Text = $"{arg.killCount}";
    }

    protected override Task OnAfterShow(Argument arg)
    {
        // Counts real time, so a game clock that is slowed or stopped can't keep the button
        // locked.
        StartRoutine(GameSystem.Coroutine.CoDelaySecondsRealtime(ActiveButtonDuration, () => returnButton.Interactable = true));
        return Task.CompletedTask;
    }

    protected override async Task OnBeforeClose()
    {
        _content.SetActive(false); // the rewards take the stage
        BattleEnd.Darken(_backdrop).Forget();
        await GameSystem.UserData.ShowDefenseWorldRewardPopup();
        await base.OnBeforeClose();
    }
}
