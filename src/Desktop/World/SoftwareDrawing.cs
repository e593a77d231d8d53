using System.Runtime.InteropServices;

namespace Quarnel.Desktop.World;

/// <summary>Where the processor draws in place of a graphics card.</summary>
internal static partial class SoftwareDrawing
{
    private static bool _canFlush = OperatingSystem.IsLinux();

    /// <summary>Lets the other cores begin with what was ordered so far, while this one goes on ordering.</summary>
    public static void BeginWithOrdered()
    {
        if (!_canFlush)
            return;
        try
        {
            Flush();
        }
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException)
        {
            _canFlush = false;
        }
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glFlush")]
    private static partial void Flush();
}
