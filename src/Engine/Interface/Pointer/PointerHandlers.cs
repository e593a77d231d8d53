namespace Quarnel.Engine;

// The components that want to know of the pointer. An event goes to the element under it or to the nearest parent with
// a handler for it. Code that presses a button by itself passes no record.

public interface IPointerDown
{
    void OnPointerDown(PointerEvent? pointer);
}

public interface IPointerUp
{
    void OnPointerUp(PointerEvent? pointer);
}

/// <summary>Pressed and released on the same element, without a drag in between.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent? pointer);
}

public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent? pointer);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent? pointer);
}

public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent? pointer);
}

/// <summary>Goes on wherever the pointer is, until it is released.</summary>
public interface IDrag
{
    /// <summary>Canvas units that a pressed pointer may stray before it drags. Until then it clicks.</summary>
    float Slack => 10f;

    void OnDrag(PointerEvent? pointer);
}

public interface IEndDrag
{
    void OnEndDrag(PointerEvent? pointer);
}

/// <summary>Something dragged was let go over this element.</summary>
public interface IDrop
{
    void OnDrop(PointerEvent? pointer);
}

public interface IScroll
{
    void OnScroll(PointerEvent? pointer);
}
