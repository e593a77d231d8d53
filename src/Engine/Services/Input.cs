using System.Numerics;

namespace Quarnel.Engine;

/// <summary>
/// Mouse, keys and focus as they stand in this frame. Whoever knows them (the window, a test, a script) posts events;
/// they take effect at the beginning of the next frame.
/// </summary>
public static class Input
{
    private static readonly Queue<InputEvent> Events = new();
    private static readonly bool[] DownKeys = new bool[Enum.GetValues<Key>().Length];
    private static readonly bool[] PressedKeys = new bool[DownKeys.Length];
    private static readonly bool[] ReleasedKeys = new bool[DownKeys.Length];

    /// <summary>Where the mouse is, in canvas units from the lower left corner of the picture.</summary>
    public static Vector2 PointerPosition { get; private set; }

    /// <summary>How far the mouse has moved since the last frame.</summary>
    public static Vector2 PointerMove { get; private set; }

    /// <summary>Notches of the wheel in this frame, away from the player is positive.</summary>
    public static float Wheel { get; private set; }

    /// <summary>What was typed in this frame.</summary>
    public static string Typed { get; private set; } = "";

    /// <summary>The left mouse button as a finger; none while nothing touches the screen.</summary>
    public static Touch? Touch
    {
        get
        {
            if (WentDown(Key.MouseLeft))
                return new Touch(PointerPosition, TouchPhase.Began);
            if (WentUp(Key.MouseLeft))
                return new Touch(PointerPosition, TouchPhase.Ended);
            if (!IsDown(Key.MouseLeft))
                return null;
            return new Touch(PointerPosition, PointerMove == Vector2.Zero ? TouchPhase.Stationary : TouchPhase.Moved);
        }
    }

    /// <summary>False while the player is in another window.</summary>
    public static bool HasFocus { get; private set; } = true;

    public static bool IsDown(Key key) => DownKeys[(int)key];

    public static bool WentDown(Key key) => PressedKeys[(int)key];

    public static bool WentUp(Key key) => ReleasedKeys[(int)key];

    public static void Post(InputEvent happened) => Events.Enqueue(happened);

    /// <summary>Presses and lets go, as a script or a test does it.</summary>
    public static void Tap(Key key)
    {
        Post(InputEvent.Press(key));
        Post(InputEvent.Release(key));
    }

    public static void Click(Vector2 point)
    {
        Post(InputEvent.Move(point));
        Tap(Key.MouseLeft);
    }

    internal static void Reset()
    {
        Events.Clear();
        Array.Clear(DownKeys);
        StartFrame();
        (PointerPosition, HasFocus) = (Vector2.Zero, true);
    }

    /// <summary>Takes the events since the last frame.</summary>
    internal static void Advance()
    {
        StartFrame();
        while (Events.TryPeek(out var next))
        {
            // A tap shorter than a frame must not be lost: its release waits for the next one.
            if (next.Kind == InputKind.Release && PressedKeys[(int)next.Key])
                break;
            var happened = Events.Dequeue();
            Take(happened);
            InterfaceSystem.Current.Pointer.Take(happened);
        }
    }

    private static void StartFrame()
    {
        Array.Clear(PressedKeys);
        Array.Clear(ReleasedKeys);
        (PointerMove, Wheel, Typed) = (Vector2.Zero, 0f, "");
    }

    private static void Take(InputEvent happened)
    {
        var key = (int)happened.Key;
        switch (happened.Kind)
        {
            case InputKind.Move:
                PointerMove += happened.Point - PointerPosition;
                PointerPosition = happened.Point;
                break;
            case InputKind.Press when !DownKeys[key]:
                DownKeys[key] = PressedKeys[key] = true;
                break;
            case InputKind.Release when DownKeys[key]:
                DownKeys[key] = false;
                ReleasedKeys[key] = true;
                break;
            case InputKind.Scroll:
                Wheel += happened.Point.Y;
                break;
            case InputKind.Type:
                Typed += happened.Letter;
                break;
            case InputKind.Focus or InputKind.Blur:
                HasFocus = happened.Kind == InputKind.Focus;
                break;
        }
    }
}
