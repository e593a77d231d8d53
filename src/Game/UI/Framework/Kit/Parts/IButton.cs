namespace Quarnel;

/// <summary>What can be pressed. The kit's looks ask it whether it reacts now.</summary>
public interface IButton
{
    bool Interactable { get; }

    void AddClickEvent(Action clicked);
}

/// <summary>A button that only calls one action, where no view's own button is needed.</summary>
[Element]
public sealed class PlainButton : Component, IButton, IPointerDown, IPointerClick
{
    public bool Interactable { get; set; } = true;

    public Action? Clicked { get; set; }

    public void AddClickEvent(Action clicked) => Clicked += clicked;

    void IPointerDown.OnPointerDown(PointerEvent? pointer) { }

    void IPointerClick.OnPointerClick(PointerEvent? pointer)
    {
        if (Interactable)
            Clicked?.Invoke();
    }
}
