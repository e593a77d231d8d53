using System.Runtime.InteropServices;

namespace Quarnel.Desktop;

/// <summary>Windows remembers of each button whether it went down since it was last asked.</summary>
internal sealed partial class WindowsPresses : IPresses
{
    private const int WentDown = 1;
    private const int AreSwapped = 23;

    // Of the buttons as they lie on the mouse: a left-handed player's clicks come from the right one.
    private static readonly int[] Keys = GetSystemMetrics(AreSwapped) == 0 ? [0, 1, 4, 2] : [0, 2, 4, 1];

    public void Count(int[] presses)
    {
        for (var button = 1; button < Keys.Length; button++)
            presses[button] += GetAsyncKeyState(Keys[button]) & WentDown;
    }

    [LibraryImport("user32.dll")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("user32.dll")]
    private static partial int GetSystemMetrics(int what);
}
