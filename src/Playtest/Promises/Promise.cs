using System.Globalization;
using System.Text.RegularExpressions;

namespace Quarnel.Playtest;

/// <summary>A number that a screen prints, in its line.</summary>
/// <param name="Marked">the line with # for this number</param>
/// <param name="Sign">'+' or '-' when the number is a change, else a blank</param>
public sealed partial record Promise(string Line, string Marked, float Value, Measure Measure, char Sign)
{
    /// <summary>Points of a reduction: so many percent more hits are needed, or cool-downs fit into a minute.</summary>
    public bool IsReduction => Line.Contains("reduction", StringComparison.OrdinalIgnoreCase);

    /// <summary>So much of something else.</summary>
    public bool IsPart => Sign == ' ' || Line.Contains("drain", StringComparison.OrdinalIgnoreCase);

    /// <summary>So many in a second.</summary>
    public bool IsRate => Measure == Measure.Plain && Line.Contains("per s", StringComparison.OrdinalIgnoreCase);

    /// <summary>From one time to the next.</summary>
    private bool IsPause => Pause().IsMatch(Marked);

    /// <summary>How far somebody is thrown or drawn.</summary>
    private bool IsWay => Way().IsMatch(Marked);

    private bool IsArea => Area().IsMatch(Marked);

    /// <summary>It compares two things.</summary>
    public bool IsShare => Measure == Measure.Percent || IsReduction;

    /// <summary>Cards print one decimal at most.</summary>
    public float Rounding => Value % 1f == 0f ? 0.01f : 0.051f;

    /// <summary>Which measured things its words can mean, the first that fits; what isn't here may be any.</summary>
    private static readonly (string Word, string[] Things)[] _lexicon =
    [
        ("attack speed", ["time between", "attack speed"]),
        ("fires", ["time between"]),
        ("rate of fire", ["time between"]),
        ("faster", ["time between", "speed of", "pace"]),
        ("production time", ["time between"]),
        ("reload speed", ["time between"]),
        ("duration", ["duration", "shield on", "changed", "on enemies", "burning", "bleeding", "stun on"]),
        ("pull +", ["knockin"]),
        ("size", ["width", "circle"]),
        ("wider", ["width", "circle"]),
        ("move speed", ["speed of", "pace"]),
        ("slow", ["speed of", "pace"]),
        ("max hp +", ["hp of"]),
        ("max hp:", ["hp of"]),
        ("cover hp", ["hp of"]),
        ("barrier with", ["hp of"]),
        ("stamina", ["stamina"]),
        ("critical damage", ["critical factor", "critical damage"]),
        ("critical chance", ["critical among", "critical chance"]),
        ("weak point", ["weak"]),
        ("recharge", ["cooldown"]),
        ("cooldown", ["cooldown"]),
        ("gauge", ["attacks before"]),
        ("magazine", ["rounds"]),
        ("range", ["range", "reach"]),
        ("damage reduction", ["taken", "damage reduction"]),
        ("block chance", ["block"]),
        ("dodge chance", ["dodge"]),
        ("counter chance", ["counter"]),
        ("chance", [" by ", " among ", "chance"]),
        ("shield", ["shield", "blast", "hits"]),
        ("heal", ["healing"]),
        ("drain", ["healing"]),
        ("attack", ["strength", "hits", "damage taken"]),
        ("damage", ["hits", "strength", "damage taken"]),
    ];

    /// <summary>Not meant by a line that doesn't say so.</summary>
    private static readonly string[] _onlyByName =
    [
        "stamina", "rounds", "attacks before", "attack speed", "pace", "speed", "HP",
        "time between", "duration", "width", "circle", "reach", "range",
    ];

    /// <param name="text">as it stands on the card</param>
    /// <param name="isOffer">"30% ▶ 45%" promises the 45; else that is only a look ahead</param>
    public static IEnumerable<Promise> ReadAll(string text, bool isOffer)
    {
        foreach (var line in text.Split('\n'))
        {
            var final = Pool().Replace(line, "");
            final = (isOffer ? Before() : After()).Replace(final, "");
            foreach (var number in Number().Matches(final).Cast<Match>())
            {
                var value = number.Groups["value"];
                yield return new Promise(
                    final.Trim(),
                    $"{final[..value.Index]}#{final[(value.Index + value.Length)..]}",
                    float.Parse(value.Value.Replace(",", ""), CultureInfo.InvariantCulture),
                    number.Groups["unit"].Value switch
                    {
                        "%" => Measure.Percent,
                        "s" => Measure.Seconds,
                        "m" => Measure.Meters,
                        "" when final.Contains("(s)", StringComparison.Ordinal) => Measure.Seconds,
                        _ => Measure.Plain,
                    },
                    number.Groups["sign"].Value is [var sign] ? sign : ' ');
            }
        }
    }

    /// <summary>Whether a measured thing may be what the line speaks of.</summary>
    public bool Concerns(Reading reading)
    {
        if (IsRate && reading.What.StartsWith("time between hits", StringComparison.Ordinal))
            return true;
        if (Measure == Measure.Seconds)
            return reading.Measure == Measure && IsPause == reading.What.StartsWith("time between", StringComparison.Ordinal);
        if (Measure == Measure.Meters)
            return reading.Measure == Measure && (IsWay || !IsArea) == reading.What.Contains(" of enemies", StringComparison.Ordinal);
        var things = FindThings(Clause().Split(Marked).First(static clause => clause.Contains('#'))) ?? FindThings(Line);
        return things != null
            ? Array.Exists(things, thing => reading.What.Contains(thing, StringComparison.OrdinalIgnoreCase)
                && (thing == "time between" || !reading.What.StartsWith("time between", StringComparison.Ordinal)))
            : !Array.Exists(_onlyByName, thing => reading.What.StartsWith(thing, StringComparison.Ordinal));
    }

    private static string[]? FindThings(string words) =>
        _lexicon.FirstOrDefault(it => words.Contains(it.Word, StringComparison.OrdinalIgnoreCase)).Things;

    [GeneratedRegex("(every|fires?:?|interval:?) #", RegexOptions.IgnoreCase)]
    private static partial Regex Pause();

    [GeneratedRegex("(back|throws?|in|it|knockback:?) # m( closer| back| in|$|,)", RegexOptions.IgnoreCase)]
    private static partial Regex Way();

    [GeneratedRegex("# m (circle|wide|net)|(within|beyond|reach:?|range:?|width:?|radius:?) [+-]?#", RegexOptions.IgnoreCase)]
    private static partial Regex Area();

    /// <summary>"attack +20%, critical chance +20%"</summary>
    [GeneratedRegex(", | and ")]
    private static partial Regex Clause();

    /// <summary>What other chips of the kind may have rolled.</summary>
    [GeneratedRegex(@"\s*\[[^\]]*\]")]
    private static partial Regex Pool();

    [GeneratedRegex(@"[+-]?[\d.,]+\s?(%|s\b|m\b|points)?\s*▶\s*")]
    private static partial Regex Before();

    [GeneratedRegex(@"\s*▶\s*[+-]?[\d.,]+\s?(%|s\b|m\b|points)?")]
    private static partial Regex After();

    [GeneratedRegex(@"(?<![\w.])(?<sign>[+-]?)(?<value>\d[\d,]*(\.\d+)?)\s?(?<unit>%|s\b|m\b)?")]
    private static partial Regex Number();
}
