using System.Runtime.InteropServices;

namespace Quarnel.Desktop;

/// <summary>
/// Makes sure that there is a screen: without one the window library crashes instead of saying so. Held until the window is
/// open, for a screen server may start afresh when its last visitor leaves.
/// </summary>
internal sealed partial class LinuxScreen : IDisposable
{
    private readonly nint _screen;

    public LinuxScreen()
    {
        if (!OperatingSystem.IsLinux())
            return;
        _screen = XOpenDisplay(0);
        if (_screen == 0)
            throw new PlatformNotSupportedException("There is no screen to open a window on (DISPLAY)");
    }

    public void Dispose()
    {
        if (_screen != 0)
            _ = XCloseDisplay(_screen);
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint screen);
}
