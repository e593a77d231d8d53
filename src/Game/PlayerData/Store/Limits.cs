using System.Runtime.CompilerServices;

namespace UserData;

/// <summary>
/// Cuts what is saved to what can be, and tells the log what it was. So nobody else has to reckon with a damaged file, a cloud that
/// another version has written, or a clock that ran ahead and was set right.
/// </summary>
public sealed class Limits(string record)
{
    private const double Day = 86400;

    /// <summary>By so much clocks are set right all the time.</summary>
    private const double Slack = 60;

    /// <summary>The record has to be saved.</summary>
    public bool HasCut { get; private set; }

    public int Within(int value, int least, int most, [CallerArgumentExpression(nameof(value))] string name = "") =>
        value >= least && value <= most ? value : Cut(value, Math.Clamp(value, least, most), name);

    /// <summary>When something began: if that lies ahead, it begins now.</summary>
    public double Begun(double time, [CallerArgumentExpression(nameof(time))] string name = "") =>
        IsWithin(time, Slack) ? time : Cut(time, Utility.GetTime(), name);

    /// <summary>When something ends that takes so many minutes. At worst it begins again.</summary>
    public double Due(double time, double minutes, [CallerArgumentExpression(nameof(time))] string name = "") =>
        IsWithin(time, (minutes * 60) + Slack) ? time : Cut(time, Utility.GetTime() + (minutes * 60), name);

    /// <summary>When something was last done that is allowed again each day. A clock that was set back by a day brings no day twice.</summary>
    public double Daily(double time, [CallerArgumentExpression(nameof(time))] string name = "") =>
        IsWithin(time, Day) ? time : Cut(time, 0, name);

    /// <summary>Drops what this version doesn't know.</summary>
    public void Keep<T>(List<T> entries, Func<T, bool> isKnown, [CallerArgumentExpression(nameof(entries))] string name = "")
    {
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            if (isKnown(entries[i]))
                continue;
            Cut(SerializeHelper.ToJson(entries[i]), "nothing", name);
            entries.RemoveAt(i);
        }
    }

    /// <inheritdoc cref="Keep{T}(List{T}, Func{T, bool}, string)"/>
    public void Keep<TKey, T>(Dictionary<TKey, T> entries, Func<TKey, bool> isKnown, [CallerArgumentExpression(nameof(entries))] string name = "")
        where TKey : notnull
    {
        foreach (var (key, entry) in entries.Where(entry => !isKnown(entry.Key)).ToList())
        {
            Cut(SerializeHelper.ToJson(entry), "nothing", name);
            entries.Remove(key);
        }
    }

    private static bool IsWithin(double time, double ahead) => time >= -1 && time <= Utility.GetTime() + ahead;

    private T Cut<T>(T value, T instead, string name)
    {
        HasCut = true;
        Log.Warning($"{record}: {name} can't be {value}. It is taken for {instead}.");
        return instead;
    }
}
