namespace Quarnel.Desktop;

/// <summary>
/// The window library only compares how the buttons stand from frame to frame: a click that begins and ends in between is
/// lost to it. Slow machines, touchpads and scripts click like that. So the system is asked for such clicks.
/// </summary>
internal sealed class QuickClicks : IDisposable
{
    private readonly IPresses _presses =
        OperatingSystem.IsWindows() ? new WindowsPresses() : OperatingSystem.IsMacOS() ? new MacPresses() : new LinuxPresses();

    // By button: those of the frame before are judged, since the window library may hear of the newest only later.
    private readonly bool[] _wasPressed = new bool[4];
    private readonly bool[] _wasReported = new bool[4];
    private readonly bool[] _isPressed = new bool[4];

    public QuickClicks() => _presses.Note(new bool[4]); // what came before the window is none of its business

    /// <summary>Reads what has happened; once a frame, before <see cref="WasMissed"/>.</summary>
    public void Read()
    {
        _isPressed.CopyTo(_wasPressed, 0);
        Array.Clear(_isPressed);
        _presses.Note(_isPressed);
    }

    /// <param name="button">1 left, 2 middle, 3 right.</param>
    /// <param name="isReported">Whether the window library has told of a press in this frame.</param>
    public bool WasMissed(int button, bool isReported)
    {
        var isMissed = _wasPressed[button] && !_wasReported[button] && !isReported;
        _wasReported[button] = isReported;
        return isMissed;
    }

    public void Dispose() => (_presses as IDisposable)?.Dispose();
}
