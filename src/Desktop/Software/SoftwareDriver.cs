using System.Runtime.InteropServices;

namespace Quarnel.Desktop;

/// <summary>What Linux draws with when there is no graphics card.</summary>
public static partial class SoftwareDriver
{
    private const int FewestCoresToSpareSome = 6;

    /// <summary>
    /// Before the window opens, and before another thread begins: one that reads the environment while it changes can crash.
    /// A player's own settings stay.
    /// </summary>
    public static void ShareTheCores()
    {
        if (!OperatingSystem.IsLinux())
            return;

        // The driver would work on every corner of every model within our own calls: in a crowd that takes longer than a frame should.
        var hasThread = !HasCard();
        if (hasThread)
        {
            Set("mesa_glthread", "true");
            Set("mesa_glthread_driver", "true"); // newer ones tell the console when the line above differs from this default
            Set("MESA_DEBUG", "silent"); // or it tells the console of the lines above
        }

        // It would also paint on every core, and then the game has to share one in the middle of a frame. It is as fast without that.
        if (Environment.ProcessorCount >= FewestCoresToSpareSome)
            Set("LP_NUM_THREADS", $"{Environment.ProcessorCount - (hasThread ? 2 : 1)}");
    }

    private static bool HasCard() => Directory.Exists("/dev/dri") || File.Exists("/dev/nvidiactl");

    private static void Set(string name, string value) => _ = SetVariable(name, value, replaces: 0);

    // What .NET sets, native libraries don't see.
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int replaces);
}
