using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarnel.Desktop;

/// <summary>Opens the window. Where that fails raylib warns and then crashes, so its warning is the last moment to say why.</summary>
internal static unsafe partial class WindowOpening
{
    private const string Lack = "No window can be opened: Quarnel needs a screen and OpenGL 3.3";
    private const uint ErrorSign = 0x10;
    private const float MostOfScreen = 0.9f;

    // Whatever the drawing driver of Windows, Linux or macOS complains of here, the library can't go on.
    private static readonly string[] Refusals = ["WGL: ", "GLX: ", "EGL: ", "NSGL: ", "Requested OpenGL", "Failed to initialize"];

    public static void Open(string title, int width, int height)
    {
        Raylib.SetTraceLogCallback(&Listen);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        if (!Raylib.IsWindowReady())
            throw new PlatformNotSupportedException(Lack);
        if (!OperatingSystem.IsMacOS()) // there a window's size counts in points, whatever the screen
            Enlarge(new Vector2(width, height));

        // To compose words that no field here takes, a Korean or Japanese keyboard would keep letters and Space to itself.
        if (OperatingSystem.IsWindows())
            _ = ImmAssociateContext((nint)Raylib.GetWindowHandle(), 0);
    }

    /// <summary>On a dense screen so many pixels are only a stamp.</summary>
    private static void Enlarge(Vector2 size)
    {
        var screen = Raylib.GetCurrentMonitor();
        var whole = new Vector2(Raylib.GetMonitorWidth(screen), Raylib.GetMonitorHeight(screen));
        var room = MostOfScreen * whole / size;
        var scale = Math.Min(Raylib.GetWindowScaleDPI().X, Math.Min(room.X, room.Y));
        if (scale <= 1f)
            return;
        var corner = Raylib.GetMonitorPosition(screen) + ((whole - (size * scale)) / 2f);
        Raylib.SetWindowSize((int)(size.X * scale), (int)(size.Y * scale));
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Listen(int level, sbyte* format, sbyte* values)
    {
        var line = Logging.GetLogMessage((nint)format, (nint)values);
        Engine.Log.Warning(line);
        if (!Refusals.Any(line.Contains))
            return;
        Engine.Log.Error(Lack);
        if (OperatingSystem.IsWindows()) // there the game has no console
            _ = MessageBox(0, Lack, "Quarnel", ErrorSign);
        Environment.Exit(1);
    }

    [LibraryImport("imm32.dll")]
    private static partial nint ImmAssociateContext(nint window, nint context);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
