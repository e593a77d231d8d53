using System.Runtime.InteropServices;

namespace Quarnel.Desktop;

/// <summary>Without a screen the window library crashes instead of saying so.</summary>
internal static partial class LinuxScreen
{
    public static void Check()
    {
        if (!OperatingSystem.IsLinux())
            return;
        var screen = XOpenDisplay(0);
        if (screen == 0)
            throw new PlatformNotSupportedException("There is no screen to open a window on (DISPLAY)");
        _ = XCloseDisplay(screen);
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint screen);
}
