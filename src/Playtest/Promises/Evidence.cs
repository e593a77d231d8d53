using System.Text.RegularExpressions;

namespace Quarnel.Playtest;

/// <summary>Looks among measured values for those that keep a promise.</summary>
/// <param name="with">of the battle that has the thing</param>
/// <param name="without">of the same battle but for it; none when the card speaks of the whole</param>
public sealed class Evidence(IReadOnlyList<Reading> with, IReadOnlyList<Reading>? without)
{
    /// <summary>In percent.</summary>
    private const float SmallBonus = 3f;

    /// <summary>What the squad's weapons bring along for its cool-downs.</summary>
    private const float CooldownBonus = 15f;

    /// <summary>Of an area's size, where there may have been nobody to hit.</summary>
    private const float Outskirts = 0.12f;

    /// <summary>What a fighter says of himself must show in what he does, if it is more than that.</summary>
    private const float Noticeable = 15f;

    private readonly ILookup<string, Reading> _before = (without ?? []).ToLookup(static reading => reading.What);

    /// <summary>Who fights beside the one whom the card is about.</summary>
    public string Companion { get; init; } = "";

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

    private static float ErrorOf(Reading reading) => reading.Slack > 0f ? reading.Slack : reading.Measure switch
    {
        Measure.Seconds when reading.What.StartsWith("burning", StringComparison.Ordinal) => 0.5f, // it waits for its last tick
        Measure.Seconds when reading.What.StartsWith("duration", StringComparison.Ordinal) => 0.5f, // from blow to blow
        Measure.Seconds when reading.What.StartsWith("cooldown", StringComparison.Ordinal) => 0.06f,
        Measure.Seconds => MathF.Max(0.045f, reading.Value * 0.04f), // a frame, or a blow at the end
        Measure.Meters when reading.What.StartsWith('r') => 0.5f, // who comes into range has gone on before he is hit
        Measure.Meters => 0.15f,
        Measure.Percent => 0.3f,
        _ => MathF.Max(0.02f, reading.Value * 0.002f),
    };

    /// <summary>What never happened before has changed, however seldom it happens now.</summary>
    private static bool IsSame(Reading one, Reading other) =>
        (one.Slack == 0f || one.Value == 0f == (other.Value == 0f)) && MathF.Abs(one.Value - other.Value) <= DriftOf(one);

    /// <summary>Of the things that the words can mean, those that are believed first and have changed at all.</summary>
    private List<Candidate> FindCandidates(Promise promise)
    {
        var concerned = with.Where(reading => promise.Concerns(reading, Companion)).ToList();
        var things = Lexicon.Find(promise);
        for (var i = 0; i < things.Length; i++)
        {
            var found = FindAmong(concerned, things[i], promise);
            if (found.Count == 0)
                continue;
            if (!Lexicon.IsClaim(things[i]) || i + 1 == things.Length || promise.Value < Noticeable)
                return found;
            var deeds = FindAmong(concerned, things[i + 1], promise);
            return deeds.Exists(it => it.Value + it.Error >= promise.Value / 2f && it.Value - it.Error <= promise.Value * 2f)
                ? found : deeds;
        }
        return [];
    }

    private List<Candidate> FindAmong(List<Reading> concerned, string things, Promise promise) =>
        [.. concerned.Where(reading => Regex.IsMatch(reading.What, things, RegexOptions.IgnoreCase))
            .SelectMany(reading => Judge(promise, reading))];

    /// <summary>All that a reading can mean: by itself, against the battle without the thing, or against others of this one.</summary>
    private IEnumerable<Candidate> Judge(Promise promise, Reading now)
    {
        var before = _before[now.What].Where(old => old.Measure == now.Measure).ToList();
        if (without != null && before.Exists(old => IsSame(now, old)))
            return [];
        if (without != null && before.Count == 0 && now.What.Split(' ') is ["hits", "of", var attacker, ..])
            before = [.. without.Where(old => old.What.StartsWith($"hits of {attacker} ", StringComparison.Ordinal))]; // he hits anew
        return
        [
            .. TakeAlone(promise, now, isNew: before.Count == 0), .. before.SelectMany(old => CompareWithBefore(promise, now, old)),
            .. CompareWithEqual(promise, now), .. TakeAsPart(promise, now),
        ];
    }

    private static IEnumerable<Candidate> TakeAlone(Promise promise, Reading now, bool isNew)
    {
        if (promise.IsRate && now.Measure == Measure.Seconds && now.Value > 0f)
            yield return new($"one {now}", 1f / now.Value, ErrorOf(now) / now.Value / now.Value);
        if (now.Measure == promise.Measure && (promise.Sign == ' ' || isNew))
            yield return new($"{now}", now.Value, ErrorOf(now), now.IsAtLeast ? now.Value * Outskirts : 0f);
    }

    private IEnumerable<Candidate> CompareWithBefore(Promise promise, Reading now, Reading old)
    {
        if (!promise.IsChange)
            yield break;
        if (now.Measure == promise.Measure)
            yield return new($"{now} after {old}", MathF.Abs(now.Value - old.Value), DriftOf(now) + DriftOf(old));
        else if (promise.IsShare && old.Value > 0f && now.Value > 0f)
            yield return Compare(promise, now, old);
        if (promise.IsShare && FindStrength(now) is { } strength)
            yield return new($"{now} after {old}, of {strength}", 100f * MathF.Abs(now.Value - old.Value) / strength.Value, 0.5f);
    }

    /// <summary>The same thing may have shown several values in one battle.</summary>
    private IEnumerable<Candidate> CompareWithEqual(Promise promise, Reading now)
    {
        foreach (var other in with.Where(it => it.What == now.What && it.Measure == now.Measure && it.Value > 0f && it != now))
        {
            if (promise.IsEach && now.Measure == promise.Measure && now.Measure != Measure.Seconds)
                yield return new($"{now} beside {other}", MathF.Abs(now.Value - other.Value), DriftOf(now));
            else if (promise.Measure == Measure.Percent && promise.Sign != ' ' && now.Measure == Measure.Plain)
                yield return Compare(promise, now, other);
        }
    }

    private IEnumerable<Candidate> TakeAsPart(Promise promise, Reading now) =>
        promise is { Measure: Measure.Percent, IsPart: true } && now.Measure == Measure.Plain
            ? with.Where(it => it.Measure == Measure.Plain && it != now && it.Value > 1f && promise.IsWhole(it)
                    && promise.Concerns(it, Companion))
                .Select(whole => new Candidate($"{now} of {whole}", 100f * now.Value / whole.Value, 0.3f))
            : [];

    /// <summary>How far the difference of two such readings may be off: what both have wrong doesn't count.</summary>
    private static float DriftOf(Reading reading) => reading.What.Split(' ')[0] switch
    {
        "range" => 0.06f,
        "circle" or "width" => MathF.Max(ErrorOf(reading) - 0.07f, 0.04f),
        "duration" => 0.2f,
        "reload" => 0.02f, // half a frame
        _ => ErrorOf(reading),
    };

    /// <summary>What a hit's attacker deals by himself. Bonuses are shares of that, whatever else he has.</summary>
    private Reading? FindStrength(Reading hits) => hits.What.Split(' ') is ["hits", "of", var attacker, ..]
        && with.FirstOrDefault(it => it.What == $"strength of {attacker}") is { Value: > 0f } strength ? strength : null;

    /// <summary>
    /// By how many percent one is more or less than the other; of pauses, how many more fit into the time. Bonuses add up, so a
    /// little one that was there before makes a new one look smaller.
    /// </summary>
    private static Candidate Compare(Promise promise, Reading now, Reading other)
    {
        var (one, least) = now.Measure == Measure.Seconds && !promise.Line.Contains("duration", StringComparison.OrdinalIgnoreCase)
            ? (other, now) : (now, other);
        var ratio = one.Value / least.Value;
        var error = now.What.StartsWith("attacks", StringComparison.Ordinal) ? 0.5f // there are no halves
            : DriftOf(one) + (DriftOf(least) * ratio);
        var bonus = now.What.StartsWith("cooldown", StringComparison.Ordinal) ? CooldownBonus : SmallBonus;
        return new($"{now} after {other}", 100f * MathF.Abs(ratio - 1f), (100f * error / least.Value) + (bonus * MathF.Abs(ratio - 1f)));
    }
}
