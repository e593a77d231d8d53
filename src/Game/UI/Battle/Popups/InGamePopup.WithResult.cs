using Quarnel.Engine.Animation;

namespace View;

/// <summary>A battle popup that asks something. Its opener goes on when the battle does.</summary>
public abstract class InGamePopup<TParam, TResult> : CommonPopupView<TParam, TResult>, IInGamePopup
{
    // For layouts to change.
    protected Animator? _animator;
    protected bool _isPauseGame = true;
    protected float _showPauseDuration = 0.5f;
    protected float _closePauseDuration = 0.5f;

    public bool IsPauseGame => _isPauseGame;

    /// <summary>For its own controls, which no close block holds back. The background and the close button don't come here.</summary>
    public new virtual void OnClose() => Close(default!).Forget();

    protected override async Task OnBeforeShow(TParam arg)
    {
        await base.OnBeforeShow(arg);
        Rect.Stretch();
        await BattlePause.Begin(this, _showPauseDuration);
        _animator?.SetBool(IPopup.IsOpen, !IsClosing);
    }

    protected override async Task OnBeforeClose()
    {
        _animator?.SetBool(IPopup.IsOpen, false);
        await BattlePause.End(this, _closePauseDuration);
        await base.OnBeforeClose();
    }
}
