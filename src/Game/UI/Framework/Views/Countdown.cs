namespace View;

/// <summary>
/// The one timer of a view that shows how much time is left. It goes by the calendar's clock, so it stays true when the machine
/// has slept, and it rests while its object is off.
/// </summary>
[Element]
public sealed class Countdown : Component
{
    private double _setAt;
    private double _dueAt;
    private Action? _redraw;

    /// <summary>Calls once, when the largest unit of that time changes. Replaces the call that was waiting.</summary>
    /// <param name="inHours">False for texts that count long times in minutes.</param>
    public void Set(double secondsLeft, Action redraw, bool inHours = true)
    {
        var unit = secondsLeft switch
        {
            >= TimeSpan.SecondsPerHour when inHours => TimeSpan.SecondsPerHour,
            >= TimeSpan.SecondsPerMinute => TimeSpan.SecondsPerMinute,
            _ => 1,
        };
        _setAt = Utility.GetTime();
        (_dueAt, _redraw) = (_setAt + (Math.Max(secondsLeft, 0) % unit), redraw);
    }

    /// <summary>Calls now, and whenever a new day may have begun.</summary>
    public void FollowDays(Action redraw)
    {
        redraw();
        Set(Utility.GetTimeUntilNextDay().TotalSeconds, () => FollowDays(redraw));
    }

    public void Stop() => _redraw = null;

    protected override void OnUpdate()
    {
        var now = Utility.GetTime();
        if (_redraw is not { } redraw || (now >= _setAt && now <= _dueAt))
            return;
        _redraw = null;
        redraw();
    }
}
