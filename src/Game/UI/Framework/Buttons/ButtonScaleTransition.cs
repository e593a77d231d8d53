namespace View;

/// <summary>Shrinks a little while it is pressed, also while the game stands still.</summary>
[CopiedAlong]
public sealed class ButtonScaleTransition : ICustomButtonEvents
{
    private Vector3 _originScale;
    private Transform? _trScaleTarget;

    /// <summary>What shrinks; the button itself unless a layout says otherwise.</summary>
    public Transform? Target { init => _trScaleTarget = value; }

    public float ScaleRatio { get; init; } = 0.95f;

    public float Duration { get; init; } = 0.1f;

    public void OnInitialize(CustomButton button)
    {
        _trScaleTarget ??= button.Transform;
        _originScale = _trScaleTarget.LocalScale;
    }

    public void OnChangeInteractable(bool isInteractable) { }

    public void OnPointerDown(PointerEvent? pointer) => ScaleTo(_originScale * ScaleRatio);

    public void OnPointerUp(PointerEvent? pointer) => ScaleTo(_originScale);

    public void OnPointerClick(PointerEvent? pointer) { }

    private void ScaleTo(Vector3 scale) => Tween.Scale(_trScaleTarget!, scale, Duration).InRealTime();
}
