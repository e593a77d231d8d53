/*
 * Works out where the drawn area of the window may lie so that its frame, too, stays clear of the
 * task bar. Windows gives the monitor's free area and the window's outer edges, raylib the place
 * and size of the drawn area; the differences are the frame. The window must already be open,
 * since everything is asked by its handle.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarnel.Desktop;

/// <summary>Where Windows leaves room for the game's window.</summary>
internal static unsafe partial class WindowsDesktop
{
    private const uint Nearest = 2;

    /// <summary>What the task bar and the window's frame leave of its monitor.</summary>
    public static Rectangle FindRoom()
    {
        var window = (nint)Raylib.GetWindowHandle();
        // GetMonitorInfo fills the structure only if its size has been written into it beforehand.
        var monitor = new Monitor { Size = sizeof(Monitor) };
        _ = GetMonitorInfo(MonitorFromWindow(window, Nearest), &monitor);
        _ = GetWindowRect(window, out var outside);
        var inside = Raylib.GetWindowPosition();
        var free = monitor.Free;
        // With a frame of 8 at the left and 16 across both sides, a free area from 0 to 1920 gives
        // X 8 and width 1904.
        return new Rectangle(
            free.Left + inside.X - outside.Left,
            free.Top + inside.Y - outside.Top,
            free.Width - (outside.Width - Raylib.GetScreenWidth()),
            free.Height - (outside.Height - Raylib.GetScreenHeight()));
    }

    [LibraryImport("user32.dll")]
    private static partial nint MonitorFromWindow(nint window, uint otherwise);

    [LibraryImport("user32.dll", EntryPoint = "GetMonitorInfoW")]
    private static partial int GetMonitorInfo(nint monitor, Monitor* info);

    [LibraryImport("user32.dll")]
    private static partial int GetWindowRect(nint window, out Edges edges);

    private struct Edges
    {
        public int Left;
        public int Top;
        public int Right;
        public int Bottom;

        public readonly int Width => Right - Left;

        public readonly int Height => Bottom - Top;
    }

    /// <summary>
    /// Windows writes straight into this memory, so the fields must keep their order and types.
    /// </summary>
    private struct Monitor
    {
        public int Size;
        public Edges Whole;
        public Edges Free;
        public uint Flags;
    }
}
