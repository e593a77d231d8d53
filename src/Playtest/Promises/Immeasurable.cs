using System.Text.RegularExpressions;

namespace Quarnel.Playtest;

/// <summary>What a battle of the drill can't show, by the words of its line and with the reason.</summary>
public static class Immeasurable
{
    /// <summary>Whatever a battle shows, it isn't that.</summary>
    private static readonly (string Reason, string[] Patterns)[] _never =
    [
        ("It is paid, drawn or waited for outside the fight",
        [
            "metal", "void factor", "healing kit", "module (pick|reroll)", "odds for", "more module", "nectar", "colony", "raids a day",
            "delivery", "(kill|tactical) points", "^healing \\+", "hot spot", "power recharge",
            "rewards at the end", "rift stone", "jackpot",
        ]),
        ("It comes with a new stage, and the drill is a single one", ["every stage", "of a stage", "once per stage"]),
    ];

    /// <summary>The drill shows some of these. In a pattern, # is the very number that is meant.</summary>
    private static readonly (string Reason, string[] Patterns)[] _seldom =
    [
        ("It needs a boss, or enemies of another size than the drill's",
            ["boss", "large enemies", "swallow", "size or smaller", "belly"]),
        ("What is in a gauge isn't seen, only when it is full",
        [
            "double charge", "skill gauge", "gauge \\+", "refill", "recharge by", "stamina to", "stamina spent", "magazine size",
            "reload instantly", "instant reload",
        ]),
        ("A shield zone and a plate swallow hits without a trace",
            ["shield zone", "% of its strength", "^(plate )?strength:", "^drain per s", "^width", "new zone", "plate strength", "^plate \\("]),
        ("Nobody counts what is in flight or lies about",
        [
            "bolts", "jumps", "lightning at", "particles", "bounce", "chasing bullets", "# live", "to # live", "plates \\+",
            "shots:? \\+?#", "smaller explosions", "next # drone shots", "fire # bullets", "drones \\+", "beams", "marks? ", "pierce",
            "shells", "mines", "patches", "# parasites", "explode again", "# enemies on fire", "of shots", "boosts", "spray once more",
            "sends out", "blast each", "blast damage,", "overdrive",
        ]),
        ("How wide an area is shows only where somebody stands",
            ["size [+-]#", "^blast (width|radius)", "# m (circle|blast|wide)", "#% wider", "beyond #"]),
        ("Who is drawn in stops in the middle, and who is thrown at the wall",
            ["(pull|yank).*# m", "pulls enemies", "pull \\+", "pushing", "leaps", "back #", "throw #", "follows enemies"]),
        ("Nobody of the squad falls in the drill", ["goes down", "dies as a turret", "when it breaks", "fatal"]),
        ("It takes longer than the drill to get there",
            ["up to \\+?#", "# at most", "every time", "each time", "for every effect", "full stacks"]),
        ("The drill's own clock gives the occasions, and they come less often",
        [
            "once every #", "once in #", "^gauge:", "(after|every) # (hits|pulses)", "#%?( s)? (sooner|later|longer)",
            "^# s after", "after # s", "^· #% chance", "per plate left",
        ]),
        ("Blows end it before its time", ["shield of .* for # s", "shield duration", "debuff duration"]),
        ("Hardly anybody dies in the drill, nor is he hurt when he can take anything",
        [
            "\\bkills?\\b", "laser damage$", "each gives max hp", "that die", "skulls", "\\beats?\\b", "\\bmeals?", "devoured", "injury",
            "enemies or fewer",
        ]),
        ("The hit or the state doesn't tell how far, how long or in what condition its victim was",
        [
            "per meter", "point-blank", "full range", "within #", "burning enemies", "bleeding enemies", "that bleed", "on one enemy",
            "standing still", "marked enemies", "counter stance", "gaining a shield", "with a shield", "m walked", "running into",
            "debuffs", "harmful effect", "refused effect", "stunned or bound", "strike back", "heats up",
            "cloud duration", "shield ends", "heal dogs", "any hit of #",
        ]),
        ("Several of them add up before they can be told apart",
            ["cuts? the action skill cooldown", "twice over", "highest chance", "burns? for # s", "hit over"]),
        ("It is rolled anew each time, so that no value comes back", ["one at random", "anything from", "from time to time"]),
        ("One chance hangs on another, and all of a moment share one throw",
            ["critical hits stagger", "stagger or throw", "become a stun", "keep the stacks"]),
    ];

    /// <summary>The drill shows it of others. These patterns begin with the name of the card.</summary>
    private static readonly (string Reason, string[] Patterns)[] _byCard =
    [
        ("Its enemies have come nearer before it strikes",
            ["^(InterceptionLaser|ParasiticBurstShot|HighDensityBullet): Range: #", "^KineticCannon: Base range: #"]),
        ("It works beside other things that do the same",
        [
            "^(PortableDroneFactory|FastProductionLine|MoreFirewoods|NanoDroneHiveSpawn|HeavySlashStance|BurningTissue): ",
            "^(InternalPenetrate|NanoDroneHiveMoveSpeedUp|BarrierRegenerator): ",
            "^MissileLauncher: .* every #", "^EnergyDevourer: #% chance", "^ShockBoost: .* for #",
        ]),
        ("A cool-down that something else has shortened already loses less", ["^BombDroneHiveCDDown: "]),
        ("It comes too seldom to tell one chance from another", ["^ImprovedCrush: "]),
        ("It is given anew before it ends", ["^FullLoadDog: ", "^SalvoFireArchitecture: .* for #"]),
        ("It begins or ends with blows of the drill", ["^ShieldingField: Starts", "^AreaShelling: Duration"]),
    ];

    /// <returns>null when a battle can show it</returns>
    public static string? FindReason(Promise promise) => Find(_never, promise);

    /// <param name="promise">what isn't seen</param>
    /// <param name="card">whose it is: some are a matter of one thing alone</param>
    /// <returns>null when the drill should have shown it</returns>
    public static string? FindExcuse(Promise promise, string card) => Find(_seldom, promise) ?? Find(_byCard, promise with
    {
        Line = $"{card}: {promise.Line}",
        Marked = $"{card}: {promise.Marked}",
    });

    private static string? Find((string Reason, string[] Patterns)[] reasons, Promise promise) =>
        Array.Find(reasons, reason => Array.Exists(reason.Patterns, pattern => Regex.IsMatch(
            pattern.Contains('#') ? promise.Marked : promise.Line, pattern, RegexOptions.IgnoreCase))).Reason;
}
