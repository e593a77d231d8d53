/*
 * Plays a settable state on the animator while the button is at rest, and "Idle" from pointer down
 * to pointer up, driven entirely by the button's events.
 */
using Quarnel.Engine.Animation;

namespace View;

/// <summary>Moves while nobody presses it.</summary>
[CopiedAlong]
public sealed class CustomButtonIdleAnimation(Animator animation) : ICustomButtonEvents
{
    private const string Idle = "Idle";

    private readonly Animator _animation = animation;

    /// <summary>
    /// Until SetAnimation replaces it, press and release look alike; a name set before OnInitialize
    /// already plays there.
    /// </summary>
    private string _startAnimationName = Idle;

    /// <summary>Plays from the next release on.</summary>
    public void SetAnimation(string name) => _startAnimationName = name;

    public void OnInitialize(CustomButton button) => _animation.Play(_startAnimationName);

    public void OnChangeInteractable(bool isInteractable) { }

    public void OnPointerDown(PointerEvent? pointer) => _animation.Play(Idle);

    public void OnPointerUp(PointerEvent? pointer) => _animation.Play(_startAnimationName);

    public void OnPointerClick(PointerEvent? pointer) { }
}
