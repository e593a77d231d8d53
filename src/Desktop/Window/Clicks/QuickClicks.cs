using Quarnel.Engine;

namespace Quarnel.Desktop;

/// <summary>
/// The window library only compares how the buttons stand from frame to frame: a click that begins and ends in between is
/// lost to it. Slow machines, touchpads and scripts click like that. So the system is asked for such clicks.
/// </summary>
public sealed class QuickClicks
{
    /// <summary>Between two pictures. Who clicks more often is impatient with a game that stands still.</summary>
    private const int MostClicks = 2;

    private readonly IPresses _presses;

    // By button: what was read last counts from the next time on, since the window library may hear of it only then.
    private readonly int[] _newest = new int[6];
    private readonly int[] _untold = new int[6];

    public QuickClicks(IPresses presses)
    {
        _presses = presses;
        _presses.Count(new int[6]); // what came before the window is none of its business
    }

    /// <summary>Posts what became of a button since the last frame.</summary>
    public static void Post(Key button, bool wasDown, bool isDown, int missed, bool isDragging)
    {
        if (wasDown && !isDown)
            Input.Post(InputEvent.Release(button));
        for (var i = 0; i < Math.Min(missed, MostClicks); i++)
        {
            if (!wasDown || !isDown)
            {
                Input.Tap(button);
            }
            else if (!isDragging) // or what is dragged would fall
            {
                Input.Post(InputEvent.Release(button));
                Input.Post(InputEvent.Press(button));
            }
        }
        if (isDown && !wasDown)
            Input.Post(InputEvent.Press(button));
    }

    /// <summary>Reads what has happened; at least once a frame, before <see cref="TakeMissed"/>.</summary>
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
}
