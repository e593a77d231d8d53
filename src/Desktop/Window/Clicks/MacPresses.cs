/*
 * Asks the system for each button's running count and adds what it has grown by since the last
 * call.
 */
using System.Runtime.InteropServices;

namespace Quarnel.Desktop;

/// <summary>macOS counts the presses of each button.</summary>
internal sealed partial class MacPresses : IPresses
{
    private const int ThisSession = 0;

    private static readonly uint[] Events = [0, 1, 25, 3];

    /// <summary>
    /// Starts at zero, so the first Count adds the counters' whole past; QuickClicks throws that
    /// reading away in its constructor.
    /// </summary>
    private readonly uint[] _counts = new uint[Events.Length];

    public void Count(int[] presses)
    {
        for (var button = 1; button < Events.Length; button++)
        {
            var count = CGEventSourceCounterForEventType(ThisSession, Events[button]);
            presses[button] += (int)(count - _counts[button]);
            _counts[button] = count;
        }
    }

    [LibraryImport("/System/Library/Frameworks/ApplicationServices.framework/ApplicationServices")]
    private static partial uint CGEventSourceCounterForEventType(int source, uint kind);
}
