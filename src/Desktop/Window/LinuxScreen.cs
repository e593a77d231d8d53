using System.Runtime.InteropServices;

namespace Quarnel.Desktop;

/// <summary>
/// A way to the screen beside the window library's own. Held until the window is open it makes sure that there is a screen:
/// without one the library crashes instead of saying so, and a screen server may start afresh when its last visitor leaves.
/// </summary>
internal sealed partial class LinuxScreen : IDisposable
{
    public LinuxScreen()
    {
        if (!OperatingSystem.IsLinux())
            return;
        Handle = XOpenDisplay(0);
        if (Handle == 0)
        {
            throw new PlatformNotSupportedException(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is { Length: > 0 }
                ? "On Wayland Quarnel needs Xwayland: install the package xwayland, then log in anew"
                : "There is no screen to open a window on (DISPLAY)");
        }
    }

    /// <summary>0 on other systems.</summary>
    public nint Handle { get; }

    public void Dispose()
    {
        if (Handle != 0)
            _ = XCloseDisplay(Handle);
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint screen);
}
