namespace Quarnel.Playtest;

/// <summary>
/// Stands beside a battle and measures what happens to bodies: hits, pauses between them, ways, spans. It asks no table and
/// no calculator, so that it can contradict both.
/// </summary>
public sealed partial class Meter
{
    /// <summary>Values that differ by less are one.</summary>
    private const float Likeness = 0.01f;

    /// <summary>The same for spans of time: frames cut them to pieces.</summary>
    private const float LikenessOfSpans = 0.12f;

    private const int MostValues = 6;
    private const float LeastShare = 0.03f;

    private readonly Dictionary<(string What, Measure Measure), List<float>> _samples = [];
    private readonly Dictionary<(string What, Measure Measure), float> _peaks = [];
    private readonly Dictionary<string, (int Times, int Trials, int Throws, double Last)> _chances = [];

    private static GameSystem Game => GameSystem.Instance;

    private static int Team => Game.InGameModeBase!.MyTeam;

    public void Note(string what, Measure measure, float value)
    {
        if (!float.IsFinite(value))
            return;
        if (!_samples.TryGetValue((what, measure), out var values))
            _samples[(what, measure)] = values = [];
        values.Add(value);
    }

    /// <summary>Of something that goes up and down, only the highest counts.</summary>
    public void NotePeak(string what, Measure measure, float value) =>
        _peaks[(what, measure)] = MathF.Max(value, _peaks.GetValueOrDefault((what, measure), value));

    /// <summary>One more trial of something that may happen. Those of one moment share their luck.</summary>
    public void Try(string what, bool happened)
    {
        var (times, trials, throws, last) = _chances.GetValueOrDefault(what);
        _chances[what] = (times + (happened ? 1 : 0), trials + 1, Time.Now == last ? throws : throws + 1, Time.Now);
    }

    /// <summary>The values that came most often, each thing's together; and how often what may happen did.</summary>
    public List<Reading> Sum() =>
    [
        .. _samples.SelectMany(static it => Gather(it.Value, it.Key.Measure == Measure.Seconds ? LikenessOfSpans : Likeness)
            .Select(value => new Reading(it.Key.What, it.Key.Measure, value))),
        .. GetFactors(),
        .. _peaks.Select(static it => new Reading(it.Key.What, it.Key.Measure, it.Value)),
        .. _chances.Select(static it => new Reading(it.Key, Measure.Percent, 100f * it.Value.Times / it.Value.Trials, it.Value.Throws)),
    ];

    /// <summary>What a lucky hit deals in percent of a plain one.</summary>
    private IEnumerable<Reading> GetFactors()
    {
        foreach (var ((what, measure), values) in _samples)
        {
            foreach (var luck in new[] { "critical", "weak-point" })
            {
                if (what.StartsWith($"{luck} hits", StringComparison.Ordinal)
                    && _samples.GetValueOrDefault((what[(luck.Length + 1)..], measure)) is { } plain)
                    yield return new Reading($"{luck} factor of {what}", Measure.Percent,
                        100f * Gather(values, Likeness).First() / Gather(plain, Likeness).First());
            }
        }
    }

    private static IEnumerable<float> Gather(List<float> values, float likeness)
    {
        values.Sort();
        var groups = new List<(int Count, float Value)>();
        for (var from = 0; from < values.Count;)
        {
            var to = from;
            while (to < values.Count && values[to] - values[from] <= MathF.Max(likeness * MathF.Abs(values[from]), 0.002f))
                to++;
            groups.Add((to - from, likeness == Likeness ? values[(from + to - 1) / 2] : values[from..to].Average()));
            from = to;
        }
        return groups.OrderByDescending(static group => group.Count).Take(MostValues)
            .Where(group => group.Count >= LeastShare * values.Count).Select(static group => group.Value);
    }
}
