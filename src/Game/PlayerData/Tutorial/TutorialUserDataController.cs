namespace UserData;

/// <summary>Plays each tutorial once. The overlay itself marks it as cleared when it closes.</summary>
public sealed partial class TutorialUserDataController : BaseUserDataController<TutorialUserData>
{
    public TutorialType ClearTutorialTypes => _data.ClearTutorialTypes;

    /// <summary>The open overlay.</summary>
    public PopupTutorial? PopupTutorial { get; private set; }

    public bool IsPlayingTutorial => PopupTutorial != null;

    /// <summary>An overlay that went with its scene must not keep all later ones from playing.</summary>
    public override void Refresh()
    {
        base.Refresh();
        PopupTutorial = null;
    }

    /// <summary>All of them, when it names several.</summary>
    public bool IsClearedTutorial(TutorialType type) => (ClearTutorialTypes & type) == type;

    public void AddClearedTutorial(TutorialType type)
    {
        if (IsClearedTutorial(type))
            return;
        Report("add", type);
        _data.ClearTutorialTypes |= type;
        Save();
    }

    public void RemoveClearedTutorial(TutorialType type)
    {
        Report("remove", type);
        _data.ClearTutorialTypes &= ~type;
        Save();
    }

    /// <inheritdoc cref="PlayTutorial(TutorialArgument)"/>
    public bool PlayTutorial(TutorialType type, Action<PopupTutorial, TutorialPhase>? nextCallback = null, Action? finishCallback = null) =>
        PlayTutorial(new TutorialArgument(type, nextCallback, finishCallback));

    /// <summary>False when it is cleared or another is playing; then no callback is ever called.</summary>
    public bool PlayTutorial(TutorialArgument argument)
    {
        if (IsPlayingTutorial || IsClearedTutorial(argument.Type))
            return false;
        GameSystem.Popup.Get<PopupInGamePause>()?.Close().Forget();
        PopupTutorial = GameSystem.Popup.Spawn<PopupTutorial>(GameSystem.GetCurrentScene()?.PopupRoot_3);
        if (PopupTutorial == null)
            return false;
        PopupTutorial.Show(argument).Forget();
        Report("play", argument.Type);
        return true;
    }

    public void StopTutorial() => PopupTutorial?.OnClose();

    /// <summary>For the overlay, however it ends: the next one may begin.</summary>
    public void Forget(PopupTutorial overlay)
    {
        if (PopupTutorial == overlay)
            PopupTutorial = null;
    }

    private static void Report(string deed, TutorialType type) =>
        EventLog.SendEvent($"tutorial_{deed}_{Enum.GetName(type) ?? type.ToString("D")}");
}
