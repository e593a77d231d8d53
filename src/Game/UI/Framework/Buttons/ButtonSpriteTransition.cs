/*
 * Swaps one image's sprite as its button is pressed, released, enabled or disabled. OnInitialize
 * must come first, because it stores the button and the normal sprite that the other calls rely
 * on.
 */
namespace View;

/// <summary>Has other pictures while it is pressed and while it doesn't react.</summary>
[CopiedAlong]
public sealed class ButtonSpriteTransition(Image target, Sprite? pressedSprite, Sprite? disabledSprite) : ICustomButtonEvents
{
    private readonly Image _imgTarget = target;
    private readonly Sprite? _pressedSprite = pressedSprite;
    private readonly Sprite? _disabledSprite = disabledSprite;

    private Sprite? _originSprite;
    private CustomButton? _button;

    /// <summary>
    /// The sprite the image has at this moment is what release and enabling bring back.
    /// </summary>
    public void OnInitialize(CustomButton button) => (_button, _originSprite) = (button, _imgTarget.Sprite);

    public void OnChangeInteractable(bool isInteractable) => _imgTarget.Sprite = isInteractable ? _originSprite : _disabledSprite;

    public void OnPointerDown(PointerEvent? pointer) => ShowIfInteractable(_pressedSprite);

    public void OnPointerUp(PointerEvent? pointer) => ShowIfInteractable(_originSprite);

    public void OnPointerClick(PointerEvent? pointer) { }

    private void ShowIfInteractable(Sprite? sprite)
    {
        // A button disabled while held down keeps its disabled sprite on release.
        if (_button!.Interactable)
            _imgTarget.Sprite = sprite;
    }
}
