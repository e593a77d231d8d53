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

    /// <summary>Nobody of the drill stands farther from anything that hits him.</summary>
    private const float Farthest = 30f;

    private const int MostValues = 6;
    private const float LeastShare = 0.03f;

    private readonly Dictionary<(string What, Measure Measure), List<float>> _samples = [];
    private readonly Dictionary<(string What, Measure Measure), float> _peaks = [];
    private readonly Dictionary<string, List<(float Luck, bool Happened)>> _chances = [];
    private readonly Dictionary<string, List<(float Width, bool IsHit)>> _areas = [];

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

    /// <summary>One more trial of something that may happen.</summary>
    public void Try(string what, bool happened) => Add(_chances, what, (Dice.Luck(), happened));

    /// <summary>The values that came most often, each thing's together; and how often what may happen did.</summary>
    public List<Reading> Sum() =>
    [
        .. _samples.SelectMany(static it => Gather(it.Value, it.Key.Measure == Measure.Seconds ? LikenessOfSpans : Likeness)
            .Select(value => new Reading(it.Key.What, it.Key.Measure, value))),
        .. GetFactors(),
        .. _peaks.Select(static it => new Reading(it.Key.What, it.Key.Measure, it.Value)),
        .. _chances.Select(static it => GetChance(it.Key, it.Value)),
        .. _areas.Select(static it => GetWidth(it.Key, it.Value)),
    ];

    private static void Add<T>(Dictionary<string, List<T>> lists, string what, T value)
    {
        if (!lists.TryGetValue(what, out var list))
            lists[what] = list = [];
        list.Add(value);
    }

    /// <summary>What happens with 20 % chance happens at every throw up to 20. Else only its share tells, and that only about.</summary>
    private static Reading GetChance(string what, List<(float Luck, bool Happened)> trials)
    {
        var edge = Edge.Find(trials, 0f, 100f);
        return edge.IsSharp
            ? new Reading(what, Measure.Percent, edge.Value, edge.Slack + 0.3f)
            : new Reading(what, Measure.Percent, 100f * trials.Count(static it => it.Happened) / trials.Count,
                3f + (90f / MathF.Sqrt(trials.DistinctBy(static it => it.Luck).Count())));
    }

    /// <summary>Of a circle its edge; of anything else how wide a circle its farthest victims need.</summary>
    private static Reading GetWidth(string what, List<(float Width, bool IsHit)> trials)
    {
        var edge = Edge.Find(trials, 0f, Farthest);
        return edge.IsSharp && edge.Slack < edge.Value / 2f
            ? new Reading(what, Measure.Meters, edge.Value, edge.Slack + 0.1f)
            : new Reading(what, Measure.Meters, trials.Where(static it => it.IsHit).Max(static it => it.Width)) { IsAtLeast = true };
    }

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
