namespace Quarnel;

// A pause lies over the state that it found. What goes on in real time may change that state beneath it.
public abstract partial class InGameModeStage
{
    private const float PauseSeconds = 0.3f;
    private const float LoopSoundFadeSeconds = 1f;

    public override bool IsContinue => base.IsContinue || (IsPause && _oldState == InGameModeState.Continue);

    /// <summary>The player himself has stopped the battle: nothing counts down, and nothing opens over his pause.</summary>
    public bool IsHeldByPlayer => !IsOver && GameSystem.Popup.Has<PopupInGamePause>();

    /// <summary>He aims, or has pressed what he is about to aim. Between two fights there is nothing to order.</summary>
    private bool IsHandBusy => IsPlay && (BulletTime.IsPlayersAim || Input.IsDown(Key.MouseLeft));

    /// <summary>Time only eases to a stop, so something may fall due in a pause. An order that he is giving would be lost.</summary>
    public async Task WaitForPlayer() => await Wait.Until(() => !IsHeldByPlayer && !IsHandBusy, SceneExitToken).Quietly();

    /// <summary>Only the end of the battle breaks a pause; any other state waits beneath it.</summary>
    public override bool SetState(InGameModeState state)
    {
        if (!IsPause || state is InGameModeState.Pause or InGameModeState.GameOver or InGameModeState.GameClear)
            return base.SetState(state);
        Log.Info($"SetState : {_currentState} -> {state}");
        var isChange = _oldState != state;
        _oldState = state;
        return isChange;
    }

    public override void OnPauseGame(bool isPause, float duration)
    {
        if (isPause)
            Pause(duration);
        else if (IsPause)
            Resume(duration);
    }

    protected virtual void HandleGamePause(object[] args) =>
        OnPauseGame((bool)args[0], args is [_, float duration] ? duration : PauseSeconds);

    private void Pause(float duration)
    {
        if (!SetState(InGameModeState.Pause))
            return;
        BulletTime.BulletTimeEnd();
        SetInputAllActive(false);
        GameSystem.TimeScale.SetTimeScale(0f, duration);
        SoundPlayerManger.Instance.FadeOutLoopSound(LoopSoundFadeSeconds, 0f);
    }

    private void Resume(float duration)
    {
        if (_oldState == InGameModeState.Pause)
        {
            Log.Error("Pause State Error");
            _oldState = InGameModeState.Play;
        }
        base.SetState(_oldState);
        SetInputAllActive(true);
        LetTimeRun(duration);
    }

    private void LetTimeRun(float duration)
    {
        GameSystem.TimeScale.SetTimeScale(1f, duration);
        SoundPlayerManger.Instance.FadeInLoopSound(LoopSoundFadeSeconds, 1f);
    }
}
