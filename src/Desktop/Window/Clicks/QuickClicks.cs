namespace Quarnel.Desktop;

/// <summary>
/// The window library only compares how the buttons stand from frame to frame: a click that begins and ends in between is
/// lost to it. Slow machines, touchpads and scripts click like that. So the system is asked for such clicks.
/// </summary>
internal sealed class QuickClicks : IDisposable
{
    private readonly IPresses _presses =
        OperatingSystem.IsWindows() ? new WindowsPresses() : OperatingSystem.IsMacOS() ? new MacPresses() : new LinuxPresses();

    // By button: those of this frame count in the next, since the window library may hear of them only then.
    private readonly int[] _newest = new int[6];
    private readonly int[] _untold = new int[6];

    public QuickClicks() => _presses.Count(new int[6]); // what came before the window is none of its business

    /// <summary>Reads what has happened; once a frame, before <see cref="TakeMissed"/>.</summary>
    public void Read()
    {
        for (var button = 0; button < _newest.Length; button++)
            _untold[button] = Math.Max(0, _untold[button] + _newest[button]);
        Array.Clear(_newest);
        _presses.Count(_newest);
    }

    /// <param name="button">1 left, 2 middle, 3 right; 4 and 5 the wheel up and down</param>
    /// <param name="isReported">whether the window library has told of a press in this frame</param>
    /// <returns>how many it has not told of</returns>
    public int TakeMissed(int button, bool isReported)
    {
        var missed = _untold[button] - (isReported ? 1 : 0);
        _untold[button] = Math.Min(0, missed);
        return Math.Max(0, missed);
    }

    public void Dispose() => (_presses as IDisposable)?.Dispose();
}
