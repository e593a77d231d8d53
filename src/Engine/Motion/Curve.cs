namespace Quarnel.Engine;

/// <summary>A course drawn by hand: values at times, smooth between them, level beyond the ends.</summary>
public sealed class Curve
{
    private readonly (float Time, float Value)[] _keys;
    private readonly float[] _slopes;

    /// <summary>Keys in the order of their times.</summary>
    public Curve(params (float Time, float Value)[] keys)
    {
        _keys = keys;
        _slopes = new float[keys.Length];
        for (var i = 1; i < keys.Length - 1; i++)
        {
            var before = Slope(i - 1);
            var after = Slope(i);
            // Level at peaks, so that the course never overshoots a key.
            _slopes[i] = before * after <= 0f ? 0f : 2f * before * after / (before + after);
        }
        if (keys.Length > 1)
            (_slopes[0], _slopes[^1]) = (Slope(0), Slope(keys.Length - 2));
    }

    /// <summary>The time of the last key.</summary>
    public float Length => _keys.Length == 0 ? 0f : _keys[^1].Time;

    public static Curve Linear(float fromTime, float fromValue, float toTime, float toValue) =>
        new((fromTime, fromValue), (toTime, toValue));

    public float Evaluate(float time)
    {
        if (_keys.Length == 0)
            return 0f;
        if (time <= _keys[0].Time)
            return _keys[0].Value;
        for (var i = 1; i < _keys.Length; i++)
        {
            if (time < _keys[i].Time)
                return Between(i - 1, time);
        }
        return _keys[^1].Value;
    }

    private float Between(int at, float time)
    {
        var (from, to) = (_keys[at], _keys[at + 1]);
        var length = to.Time - from.Time;
        var t = (time - from.Time) / length;
        var (t2, t3) = (t * t, t * t * t);
        return (((2f * t3) - (3f * t2) + 1f) * from.Value)
            + ((t3 - (2f * t2) + t) * length * _slopes[at])
            + (((-2f * t3) + (3f * t2)) * to.Value)
            + ((t3 - t2) * length * _slopes[at + 1]);
    }

    private float Slope(int at) => (_keys[at + 1].Value - _keys[at].Value) / Math.Max(1e-6f, _keys[at + 1].Time - _keys[at].Time);
}
