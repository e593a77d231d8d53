namespace View;

/// <summary>What the screen of every battle has. It belongs to its scene; each mode's own adds the rest.</summary>
public abstract partial class InGameView : View
{
    protected const float FadeSeconds = 0.5f;
    private const float TutorialPauseSeconds = 0.3f;

    private Tween? _tween;
    private bool _isReadyStage;

    public DeplyingForWaveView DeplyingForWaveView => _deplyingForWaveView;

    public SkillUsingInfoView SkillUsingInfoView => _skillUsingInfoView;

    public TroopInfoViewContainer TroopInfoViewContainer => _troopInfoViewContainer;

    public InGameInfoView InGameInfoView => _inGameInfoView;

    /// <summary>What fades away while somebody talks.</summary>
    public IReadOnlyList<ElementGroup> MainGroups => [_mainGroup];

    /// <summary>Black over everything, for the scene to fade.</summary>
    public virtual Image FadeImage => _fadeImage;

    public void OnClickPause()
    {
        if (GameSystem.Popup.GetPopupCount() == 0 && GameSystem.InGameModeBase is not { IsEnd: true })
            GameSystem.Popup.Spawn<PopupInGamePause>()?.Show().Forget();
    }

    public void SetActiveDeployingMsg(bool isActive) => Fade(ref _tween, _systemDeployingCanvasGroup, isActive ? 1f : 0f);

    /// <summary>For tutorials: after so many seconds of game time, and after all that is open by then.</summary>
    /// <returns>false when the battle is over</returns>
    public async Task<bool> WaitForQuietScreen(float seconds) =>
        !await Wait.Seconds(seconds, DestroyToken).Quietly()
        && !await Wait.Until(() => GameSystem.Popup.GetPopupCount() == 0, DestroyToken).Quietly()
        && GameSystem.InGameModeBase is { IsEnd: false };

    public override void HandleInGameEvent(InGameEventType type, object[] args)
    {
        switch (type)
        {
            case InGameEventType.SceneLoaded:
                _fastForwardButtonView.Show().Forget();
                break;
            case InGameEventType.BeforeClearStage:
                CheckTutorialInGameClearStage().Forget();
                break;
            case InGameEventType.ReadStage when !_isReadyStage:
            case InGameEventType.NextWave when _isReadyStage:
                OnChangeReadyStage(_isReadyStage = !_isReadyStage);
                break;
            case InGameEventType.BulletTimeStart or InGameEventType.BulletTimeEnd when _isReadyStage:
                SetActiveDeployingMsg(type == InGameEventType.BulletTimeEnd);
                break;
        }
    }

    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        if (type == GameSystemEventType.BackButtonClicked && args is [false]) // it has closed no popup
            OnClickPause();
    }

    protected static void Fade(ref Tween? running, ElementGroup group, float alpha)
    {
        running?.Kill();
        running = Tween.Value(group.Alpha, alpha, FadeSeconds, group.FadeTo, group).InRealTime();
    }

    /// <summary>The player begins to place the squad, or the first wave ends that.</summary>
    protected virtual void OnChangeReadyStage(bool isReady) => SetActiveDeployingMsg(isReady);

    /// <summary>The battle stops for the tutorial of the first cleared stage, or goes on after it.</summary>
    protected virtual void OnClearStageTutorial(bool isRunning) => GameSystem.InGameModeBase?.SetInputAllActive(!isRunning);

    protected override void OnCreate()
    {
        base.OnCreate();
        GameSystem.InGameEvent.AddListener(HandleInGameEvent);
        GameSystem.GameSystemEvent.AddListener(HandleGameSystemEvent);
    }

    protected override void OnDestroy()
    {
        if (GameSystem.IsCreated)
        {
            GameSystem.InGameEvent.RemoveListener(HandleInGameEvent);
            GameSystem.GameSystemEvent.RemoveListener(HandleGameSystemEvent);
        }
        base.OnDestroy();
    }

    private async Task CheckTutorialInGameClearStage()
    {
        var tutorial = GameSystem.UserData.Tutorial;
        if (tutorial.IsClearedTutorial(TutorialType.InGameClearStage))
            return;
        OnClearStageTutorial(isRunning: true);
        if (!await WaitForQuietScreen(TutorialPauseSeconds))
            return;
        GameSystem.TimeScale.SetTimeScale(0f, TutorialPauseSeconds);
        if (!tutorial.PlayTutorial(TutorialType.InGameClearStage, finishCallback: GoOn))
            GoOn(); // or nobody would start the time again

        void GoOn()
        {
            GameSystem.TimeScale.SetTimeScale(1f, TutorialPauseSeconds);
            OnClearStageTutorial(isRunning: false);
        }
    }
}
