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
    private const int SupplyForWriting = 23;
    private const int WarmingStep = Megabyte / 4;
    private const int FramesPerWarmUp = 16;

    /// <summary>What a popup takes: a large model's picture, pages of the atlas.</summary>
    private static readonly int[] NextTextures = [5 * Megabyte, 5 * Megabyte, 4 * Megabyte, 2 * Megabyte, Megabyte];

    private static readonly nint[] Places = new nint[NextTextures.Length];
    private static Task _warming = Task.CompletedTask;
    private static int _framesToWarmUp;

    public static void KeepWhatIsFreed() => Try(static () =>
    {
        _ = SetOption(TrimThreshold, 256 * Megabyte);
        _ = SetOption(MapThreshold, 32 * Megabyte);
    });

    public static void GiveBackWhatIsFree() => Try(static () => _ = Trim(0));

    /// <summary>What was warm has been taken.</summary>
    public static void WarmUpSoon() => _framesToWarmUp = 0;

    /// <summary>
    /// Once a frame. In software a texture is plain memory, and the system takes longer to supply its pages than we take to paint them.
    /// This finds out where the next ones will lie, and lets another core ask for those pages. Their contents stay as they are.
    /// </summary>
    public static void WarmUp()
    {
        if (!OperatingSystem.IsLinux() || --_framesToWarmUp > 0 || !_warming.IsCompleted)
            return;
        _framesToWarmUp = FramesPerWarmUp;
        for (var i = 0; i < NextTextures.Length; i++)
            Places[i] = Marshal.AllocHGlobal(NextTextures[i]);
        foreach (var place in Places)
            Marshal.FreeHGlobal(place);
        _warming = Task.Run(static () =>
        {
            for (var i = 0; i < Places.Length; i++)
            {
                // In steps: meanwhile no other thread gets memory. An old system refuses, which does no harm.
                for (var at = 0; at < NextTextures[i]; at += WarmingStep)
                    _ = Advise((Places[i] + at) & -Environment.SystemPageSize, WarmingStep, SupplyForWriting);
            }
        });
    }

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

    [LibraryImport("libc", EntryPoint = "madvise")]
    private static partial int Advise(nint start, nuint length, int advice);
}
