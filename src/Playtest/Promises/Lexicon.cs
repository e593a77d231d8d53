/*
 * Turns a promise into regular expressions for the names under which Meter notes its measurements,
 * such as "reload of" or "time between hits of". Find picks by the promise's flags and measure,
 * and its arms are tried from the top, so a rate is settled before its unit is looked at. Where
 * words decide, the tables are searched in the order of their rows, first with the promise's
 * clause and then with its whole line. A name changed in Meter must be changed in these patterns
 * too, or the promise no longer finds its measurement.
 */
using System.Text.RegularExpressions;

namespace Quarnel.Playtest;

/// <summary>Which measured things the words of a card can mean.</summary>
public static class Lexicon
{
    /// <summary>
    /// The first word that fits. Its things come in the order in which they are believed: only where the first haven't
    /// changed the next are asked.
    /// </summary>
    private static readonly (string Word, string[] Things)[] _things =
    [
        ("blast \\(", ["^hits.*blast"]),
        ("attack speed", ["^attack speed", "^time between (blows|hits)"]),
        ("reload speed", ["^reload of"]),
        ("rate of fire|production time|fires|faster", ["^time between", "^pace|^speed of"]),
        ("double charge", ["^double charge"]),
        ("instant reload", ["^instant reload"]),
        ("debuff duration", ["^(stun|bleeding) on (?!enemies)"]),
        ("duration", ["^duration|^shield on|^changed| on enemies"]),
        ("pull \\+", ["knockin"]),
        ("magazine", ["^rounds"]),
        ("size|wider", ["^width of (?!one)|^circle", "^width of one"]),
        ("move speed|slow", ["^usual pace", "^pace", "^speed of"]),
        ("(max|base) hp( [+-]|:| with armor)|cover hp|barrier with", ["^hp of"]),
        ("restores stamina", ["^restored stamina"]),
        ("stamina", ["^stamina"]),
        ("critical damage", ["^critical damage", "^critical factor"]),
        ("critical chance", ["^critical chance", "^critical among"]),
        ("weak.point chance", ["^weak-point chance", "^weak"]),
        ("weak point", ["^weak-point chance"]),
        ("recharge|cooldown", ["^cooldown"]),
        ("gauge", ["^attacks before"]),
        ("range|reach", ["^range", "^reach"]),
        ("armor:", ["^damage taken"]),
        ("costs the trooper", ["^own damage"]),
        ("damage reduction", ["^damage reduction", "taken"]),
        ("block chance", ["^block chance", "^block by"]),
        ("dodge chance", ["^dodge chance", "^dodge by"]),
        ("counter chance", ["^counter chance", "^counter by"]),
        ("spree rounds|drones \\+", ["^blows with|^victims"]),
        ("crush chance", ["^stronger among"]),
        ("first shot|next (attack|\\d+ attacks)", ["^strongest hits"]),
        ("heal|drain", ["^healing"]),
        ("shield", ["^shield of|^hits"]),
        ("attack", ["^usual strength", "^strength", "^hits|^damage taken"]),
        ("damage", ["^hits|^damage taken", "^strength"]),
    ];

    /// <summary>What may happen, or not.</summary>
    private static readonly (string Word, string[] Things)[] _chances =
    [
        ("gauge charges double", ["^double charge"]),
        ("reload instantly", ["^instant reload"]),
        ("weak point", ["^weak-point chance", "^weak point among"]),
        ("of shots|bash crushes", ["^stronger among"]),
        ("", [" by | among "]),
    ];

    /// <summary>What somebody is in, by the words for it.</summary>
    private static readonly (string Word, string State)[] _states =
    [
        ("stun", "stun"),
        ("stagger", "stagger"),
        ("burn|fire", "burning"),
        ("bleed", "bleeding"),
        ("slow", "slow"),
        ("fear|fright|panic", "fear|madness"),
        ("mad\\b", "madness"),
        ("vulnerable", "vulnerable"),
        ("unstoppable", "unstoppable|immuned"),
        ("invincible", "invincible"),
        ("immune", "immuned"),
        ("thorns", "thorns"),
        ("counters? ", "counter"),
        ("hides", "hide"),
    ];

    /// <summary>Whether it is what a fighter says of himself: the thing after it is what comes of that.</summary>
    public static bool IsClaim(string things) =>
        Fits(things, "^\\^(attack speed|strength|pace|critical chance|weak-point chance)");

    /// <summary>Patterns for what a measured thing is called, in the order in which they are believed.</summary>
    public static string[] Find(Promise promise) => promise switch
    {
        { IsRate: true } => ["^time between hits|^hits|^healing"],
        { Measure: Measure.Seconds } => [FindSeconds(promise)],
        { Measure: Measure.Meters, IsWay: true } or { Measure: Measure.Meters, IsArea: false } => ["^Knock.* of enemies"],
        { Measure: Measure.Meters } => Fits(promise.Clause, "range|reach") ? ["^range|^reach"] : ["^(width of (?!one)|circle)", "^reach"],
        { IsChance: true } when FindState(promise) is { } state => [$"^({state}) by "],
        { IsChance: true } => _chances.First(it => Fits(promise.Line, it.Word)).Things,
        { Measure: Measure.Percent } => FindThings(promise) ?? ["^(hits|healing|thorns|damage taken)"],
        _ => FindThings(promise) ?? ["^(hits|blows|victims|healing|everybody|shield)"],
    };

    /// <summary>
    /// A pause comes before a cooldown, and a cooldown before a state. A clause with "stun" gives
    /// "^(stun) on", which fits a name like "stun on enemies". The brackets are needed because a
    /// state can hold alternatives, as "fear|madness" does, and ^ would otherwise bind the first
    /// alone. With no word to go by, the last pattern takes any name that doesn't begin with "time
    /// between" or "cooldown".
    /// </summary>
    private static string FindSeconds(Promise promise) => promise.IsPause ? "^time between"
        : Fits(promise.Clause, "cooldown") ? "^cooldown"
        : FindState(promise) is { } state ? $"^({state}) on"
        : "^(?!time between|cooldown)";

    /// <summary>
    /// The clause goes first because the rows decide, not the place in the text: if the line speaks
    /// of a stun and the clause of bleeding, the line alone would give "stun", whose row comes
    /// earlier.
    /// </summary>
    private static string? FindState(Promise promise) => FindState(promise.Clause) ?? FindState(promise.Line);

    /// <summary>
    /// Null when neither the clause nor the line has a known word; Find then falls back on a broad
    /// pattern of its own.
    /// </summary>
    private static string[]? FindThings(Promise promise) => FindThings(promise.Clause) ?? FindThings(promise.Line);

    /// <summary>
    /// Special words must stand above the general ones they contain: "attack speed +10%" stops at
    /// the row "attack speed" and never gets to "attack", which would ask for strength. Without a
    /// fitting row the default tuple comes back, and its Things are null.
    /// </summary>
    private static string[]? FindThings(string words) => _things.FirstOrDefault(it => Fits(words, it.Word)).Things;

    /// <summary>
    /// The result is a piece of a pattern and no plain name: "panic" gives "fear|madness". Whoever
    /// builds a pattern with it must put it in brackets. Null when no row fits.
    /// </summary>
    private static string? FindState(string words) => _states.FirstOrDefault(it => Fits(words, it.Word)).State;

    /// <summary>
    /// Finds the pattern anywhere in the words, whatever the case. IsClaim hands it the text of a
    /// pattern as the words, which is why it looks for a literal ^ there.
    /// </summary>
    private static bool Fits(string words, string pattern) => Regex.IsMatch(words, pattern, RegexOptions.IgnoreCase);
}
