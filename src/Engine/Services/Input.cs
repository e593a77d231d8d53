using System.Numerics;

namespace Quarnel.Engine;

public enum Key
{
    Escape,
    Enter,
    Space,
    Left,
    Right,
    Up,
    Down,
}

public enum TouchPhase
{
    Began = 0,
    Moved = 1,
    Stationary = 2,
    Ended = 3,
    Canceled = 4,
}

/// <summary>A finger on the screen, or the left mouse button.</summary>
/// <param name="Position">Pixels from the window's lower left corner.</param>
public readonly record struct Touch(Vector2 Position, TouchPhase Phase);

/// <summary>
/// What the player does, as it stands for the whole frame. Whoever owns the window reports it as it comes; tests and
/// scripts do the same.
/// </summary>
public static class Input
{
    private static readonly HashSet<Key> ReportedKeys = [];
    private static readonly HashSet<Key> PressedKeys = [];
    private static readonly Queue<bool> ReportedButtons = new();

    private static Vector2 _reportedPosition;
    private static bool _isHeld;

    /// <summary>The first finger; none while nothing touches the screen.</summary>
    public static Touch? Touch { get; private set; }

    public static Vector2 PointerPosition { get; private set; }

    /// <summary>Whether the key went down in this frame.</summary>
    public static bool WentDown(Key key) => PressedKeys.Contains(key);

    public static void ReportKey(Key key) => ReportedKeys.Add(key);

    public static void ReportPointer(Vector2 position) => _reportedPosition = position;

    public static void ReportButton(bool isDown) => ReportedButtons.Enqueue(isDown);

    /// <summary>Takes over what was reported since the last frame.</summary>
    internal static void BeginFrame()
    {
        PressedKeys.Clear();
        PressedKeys.UnionWith(ReportedKeys);
        ReportedKeys.Clear();

        var hasMoved = PointerPosition != _reportedPosition;
        PointerPosition = _reportedPosition;
        // One change a frame: a click that is over before the frame begins still begins and ends.
        if (ReportedButtons.TryDequeue(out var isDown) && isDown != _isHeld)
        {
            _isHeld = isDown;
            Touch = new Touch(PointerPosition, isDown ? TouchPhase.Began : TouchPhase.Ended);
        }
        else
        {
            Touch = _isHeld ? new Touch(PointerPosition, hasMoved ? TouchPhase.Moved : TouchPhase.Stationary) : null;
        }
    }

    internal static void Reset()
    {
        ReportedKeys.Clear();
        PressedKeys.Clear();
        ReportedButtons.Clear();
        (_isHeld, Touch) = (false, null);
    }
}
