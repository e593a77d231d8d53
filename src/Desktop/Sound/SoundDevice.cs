using System.Globalization;
using System.Runtime.InteropServices;
using Quarnel.Engine;
using Raylib_cs;

namespace Quarnel.Desktop.Sound;

/// <summary>Opens and closes the machine's sound device.</summary>
internal static partial class SoundDevice
{
    /// <summary>When the sound server has died, the library would wait for it forever, and the window never close.</summary>
    public const int MostMillisecondsToClose = 1000;

    // A third of a second read ahead: a slow frame must not tear the music.
    private const int StreamBufferSamples = 8192;

    private const int Nudge = 23; // SIGURG: nobody else minds it
    private const int MillisecondsBetweenNudges = 200;
    private const int MostNudges = 20;

    public static bool TryOpen()
    {
        if (Raylib.IsAudioDeviceReady())
            return false; // it is still being closed

        // A machine without sound is no fault.
        AlsaComplaints.Silence();
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Info("No sound device: the game goes on silently");
            return false;
        }
        Raylib.SetAudioStreamBufferSizeDefault(StreamBufferSamples);
        return true;
    }

    public static void Close()
    {
        if (!StartClosing().Join(MostMillisecondsToClose))
            Log.Info("The sound device doesn't answer any more");
    }

    /// <summary>On Linux, when the server has gone. It takes a while: nothing for the game's thread.</summary>
    public static bool TryReopen()
    {
        var closing = StartClosing();
        using var harmless = PosixSignalRegistration.Create((PosixSignal)Nudge, static _ => { });
        for (var tries = 0; !closing.Join(MillisecondsBetweenNudges); tries++)
        {
            if (tries == MostNudges)
                return false;
            NudgeThreads();
        }
        return TryOpen();
    }

    private static Thread StartClosing()
    {
        var closing = new Thread(Raylib.CloseAudioDevice) { IsBackground = true, Name = "Closes the sound device" };
        closing.Start();
        return closing;
    }

    /// <summary>The library's own thread waits for the server. Any signal interrupts that, and then it sees that it is to end.</summary>
    private static void NudgeThreads()
    {
        try
        {
            foreach (var thread in Directory.EnumerateDirectories("/proc/self/task"))
                _ = SendSignal(Environment.ProcessId, int.Parse(Path.GetFileName(thread), CultureInfo.InvariantCulture), Nudge);
        }
        catch (EntryPointNotFoundException)
        {
            // a system from before 2020: there the game stays silent
        }
    }

    [LibraryImport("libc", EntryPoint = "tgkill")]
    private static partial int SendSignal(int process, int thread, int signal);
}
