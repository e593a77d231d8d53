namespace Quarnel.Playtest;

/// <summary>Looks among measured values for those that keep a promise.</summary>
/// <param name="with">of the battle that has the thing</param>
/// <param name="without">of the same battle but for it; none when the card speaks of the whole</param>
public sealed class Evidence(IReadOnlyList<Reading> with, IReadOnlyList<Reading>? without)
{
    /// <summary>In percent.</summary>
    private const float SmallBonus = 3f;

    /// <summary>Of an area's size, where there may have been nobody to hit.</summary>
    private const float Outskirts = 0.35f;

    private readonly ILookup<string, Reading> _before = (without ?? []).ToLookup(static reading => reading.What);

    /// <summary>A measured value, and how far it may be off by the way it was measured.</summary>
    /// <param name="Beyond">how much further it may have reached where nobody stood</param>
    private readonly record struct Candidate(string Words, float Value, float Error, float Beyond = 0f);

    /// <returns>what keeps it, in words; null when nothing does</returns>
    public string? Find(Promise promise) => FindCandidates(promise)
        .Where(it => promise.Value >= it.Value - it.Error - promise.Rounding
            && promise.Value <= it.Value + it.Error + it.Beyond + promise.Rounding).Select(static it => it.Words).FirstOrDefault();

    /// <summary>The measured values that come nearest to it.</summary>
    public string FindNearest(Promise promise) => string.Join("; ", FindCandidates(promise)
        .OrderBy(it => MathF.Abs(it.Value - promise.Value)).Take(3).Select(static it => $"{it.Value:0.##}: {it.Words}"));

    private static float ErrorOf(Reading reading) => reading.Measure switch
    {
        Measure.Seconds when reading.What.StartsWith("burning", StringComparison.Ordinal) => 0.5f, // it waits for its last tick
        Measure.Seconds when reading.What.StartsWith("duration", StringComparison.Ordinal) => 0.5f, // from blow to blow
        Measure.Seconds => MathF.Max(0.045f, reading.Value * 0.04f), // a frame, or a blow at the end
        Measure.Meters when reading.What.StartsWith('r') => 0.5f, // who comes into range has gone on before he is hit
        Measure.Meters => 0.15f,
        Measure.Percent => reading.Trials > 0 ? 3f + (90f / MathF.Sqrt(reading.Trials)) : 0.3f,
        _ => MathF.Max(0.02f, reading.Value * 0.002f),
    };

    private static bool IsArea(Reading reading) => reading.What.StartsWith("circle", StringComparison.Ordinal)
        || reading.What.StartsWith("width", StringComparison.Ordinal)
        || reading.What.StartsWith("reach", StringComparison.Ordinal);

    /// <summary>What never happened before has changed, however seldom it happens now.</summary>
    private static bool IsSame(Reading one, Reading other) =>
        (one.Trials == 0 || one.Value == 0f == (other.Value == 0f)) && MathF.Abs(one.Value - other.Value) <= ErrorOf(one);

    private IEnumerable<Candidate> FindCandidates(Promise promise)
    {
        foreach (var now in with.Where(promise.Concerns))
        {
            var before = _before[now.What].Where(old => old.Measure == now.Measure).ToList();
            if (without != null && before.Exists(old => IsSame(now, old)))
                continue;
            if (without != null && before.Count == 0 && now.What.Split(' ') is ["hits", "of", var attacker, ..])
                before = [.. without.Where(old => old.What.StartsWith($"hits of {attacker} ", StringComparison.Ordinal))]; // he hits anew
            if (now.Measure == promise.Measure && (promise.Sign == ' ' || without == null))
                yield return new($"{now}", now.Value, ErrorOf(now), IsArea(now) ? now.Value * Outskirts : 0f);
            if (promise.IsRate && now.Measure == Measure.Seconds && now.Value > 0f)
                yield return new($"one {now}", 1f / now.Value, ErrorOf(now) / now.Value / now.Value);
            foreach (var old in before)
            {
                var error = ErrorOf(now) + ErrorOf(old);
                if (now.Measure == promise.Measure)
                    yield return new($"{now} after {old}", MathF.Abs(now.Value - old.Value), error);
                if (!promise.IsShare || now.Measure == Measure.Percent || old.Value <= 0f || now.Value <= 0f)
                    continue;
                yield return Compare(now, old, $"{now} after {old}");
                if (now.Measure == Measure.Seconds || promise.IsReduction)
                    yield return Compare(old, now, $"{now} after {old}, so much more fits in");
                if (FindStrength(now) is { } strength)
                    yield return new($"{now} after {old}, of {strength}", 100f * MathF.Abs(now.Value - old.Value) / strength.Value, 0.5f);
            }
            if (promise.Measure != Measure.Percent || now.Measure != Measure.Plain)
                continue;
            if (promise.Sign != ' ')
            {
                foreach (var other in with.Where(it => it.What == now.What && it.Measure == now.Measure && it.Value > 0f && it != now))
                    yield return Compare(now, other, $"{now} beside {other}");
            }
            if (!promise.IsPart)
                continue;
            foreach (var whole in with.Where(it => it.Measure == Measure.Plain && it.What != now.What && it.Value > 1f))
                yield return new($"{now} of {whole}", 100f * now.Value / whole.Value, 0.3f);
        }
    }

    /// <summary>What a hit's attacker deals by himself. Bonuses are shares of that, whatever else he has.</summary>
    private Reading? FindStrength(Reading hits) => hits.What.Split(' ') is ["hits", "of", var attacker, ..]
        && with.FirstOrDefault(it => it.What == $"strength of {attacker}") is { Value: > 0f } strength ? strength : null;

    /// <summary>
    /// By how many percent one is more or less than the other. Bonuses add up, so a little one that was there before makes a new
    /// one look smaller.
    /// </summary>
    private static Candidate Compare(Reading one, Reading other, string words) => new(
        words,
        100f * MathF.Abs((one.Value / other.Value) - 1f),
        (100f * (ErrorOf(one) + (ErrorOf(other) * one.Value / other.Value)) / other.Value)
            + (SmallBonus * MathF.Abs((one.Value / other.Value) - 1f)));
}
