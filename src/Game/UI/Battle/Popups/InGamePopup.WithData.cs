using Quarnel.Engine.Animation;

namespace View;

/// <summary>A battle popup with data. While it is open nobody else can move the time scale.</summary>
public abstract class InGamePopup<TParam> : CommonPopupView<TParam>, IInGamePopup
{
    // For layouts to change.
    protected Animator? _animator;
    protected bool _isPauseGame = true;
    protected float _showPauseDuration = 0.5f;
    protected float _closePauseDuration = 0.5f;

    public bool IsPauseGame => _isPauseGame;

    protected override async Task OnBeforeShow(TParam arg)
    {
        await base.OnBeforeShow(arg);
        Rect.Stretch();
        await BattlePause.Begin(this, _showPauseDuration, holdsTime: true);
        _animator?.SetBool(IPopup.IsOpen, !IsClosing);
    }

    protected override async Task OnBeforeClose()
    {
        _animator?.SetBool(IPopup.IsOpen, false);
        await BattlePause.End(this, _closePauseDuration);
        await base.OnBeforeClose();
    }
}
