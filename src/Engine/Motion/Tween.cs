using System.Numerics;

namespace Quarnel.Engine;

/// <summary>
/// A motion over time, begun by <see cref="Run"/> or one of its short forms. Settings are chained and hold from its
/// first step, which comes in the tween pass of this frame. A new tween never stops an old one on the same target.
/// </summary>
public sealed partial class Tween
{
    private readonly Action<float> _apply;
    private readonly float _duration;

    private Ease _ease;
    private Func<float, float>? _curve;
    private float _delay;
    private double _time; // sums of floats come a frame late
    private int _loops = 1;
    private bool _isYoyo;
    private bool _hasStarted;
    private Action? _started;
    private Action? _completed;
    private TaskCompletionSource? _over;

    private Tween(float duration, Action<float> apply) => (_duration, _apply) = (duration, apply);

    public bool IsOver { get; private set; }

    /// <summary>What it moves; <see cref="KillAll"/> finds it by this.</summary>
    public object? Target { get; private set; }

    internal bool IsRealTime { get; private set; }

    /// <summary>Calls <paramref name="apply"/> each frame with the eased share of the way, 0 to 1.</summary>
    public static Tween Run(float seconds, Action<float> apply, object? target = null)
    {
        var tween = new Tween(seconds, apply) { Target = target };
        FrameLoop.Current.Tweens.Add(tween);
        return tween;
    }

    public static Tween Value(float from, float to, float seconds, Action<float> apply, object? target = null)
        => Run(seconds, share => apply(from + ((to - from) * share)), target);

    public static Tween Move(Transform what, Vector3 to, float seconds)
        => FromStart(() => what.Position, seconds, (from, share) => what.Position = Vector3.Lerp(from, to, share), what);

    public static Tween MoveLocal(Transform what, Vector3 to, float seconds)
        => FromStart(() => what.LocalPosition, seconds, (from, share) => what.LocalPosition = Vector3.Lerp(from, to, share), what);

    public static Tween MoveAnchored(ElementRect what, Vector2 to, float seconds)
        => FromStart(() => what.AnchoredPosition, seconds, (from, share) => what.AnchoredPosition = Vector2.Lerp(from, to, share), what);

    public static Tween Scale(Transform what, Vector3 to, float seconds)
        => FromStart(() => what.LocalScale, seconds, (from, share) => what.LocalScale = Vector3.Lerp(from, to, share), what);

    public static Tween Scale(Transform what, float to, float seconds) => Scale(what, new Vector3(to), seconds);

    /// <summary>Degrees about z.</summary>
    public static Tween TurnZ(Transform what, float to, float seconds)
        => FromStart(() => what.LocalEuler.Z, seconds,
            (from, share) => what.LocalRotation = Rotations.AboutZ(from + ((to - from) * share)), what);

    /// <summary>Shakes about the present local place, weaker and weaker.</summary>
    public static Tween Shake(Transform what, float seconds, Vector3 strength, int vibrato = 20)
    {
        var steps = Math.Max(2, (int)(vibrato * seconds));
        var offsets = new Vector3[steps + 1];
        for (var i = 1; i < steps; i++)
            offsets[i] = Vector3.Normalize(new Vector3(Dice.Looks.InDisc(), Dice.Looks.Share() - 0.5f) + new Vector3(1e-4f)) * strength
                * (1f - (i / (float)steps));
        var at = Vector3.Zero;
        return Run(seconds, share =>
        {
            var step = share * steps;
            var index = Math.Min((int)step, steps - 1);
            var offset = Vector3.Lerp(offsets[index], offsets[index + 1], step - index);
            what.LocalPosition += offset - at; // adds to whatever else moves it
            at = offset;
        }, what).With(Ease.Linear);
    }

    /// <summary>Swells and swings back to the present scale.</summary>
    public static Tween PunchScale(Transform what, float strength, float seconds, int vibrato = 10, float elasticity = 1f)
    {
        var last = 1f;
        return Run(seconds, share =>
        {
            var swing = MathF.Sin(share * MathF.PI * Math.Max(1f, vibrato * seconds)) * (1f - share);
            var factor = 1f + (strength * (swing < 0f ? swing * elasticity : swing));
            what.LocalScale *= factor / last; // one punch after another must not leave it swollen
            last = factor;
        }, what).With(Ease.Linear);
    }

    /// <summary>Along a smooth curve through all points, at an even pace.</summary>
    public static Tween Follow(Transform what, float seconds, params ReadOnlySpan<Vector3> points)
    {
        var path = new SmoothPath(points);
        return Run(seconds, share => what.Position = path.At(share), what);
    }

    /// <summary>Ends all tweens on a target where they are; on an object also those of its transform and components.</summary>
    public static void KillAll(object target, bool complete = false) => FrameLoop.Current.Tweens.KillAll(target, complete);

    public Tween With(Ease ease)
    {
        _ease = ease;
        return this;
    }

    /// <summary>A hand-drawn course in place of an ease.</summary>
    public Tween With(Func<float, float> curve)
    {
        _curve = curve;
        return this;
    }

    /// <summary>Goes on while the game stands still.</summary>
    public Tween InRealTime()
    {
        IsRealTime = true;
        foreach (var part in _parts)
            part.InRealTime();
        return this;
    }

    public Tween After(float seconds)
    {
        foreach (var part in _parts)
            part.After(part._delay + seconds - _delay);
        _delay = seconds;
        return this;
    }

    /// <summary>-1: for ever. With <paramref name="yoyo"/> every second run goes backwards.</summary>
    public Tween Loop(int times = -1, bool yoyo = false)
    {
        (_loops, _isYoyo) = (times, yoyo);
        return this;
    }

    public Tween OnStart(Action started)
    {
        _started += started;
        return this;
    }

    /// <summary>Not called when it is killed without completing.</summary>
    public Tween OnComplete(Action completed)
    {
        _completed += completed;
        return this;
    }

    /// <summary>Ends it: where it is, or at its end with its callback.</summary>
    public void Kill(bool complete = false)
    {
        if (IsOver)
            return;
        IsOver = true;
        try
        {
            foreach (var part in _parts)
                part.Kill(complete);
            if (!complete)
                return;
            Apply(_isYoyo && _loops % 2 == 0 ? 0f : 1f);
            _completed?.Invoke();
        }
        finally
        {
            _over?.TrySetResult(); // after a failure too, or whoever waits for the end would wait for ever
        }
    }

    /// <summary>Ends with the tween, completed or killed.</summary>
    public Task Over()
    {
        if (IsOver)
            return Task.CompletedTask;
        _over ??= new TaskCompletionSource();
        return _over.Task;
    }

    internal void Advance(float seconds)
    {
        if (Target is ILife { IsDestroyed: true })
        {
            Kill();
            return;
        }
        _time += seconds;
        if (_time < _delay)
            return;
        if (!_hasStarted)
        {
            _hasStarted = true;
            _started?.Invoke();
        }
        var runs = _duration <= 0f ? Math.Max(1, _loops) : (_time - _delay) / _duration;
        if (_loops >= 0 && runs >= _loops)
        {
            Kill(complete: true);
            return;
        }
        var run = (int)runs;
        var share = (float)(runs - run);
        Apply(_isYoyo && run % 2 == 1 ? 1f - share : share);
    }

    private static Tween FromStart<T>(Func<T> read, float seconds, Action<T, float> apply, object target)
    {
        // The start is read when the motion starts, not when it is ordered: a delay may lie between.
        T from = default!;
        var isRead = false;
        return Run(seconds, share =>
        {
            if (!isRead)
                (from, isRead) = (read(), true);
            apply(from, share);
        }, target).OnStart(() => (from, isRead) = (read(), true));
    }

    private void Apply(float share) => _apply(_curve?.Invoke(share) ?? _ease.Apply(share));
}
