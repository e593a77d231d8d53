using System.Runtime.InteropServices;

namespace Quarnel.Desktop;

/// <summary>What Linux draws with when there is no graphics card.</summary>
internal static partial class SoftwareDriver
{
    private const int FewestCoresToSpareOne = 6;

    /// <summary>
    /// Before the window opens. The driver would take every core, and the game would have to share one with it in the middle of a
    /// frame. It draws as fast with one less. A player's own setting stays.
    /// </summary>
    public static void LeaveACoreToTheGame()
    {
        if (OperatingSystem.IsLinux() && Environment.ProcessorCount >= FewestCoresToSpareOne)
            _ = SetVariable("LP_NUM_THREADS", $"{Environment.ProcessorCount - 1}", replaces: 0);
    }

    // What .NET sets, native libraries don't see.
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int replaces);
}
