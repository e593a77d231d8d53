using System.Runtime.InteropServices;

namespace Quarnel.Desktop;

/// <summary>
/// Drawing in software takes and frees many megabytes in each frame. On Linux the C library gives them back to the system
/// every time and asks for them anew, which took half of the drawing thread's time.
/// </summary>
internal static partial class NativeMemory
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int Megabyte = 1 << 20;

    public static void KeepWhatIsFreed() => Try(static () =>
    {
        _ = SetOption(TrimThreshold, 256 * Megabyte);
        _ = SetOption(MapThreshold, 32 * Megabyte);
    });

    public static void GiveBackWhatIsFree() => Try(static () => _ = Trim(0));

    private static void Try(Action call)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            call();
        }
        catch (EntryPointNotFoundException)
        {
            // another C library, with habits of its own
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);
}
