using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarnel.Desktop;

/// <summary>Opens the window. Where that fails raylib warns and then crashes, so its warning is the last moment to say why.</summary>
internal static unsafe class WindowOpening
{
    private const string Lack = "No window can be opened: Quarnel needs a screen and OpenGL 3.3";

    public static void Open(string title, int width, int height)
    {
        Raylib.SetTraceLogCallback(&Listen);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        if (!Raylib.IsWindowReady())
            throw new PlatformNotSupportedException(Lack);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Listen(int level, sbyte* format, sbyte* values)
    {
        var line = Logging.GetLogMessage((nint)format, (nint)values);
        Engine.Log.Warning(line);
        if (!line.Contains("Failed to create context") && !line.Contains("Failed to initialize") && !line.Contains("not appear to support"))
            return;
        Engine.Log.Error(Lack);
        Environment.Exit(1);
    }
}
