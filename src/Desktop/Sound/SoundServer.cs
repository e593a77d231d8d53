namespace Quarnel.Desktop.Sound;

/// <summary>
/// The program through which all others are heard on Linux. An update or a crash starts it anew. Who was connected is told
/// nothing of that, and is heard no more.
/// </summary>
internal sealed class SoundServer
{
    private const int MillisecondsBetweenLooks = 1000;

    // Its first deed is to write down its number; it takes visitors a little later.
    private static readonly TimeSpan TimeToStart = TimeSpan.FromSeconds(2);

    private static readonly string Folder = Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/run", "pulse");
    private static readonly string NumberFile = Path.Combine(Folder, "pid");

    private DateTime _start = File.GetLastWriteTimeUtc(NumberFile);
    private long _nextLook;

    public static bool IsThere => File.Exists(Path.Combine(Folder, "native"));

    /// <summary>Whether another one has taken its place; says so once.</summary>
    public bool HasChanged()
    {
        if (!OperatingSystem.IsLinux() || Environment.TickCount64 < _nextLook)
            return false;
        _nextLook = Environment.TickCount64 + MillisecondsBetweenLooks;
        var start = File.GetLastWriteTimeUtc(NumberFile);
        if (start <= _start || DateTime.UtcNow - start < TimeToStart)
            return false;
        _start = start;
        return true;
    }
}
