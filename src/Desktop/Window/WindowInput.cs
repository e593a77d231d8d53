using Quarnel.Engine;
using Raylib_cs;

namespace Quarnel.Desktop;

/// <summary>Tells the engine what happened to mouse, keys and focus since the last frame.</summary>
internal sealed class WindowInput
{
    private static readonly (MouseButton Button, Key Key)[] Buttons =
    [
        (MouseButton.Left, Key.MouseLeft),
        (MouseButton.Right, Key.MouseRight),
        (MouseButton.Middle, Key.MouseMiddle),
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

    private System.Numerics.Vector2? _mouse;
    private bool _hadFocus;

    public void Report()
    {
        ReportFocus();
        ReportMouse();
        foreach (var (board, key) in Keys)
        {
            if (Raylib.IsKeyPressed(board))
                Input.Post(InputEvent.Press(key));
            if (Raylib.IsKeyReleased(board))
                Input.Post(InputEvent.Release(key));
        }
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
        {
            if (letter <= char.MaxValue)
                Input.Post(InputEvent.Type((char)letter));
        }
        if (WantsFullScreen())
            Raylib.ToggleBorderlessWindowed();
    }

    private static bool WantsFullScreen()
        => Raylib.IsKeyPressed(KeyboardKey.F11)
            || (Raylib.IsKeyPressed(KeyboardKey.Enter) && (Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt)));

    private static IEnumerable<(KeyboardKey Board, Key Key)> Row(KeyboardKey first, Key from, Key to)
        => Enumerable.Range(0, to - from + 1).Select(i => (first + i, from + i));

    private void ReportFocus()
    {
        // Where no window manager runs the focus never comes, and so can't be lost.
        var hasFocus = (bool)Raylib.IsWindowFocused();
        if (hasFocus != _hadFocus)
            Input.Post(InputEvent.Focus(hasFocus));
        _hadFocus = hasFocus;
    }

    private void ReportMouse()
    {
        var mouse = Raylib.GetMousePosition();
        if (mouse != _mouse)
        {
            // The first reading is no movement: a script may already lead the pointer.
            if (_mouse != null)
                Input.Post(InputEvent.Move(ScreenSpace.FromWindow(mouse)));
            _mouse = mouse;
        }
        foreach (var (button, key) in Buttons)
        {
            if (Raylib.IsMouseButtonPressed(button))
                Input.Post(InputEvent.Press(key));
            if (Raylib.IsMouseButtonReleased(button))
                Input.Post(InputEvent.Release(key));
        }
        var wheel = Raylib.GetMouseWheelMove();
        if (wheel != 0f)
            Input.Post(InputEvent.Scroll(wheel));
    }
}
