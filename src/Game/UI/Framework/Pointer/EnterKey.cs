namespace Quarnel;

/// <summary>Enter and Space do what a click here would, while the keyboard is at no button.</summary>
[Element]
public sealed class EnterKey : Component
{
    protected override void OnUpdate()
    {
        if (!KeyboardFocus.IsOnButton && (Input.WentDown(Key.Enter) || Input.WentDown(Key.Space)))
            KeyboardFocus.PressAt(Rect);
    }
}
