using Quarnel.Engine;
using Raylib_cs;

namespace Quarnel.Desktop;

/// <summary>Tells the engine what happened to mouse, keys and focus since the last frame.</summary>
internal sealed class WindowInput : IDisposable
{
    // With their numbers on a Linux screen.
    private static readonly (MouseButton Button, Key Key, int Number)[] Buttons =
    [
        (MouseButton.Left, Key.MouseLeft, 1),
        (MouseButton.Right, Key.MouseRight, 3),
        (MouseButton.Middle, Key.MouseMiddle, 2),
    ];

    private static readonly (KeyboardKey Board, Key Key)[] Keys =
    [
        (KeyboardKey.Escape, Key.Escape),
        (KeyboardKey.Enter, Key.Enter),
        (KeyboardKey.KpEnter, Key.Enter),
        (KeyboardKey.Space, Key.Space),
        (KeyboardKey.Tab, Key.Tab),
        (KeyboardKey.Backspace, Key.Backspace),
        (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Home, Key.Home),
        (KeyboardKey.End, Key.End),
        (KeyboardKey.PageUp, Key.PageUp),
        (KeyboardKey.PageDown, Key.PageDown),
        (KeyboardKey.Left, Key.Left),
        (KeyboardKey.Right, Key.Right),
        (KeyboardKey.Up, Key.Up),
        (KeyboardKey.Down, Key.Down),
        (KeyboardKey.LeftShift, Key.Shift),
        (KeyboardKey.RightShift, Key.Shift),
        (KeyboardKey.LeftControl, Key.Control),
        (KeyboardKey.RightControl, Key.Control),
        (KeyboardKey.LeftAlt, Key.Alt),
        (KeyboardKey.RightAlt, Key.Alt),
        .. Row(KeyboardKey.A, Key.A, Key.Z),
        .. Row(KeyboardKey.Zero, Key.D0, Key.D9),
        .. Row(KeyboardKey.F1, Key.F1, Key.F12),
    ];

    private const int WheelUp = 4;
    private const int WheelDown = 5;

    /// <summary>Between two pictures. Who clicks more often is impatient with a game that stands still.</summary>
    private const int MostClicks = 2;

    private readonly QuickClicks _quickClicks = new();

    private System.Numerics.Vector2? _mouse;
    private bool _hadFocus;

    /// <summary>In this frame; <see cref="Input.HasFocus"/> follows once the engine takes the events.</summary>
    public bool IsFocusLost { get; private set; }

    public void Report()
    {
        ReportFocus();
        ReportMouse();
        foreach (var (board, key) in Keys)
        {
            if (Raylib.IsKeyPressed(board) && !TryResize(board))
                Input.Post(InputEvent.Press(key));
            if (Raylib.IsKeyReleased(board))
                Input.Post(InputEvent.Release(key));
        }
        ReportQuickTaps();
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
        {
            if (letter <= char.MaxValue)
                Input.Post(InputEvent.Type((char)letter));
        }
    }

    /// <summary>Some keys mean the window, not the game: with Alt, Enter must not press the button under the focus.</summary>
    private static bool TryResize(KeyboardKey board)
    {
        var isAltDown = Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt);
        if (board != KeyboardKey.F11 && !(isAltDown && board is KeyboardKey.Enter or KeyboardKey.KpEnter))
            return false;
        GameWindow.IsFullScreen = !GameWindow.IsFullScreen;
        return true;
    }

    private static IEnumerable<(KeyboardKey Board, Key Key)> Row(KeyboardKey first, Key from, Key to)
        => Enumerable.Range(0, to - from + 1).Select(i => (first + i, from + i));

    /// <summary>Keys that were pressed and let go since the last frame stand as if nothing had happened.</summary>
    private static void ReportQuickTaps()
    {
        for (var pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            var board = (KeyboardKey)pressed;
            if (Raylib.IsKeyPressed(board) || Raylib.IsKeyDown(board) || TryResize(board))
                continue;
            foreach (var (other, key) in Keys)
            {
                if (other == board)
                    Input.Tap(key);
            }
        }
    }

    private void ReportFocus()
    {
        // Where no window manager runs the focus never comes, and so can't be lost.
        var hasFocus = (bool)Raylib.IsWindowFocused();
        if (hasFocus != _hadFocus)
            Input.Post(InputEvent.Focus(hasFocus));
        (IsFocusLost, _hadFocus) = (_hadFocus && !hasFocus, hasFocus);
    }

    private void ReportMouse()
    {
        var mouse = Raylib.GetMousePosition();
        var hasMoved = mouse != _mouse;
        if (hasMoved)
        {
            // The first reading is no movement: a script may already lead the pointer.
            // On a dense screen the mouse counts points, the picture pixels.
            if (_mouse != null)
                Input.Post(InputEvent.Move(ScreenSpace.FromWindow(mouse * Raylib.GetRenderWidth() / Math.Max(1, Raylib.GetScreenWidth()))));
            _mouse = mouse;
        }
        _quickClicks.Read();
        var isOurs = Input.HasFocus && Raylib.IsCursorOnScreen(); // not what was meant for another window, even one that lies on top
        foreach (var (button, key, number) in Buttons)
        {
            var isPressed = (bool)Raylib.IsMouseButtonPressed(button);
            if (isPressed)
                Input.Post(InputEvent.Press(key));
            if (Raylib.IsMouseButtonReleased(button))
                Input.Post(InputEvent.Release(key));
            // While the button is held again a tap would let it go, and end what it drags.
            var missed = _quickClicks.TakeMissed(number, isPressed);
            var pointer = InterfaceSystem.Current.Pointer;
            for (var i = 0; i < Math.Min(missed, MostClicks) && isOurs; i++)
            {
                if (!Raylib.IsMouseButtonDown(button))
                    Input.Tap(key);
                else if (!isPressed && !hasMoved && pointer.Position == pointer.PressPosition)
                {
                    Input.Post(InputEvent.Release(key));
                    Input.Post(InputEvent.Press(key));
                }
            }
        }
        var wheel = Raylib.GetMouseWheelMove();
        var missedNotches = _quickClicks.TakeMissed(WheelUp, wheel > 0f) - _quickClicks.TakeMissed(WheelDown, wheel < 0f);
        if (isOurs)
            wheel += missedNotches;
        if (wheel != 0f)
            Input.Post(InputEvent.Scroll(wheel));
    }

    public void Dispose() => _quickClicks.Dispose();
}
