using System.Text.RegularExpressions;

namespace Quarnel.Playtest;

/// <summary>What a battle of the drill can't show, by the words of its line and with the reason.</summary>
public static class Immeasurable
{
    /// <summary>In a pattern, # is the very number that is meant.</summary>
    private static readonly (string Reason, string[] Patterns)[] _reasons =
    [
        ("It is paid, drawn or waited for outside the fight",
        [
            "metal", "void factor", "healing kit", "module (pick|reroll)", "odds for", "more module", "nectar", "colony", "raids a day",
            "delivery", "(kill|tactical) points", "hot spot", "power recharge", "rewards at the end", "rift stone", "jackpot",
        ]),
        ("It comes with a new wave or stage, and the drill is one long wave",
            ["new wave", "every wave", "every stage", "of a stage", "once per stage"]),
        ("It needs a boss, or enemies of another size than the drill's",
            ["boss", "small enemies", "large enemies", "swallow", "size or smaller", "belly"]),
        ("What is in a gauge isn't seen, only when it is full", ["double charge", "skill gauge", "gauge \\+", "refill", "recharge by"]),
        ("The shield zone swallows hits without a trace", ["shield zone", "% of its strength"]),
        ("Nobody counts what is in flight",
        [
            "bolts", "jumps", "lightning at", "particles", "bounce", "chasing bullets", "# live", "to # live", "plates \\+", "shots \\+",
            "smaller explosions", "next # drone shots", "fire # bullets", "drones \\+", "beams", "marks",
        ]),
        ("Nobody of the squad falls in the drill", ["goes down", "dies as a turret", "when it breaks", "fatal"]),
        ("It takes longer than the drill to get there", ["up to #", "# at most", "every time", "each time", "for every effect"]),
        ("The drill's own clock gives the occasions, and they come less often", ["once every #", "once in #"]),
        ("The hit or the state doesn't tell how far, how long or in what condition its victim was",
        [
            "per meter", "point-blank", "full range", "within #", "burning enemies", "bleeding enemies", "that bleed", "on one enemy",
            "standing still",
        ]),
        ("It is rolled anew each time, so that no value comes back", ["one at random", "anything from", "from time to time"]),
    ];

    /// <returns>null when the drill should have shown it</returns>
    public static string? FindReason(Promise promise) => Array.Find(_reasons, reason => Array.Exists(reason.Patterns,
        pattern => Regex.IsMatch(pattern.Contains('#') ? promise.Marked : promise.Line, pattern, RegexOptions.IgnoreCase))).Reason;
}
