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
    public bool IsPause => Pause().IsMatch(Marked);

    /// <summary>How far somebody is thrown or drawn.</summary>
    public bool IsWay => Way().IsMatch(Marked);

    public bool IsArea => Area().IsMatch(Marked);

    /// <summary>It compares two things.</summary>
    public bool IsShare => Measure == Measure.Percent || IsReduction;

    /// <summary>Cards print one decimal at most.</summary>
    public float Rounding => Value % 1f == 0f ? 0.01f : 0.051f;

    /// <summary>"attack +20%, critical chance +20%": the part that the number stands in.</summary>
    public string Clause => Clauses().Split(Marked).First(static clause => clause.Contains('#'));

    /// <summary>How often of a hundred times.</summary>
    public bool IsChance => Measure == Measure.Percent && Chance().IsMatch(Marked);

    /// <summary>So much for each of several, who are never fewer than one more.</summary>
    public bool IsEach => Each().IsMatch(Line);

    /// <summary>It says by how much something changes, and not how great it is.</summary>
    public bool IsChange => Sign != ' ' || Change().IsMatch(Line);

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

    /// <summary>Whether the line can mean a share of that.</summary>
    public bool IsWhole(Reading reading) => Regex.IsMatch(reading.What,
        Clause.Contains("hp", StringComparison.OrdinalIgnoreCase) ? "^HP of"
            : Clause.Contains("of attack", StringComparison.OrdinalIgnoreCase) ? "^strength of"
            : Line.Contains("critical hit", StringComparison.OrdinalIgnoreCase) ? "^critical hits of"
            : "^(hits of|damage taken|shield of|strength of|HP of)");

    /// <summary>Whether a measured thing may be what the line speaks of.</summary>
    /// <param name="companion">somebody who is only there too</param>
    public bool Concerns(Reading reading, string companion) =>
        (companion == "" || !reading.What.Contains(companion, StringComparison.OrdinalIgnoreCase) || Squad().IsMatch(Line))
        && (!EnemyMood().IsMatch(reading.What) || Enemies().IsMatch(Line));

    [GeneratedRegex("(every|fires?:?|interval:?) #", RegexOptions.IgnoreCase)]
    private static partial Regex Pause();

    [GeneratedRegex("(back|throws?|in|it|knockback:?) # m( closer| back| in|$|,)", RegexOptions.IgnoreCase)]
    private static partial Regex Way();

    [GeneratedRegex("# m (circle|wide|net)|(within|beyond|reach:?|range:?|width:?|radius:?) [+-]?#", RegexOptions.IgnoreCase)]
    private static partial Regex Area();

    [GeneratedRegex(", | and ")]
    private static partial Regex Clauses();

    [GeneratedRegex("trooper|squad|ally|allies|everybody|everyone|friend|wearer|plate", RegexOptions.IgnoreCase)]
    private static partial Regex Squad();

    [GeneratedRegex("^(?!Knock).* of .*enemies$")]
    private static partial Regex EnemyMood();

    [GeneratedRegex("enem|host|attacker|victim|slow", RegexOptions.IgnoreCase)]
    private static partial Regex Enemies();

    [GeneratedRegex("#% chance|#% of shots|(?<!(critical|block|dodge|counter|point|crush) )chance [+-]?#|with #%", RegexOptions.IgnoreCase)]
    private static partial Regex Chance();

    [GeneratedRegex("\\b(per|each|every|again and again)\\b", RegexOptions.IgnoreCase)]
    private static partial Regex Each();

    [GeneratedRegex("longer|later|sooner|more|further|cuts|lingers|gain|lose|slow|faster|wider|higher|harder", RegexOptions.IgnoreCase)]
    private static partial Regex Change();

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
