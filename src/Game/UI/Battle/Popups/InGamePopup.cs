/*
 * Holds back a popup's opening until BattlePause.Begin completes and its closing until
 * BattlePause.End does, setting the open flag of an optional animator on the way.
 */
using Quarnel.Engine.Animation;

namespace View;

/// <summary>A popup that lets the battle come to rest before it opens.</summary>
public abstract class InGamePopup : CommonPopupView, IInGamePopup
{
    // For layouts to change.
    protected Animator? _animator;
    protected bool _isPauseGame = true;
    protected float _showPauseDuration = 0.5f;
    protected float _closePauseDuration = 0.5f;

    public bool IsPauseGame => _isPauseGame;

    protected override async Task OnBeforeShow()
    {
        Rect.Stretch();
        await BattlePause.Begin(this, _showPauseDuration);
        // IsClosing is read after the wait: a popup that began to close meanwhile isn't flagged
        // open.
        _animator?.SetBool(IPopup.IsOpen, !IsClosing);
        await base.OnBeforeShow();
    }

    protected override async Task OnBeforeClose()
    {
        _animator?.SetBool(IPopup.IsOpen, false);
        await BattlePause.End(this, _closePauseDuration);
        await base.OnBeforeClose();
    }
}
