using Quarnel.Engine.Animation;

namespace View;

/// <summary>A banner or panel of the battle's screen. It opens and closes on the battle's events and never stops the battle.</summary>
public partial class InGamePopupView : BattleElement
{
    private const float SecondsBeforeGivingWay = 0.8f;

    // For layouts to set.
    protected Animator _animator = null!;
    protected InGameEventType openInGameEventType;
    protected InGameEventType closeInGameEventType;

    /// <summary>Seconds of game time; with 0 it stays.</summary>
    protected float _closeDelay = 3f;
    protected string? _sound;

    private Routine? _delayedClose;

    public bool IsOpen => _animator.GetBool(IPopup.IsOpen);

    protected virtual void OnOpen(object[] args)
    {
        BattleSound.Play(_sound);
        _animator.SetBool(IPopup.IsOpen, true);
        _delayedClose?.Stop(); // that of the last opening would cut this one short
        if (_closeDelay > 0f)
            _delayedClose = StartRoutine(CloseInTime());
    }

    protected virtual void OnClose()
    {
        _delayedClose?.Stop();
        _animator.SetBool(IPopup.IsOpen, false);
    }

    protected override void HandleEvent(InGameEventType type, object[] args)
    {
        if (type == openInGameEventType)
            OnOpen(args);
        else if (type == closeInGameEventType)
            OnClose();
    }

    /// <summary>A lesson stops the battle's time and speaks where banners stand: they give way to it.</summary>
    private IEnumerator<RoutineStep> CloseInTime()
    {
        var (end, readAt) = (Time.Now + _closeDelay, Time.RealNow + SecondsBeforeGivingWay);
        while (Time.Now < end && !(Time.RealNow >= readAt && GameSystem.UserData.Tutorial.IsPlayingTutorial))
            yield return RoutineStep.NextFrame;
        OnClose();
    }
}
