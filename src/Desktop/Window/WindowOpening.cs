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
            Fit(new Vector2(width, height));

        // To compose words that no field here takes, a Korean or Japanese keyboard would keep letters and Space to itself.
        if (OperatingSystem.IsWindows())
            _ = ImmAssociateContext((nint)Raylib.GetWindowHandle(), 0);
    }

    /// <summary>On a dense screen so many pixels are only a stamp, and on a small one they would lie under its panels.</summary>
    private static void Fit(Vector2 size)
    {
        if (FindRoom() is not { } room)
            return;
        var density = Math.Max(1f, Raylib.GetWindowScaleDPI().X);
        var scale = Math.Min(density, Math.Min(room.Width / size.X, room.Height / size.Y));
        size *= scale;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)(room.X + ((room.Width - size.X) / 2f)), (int)(room.Y + ((room.Height - size.Y) / 2f)));
    }

    /// <summary>Null on a bare screen: there nothing lies in the way, and pictures may be larger than it.</summary>
    private static Rectangle? FindRoom()
    {
        if (OperatingSystem.IsWindows())
            return WindowsDesktop.FindRoom();
        var manager = WindowManager.Await();
        return manager?.FindRoom();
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
