/*
 * Keeps a timetable of parts, each with its start in seconds, and plays it with one tween whose
 * value is the time gone by. The chained methods only add entries and move two marks, the start of
 * the last part and the end of all so far. Run sorts the entries, begins each when it is due and
 * returns the tween that stands for the whole.
 */
namespace Quarnel.Engine;

/// <summary>Motions one after another or together. Each begins when its turn comes.</summary>
public sealed class TweenSequence(object? target = null)
{
    private readonly List<(float Start, float Length, Func<Tween>? Begin, Action? Call)> _parts = [];
    private float _lastStart;
    private float _end;
    private bool _isRealTime;

    /// <summary>After everything so far.</summary>
    public TweenSequence Then(float seconds, Func<Tween> begin)
    {
        _lastStart = _end;
        return Together(seconds, begin);
    }

    /// <summary>At the same time as the part before.</summary>
    public TweenSequence Together(float seconds, Func<Tween> begin)
    {
        _parts.Add((_lastStart, seconds, begin, null));
        // The longer part decides: Then with 2 seconds and Together with 3 both start at 0, and
        // the end lies at 3.
        _end = Math.Max(_end, _lastStart + seconds);
        return this;
    }

    public TweenSequence Wait(float seconds)
    {
        // Together after a pause joins its beginning: one second of motion and Wait(2) leave this
        // at 1 and the end at 3.
        _lastStart = _end;
        _end += seconds;
        return this;
    }

    public TweenSequence Call(Action call)
    {
        _parts.Add((_end, 0f, null, call));
        return this;
    }

    public TweenSequence InRealTime()
    {
        _isRealTime = true;
        return this;
    }

    /// <summary>Starts it; killing the answer stops the parts that run and those to come.</summary>
    public Tween Run()
    {
        var begun = new List<Tween>();
        var next = 0;
        var isComplete = false;
        var parts = _parts.OrderBy(static part => part.Start).ToArray();
        var whole = Tween.Value(0f, _end, _end, BeginDue, target).With(Ease.Linear).OnComplete(() => isComplete = true);
        if (_isRealTime)
            whole.InRealTime();
        WatchEnd().Forget();
        return whole;

        void BeginDue(float time)
        {
            while (next < parts.Length && parts[next].Start <= time)
            {
                // Moving on before the call keeps a part that throws from being called again.
                var part = parts[next++];
                part.Call?.Invoke();
                if (part.Begin?.Invoke() is not { } tween)
                    continue;
                if (_isRealTime)
                    tween.InRealTime();
                begun.Add(tween);
            }
        }

        async Task WatchEnd()
        {
            // The flag is set before Over ends, so after a completed sequence its motions may run
            // on.
            await whole.Over();
            if (isComplete)
                return;
            foreach (var tween in begun)
                tween.Kill();
        }
    }
}
