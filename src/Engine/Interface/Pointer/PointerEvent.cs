using System.Numerics;

namespace Quarnel.Engine;

/// <summary>What the pointer did, as its handlers learn it. One record lives through a whole gesture.</summary>
public sealed class PointerEvent
{
    /// <summary>The screen point it is at (<see cref="ScreenSpace"/>).</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>The way since the last event, in screen points.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Where the button went down.</summary>
    public Vector2 PressPosition { get; internal set; }

    /// <summary>The element under the pointer now.</summary>
    public GameObject? Hit { get; internal set; }

    /// <summary>The element that took the press, until it is released or a drag takes the gesture.</summary>
    public GameObject? Pressed { get; internal set; }

    /// <summary>The element that is being dragged.</summary>
    public GameObject? Dragged { get; internal set; }

    public bool IsDragging => Dragged != null;

    /// <summary>Notches of the wheel, up is positive.</summary>
    public float Scroll { get; internal set; }

    /// <summary>The position on the canvas that elements compare their own with.</summary>
    public Vector3 CanvasPosition => Canvas.PositionAt(Position);
}
