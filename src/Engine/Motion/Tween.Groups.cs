namespace Quarnel.Engine;

public sealed partial class Tween
{
    private Tween[] _parts = [];

    /// <summary>How long it takes from now, all its runs together.</summary>
    private float Length => _delay + (_duration * Math.Max(1, _loops));

    /// <summary>
    /// Motions one after another. The answer stands for them all: it ends with the last, and ends them when it is killed.
    /// </summary>
    public static Tween InTurn(params Tween[] parts)
    {
        var length = 0f;
        foreach (var part in parts)
        {
            part.After(length + part._delay);
            length = part.Length;
        }
        return Whole(length, parts);
    }

    /// <summary>Motions that begin at the same time. The answer stands for them all, as that of <see cref="InTurn"/> does.</summary>
    public static Tween Together(params Tween[] parts) => Whole(parts.Max(static part => part.Length), parts);

    /// <summary>A pause between motions.</summary>
    public static Tween Pause(float seconds) => Run(seconds, static _ => { });

    /// <summary>A call between motions.</summary>
    public static Tween Call(Action call) => Pause(0f).OnComplete(call);

    private static Tween Whole(float length, Tween[] parts)
    {
        var whole = Run(length, static _ => { }, parts[0].Target);
        whole._parts = parts;
        return parts.Any(static part => part.IsRealTime) ? whole.InRealTime() : whole;
    }
}
