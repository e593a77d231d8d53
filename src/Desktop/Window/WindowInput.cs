using Quarnel.Engine;
using Raylib_cs;

namespace Quarnel.Desktop;

/// <summary>Tells the engine what happened to mouse, keys and focus since the last frame.</summary>
internal sealed class WindowInput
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

    /// <summary>So soon after a shortcut's keys are let go the keyboard is back. Who locks the screen keeps it.</summary>
    private const double ShortcutSeconds = 1;

    private readonly QuickClicks _quickClicks =
        new(OperatingSystem.IsWindows() ? new WindowsPresses() : OperatingSystem.IsMacOS() ? new MacPresses() : new LinuxEvents());

    private System.Numerics.Vector2? _mouse;
    private bool _hadFocus;
    private double _focusTime;

    /// <summary>In this frame; <see cref="Input.HasFocus"/> follows once the engine takes the events.</summary>
    public bool IsFocusLost { get; private set; }

    public void Report()
    {
        ReportFocus();
        ReportMouse();
        // Where pictures are few, Alt+Enter may be over within one: then the engine still holds the Alt of the last.
        var isAltDown = Input.IsDown(Key.Alt) || Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt);
        foreach (var (board, key) in Keys)
        {
            if (Raylib.IsKeyPressed(board) && !TryResize(board, isAltDown))
                Input.Post(InputEvent.Press(key));
            if (Raylib.IsKeyReleased(board))
                Input.Post(InputEvent.Release(key));
        }
        ReportQuickTaps(isAltDown);
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
        {
            if (letter <= char.MaxValue)
                Input.Post(InputEvent.Type((char)letter));
        }
    }

    /// <summary>Some keys mean the window, not the game: with Alt, Enter must not press the button under the focus.</summary>
    private static bool TryResize(KeyboardKey board, bool isAltDown)
    {
        if (board != KeyboardKey.F11 && !(isAltDown && board is KeyboardKey.Enter or KeyboardKey.KpEnter))
            return false;
        GameWindow.IsFullScreen = !GameWindow.IsFullScreen;
        return true;
    }

    private static IEnumerable<(KeyboardKey Board, Key Key)> Row(KeyboardKey first, Key from, Key to)
        => Enumerable.Range(0, to - from + 1).Select(i => (first + i, from + i));

    /// <summary>Keys that were pressed and let go since the last frame stand as if nothing had happened.</summary>
    private static void ReportQuickTaps(bool isAltDown)
    {
        for (var pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            var board = (KeyboardKey)pressed;
            isAltDown |= board is KeyboardKey.LeftAlt or KeyboardKey.RightAlt;
            if (Raylib.IsKeyPressed(board) || Raylib.IsKeyDown(board) || TryResize(board, isAltDown))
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
        var isKeyboardTaken = !hasFocus && _hadFocus && LinuxEvents.IsKeyboardTaken;
        if (hasFocus || (isKeyboardTaken && LinuxEvents.IsAnythingHeld()))
            _focusTime = Raylib.GetTime();
        hasFocus |= isKeyboardTaken && Raylib.GetTime() - _focusTime < ShortcutSeconds;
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
        // Linux tells just what this window got in this frame. Elsewhere a click may have been meant for another window, even one
        // that lies on top, or have come before the drag that now goes on.
        var isSure = OperatingSystem.IsLinux();
        if (isSure)
            _quickClicks.Read(); // then nothing has to wait a frame for the library's word
        var isOurs = isSure || (Input.HasFocus && Raylib.IsCursorOnScreen());
        var pointer = InterfaceSystem.Current.Pointer;
        var isDragging = !isSure && (hasMoved || pointer.Position != pointer.PressPosition);
        LinuxEvents.IsButtonHeld = false;
        foreach (var (button, key, number) in Buttons)
        {
            var isDown = (bool)Raylib.IsMouseButtonDown(button);
            var wasDown = isDown ? !Raylib.IsMouseButtonPressed(button) : (bool)Raylib.IsMouseButtonReleased(button);
            LinuxEvents.IsButtonHeld |= isDown;
            var missed = _quickClicks.TakeMissed(number, isDown && !wasDown);
            QuickClicks.Post(key, wasDown, isDown, isOurs ? missed : 0, isDragging);
        }
        var wheel = Raylib.GetMouseWheelMove();
        var missedNotches = _quickClicks.TakeMissed(WheelUp, wheel > 0f) - _quickClicks.TakeMissed(WheelDown, wheel < 0f);
        if (isOurs)
            wheel += missedNotches;
        if (wheel != 0f)
            Input.Post(InputEvent.Scroll(wheel));
    }
}
