using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Quarnel.Desktop;

/// <summary>Milliseconds that have passed, and those of them in which this thread worked instead of waiting.</summary>
internal readonly partial record struct Cost(double Passed, double Worked)
{
    private const int LinuxThreadClock = 3;
    private const int MacThreadClock = 16;

    /// <summary>Only differences mean anything. Windows counts a thread's work too coarsely: there all time is work.</summary>
    public static Cost Now
    {
        get
        {
            var passed = Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
            if (OperatingSystem.IsWindows() || ReadClock(OperatingSystem.IsMacOS() ? MacThreadClock : LinuxThreadClock, out var time) != 0)
                return new Cost(passed, passed);
            return new Cost(passed, (time.Seconds * 1e3) + (time.Nanoseconds / 1e6));
        }
    }

    public static Cost operator +(Cost a, Cost b) => new(a.Passed + b.Passed, a.Worked + b.Worked);

    public static Cost operator -(Cost a, Cost b) => new(a.Passed - b.Passed, a.Worked - b.Worked);

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out ClockTime time);

    private readonly record struct ClockTime(long Seconds, long Nanoseconds);
}
