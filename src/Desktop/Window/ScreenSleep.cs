using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Quarnel.Desktop;

/// <summary>Keeps the screen on while the game runs: who watches his squad hold out may not touch the mouse for minutes.</summary>
internal static partial class ScreenSleep
{
    private const uint UntilChanged = 0x80000000;
    private const uint ScreenNeeded = 0x00000002;

    public static void Forbid()
    {
        // Outside Windows a small program holds the screen, and ends with this one. Which one is there is the desktop's affair.
        var game = Environment.ProcessId;
        if (OperatingSystem.IsWindows())
            _ = SetThreadExecutionState(UntilChanged | ScreenNeeded);
        else if (OperatingSystem.IsMacOS())
            Run($"caffeinate -d -w {game}");
        else
            Run($"gnome-session-inhibit --inhibit idle tail --pid={game} -f /dev/null & "
                + $"systemd-inhibit --what=idle --who=Quarnel tail --pid={game} -f /dev/null");
    }

    private static void Run(string commands)
        => Process.Start("/bin/sh", ["-c", $"exec >/dev/null 2>&1; {commands}"]).Dispose();

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint flags);
}
