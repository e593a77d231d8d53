/*
 * Gives the reason why a number promised on a card can't be seen in battle, or may have stayed
 * unseen, by searching the promise's Marked text for regular expressions. FindReason asks _never
 * alone. FindExcuse asks _seldom first and then _byCard, for which it puts the card's name and a
 * colon before the text. Both leave the search to Find, where the first group with a fitting
 * pattern gives its reason, so the order of the groups decides when several fit. Null means that
 * no pattern fits.
 */
using System.Text.RegularExpressions;

namespace Quarnel.Playtest;

/// <summary>
/// What a battle of the drill can't show, by the words of its line and with the reason. In a pattern, # is the very number
/// that is meant: the others of the line are still looked for.
/// </summary>
public static class Immeasurable
{
    /// <summary>Whatever a battle shows, it isn't that.</summary>
    private static readonly (string Reason, string[] Patterns)[] _never =
    [
        ("It is paid, drawn or waited for outside the fight",
        [
            "metal gained \\+#", "#% chance for one more void factor", "void factor drop chance .*#", "healing kits?.*#",
            "^healing \\+#", "#% chance to pick one more module", "module (picks|rerolls).*#", "odds for .*#", "colony .*#",
            "raids a day \\+#", "kill points \\+#", "hot spot .*#", "for waves held .*#", "#% chance for a second rift stone",
            "jackpot adds \\+#",
        ]),
        ("It comes with a new stage, and the drill is a single one", ["first # .* of every stage", "#% HP before every stage"]),
    ];

    /// <summary>The drill shows some of these.</summary>
    private static readonly (string Reason, string[] Patterns)[] _seldom =
    [
        ("It needs a boss, or enemies of another size than the drill's",
            ["boss's hit .*#", "#% against large enemies", "swallow.*#", "#% chance to swallow", "# or more in the belly"]),
        ("What is in a gauge isn't seen, only when it is full",
        [
            "instant reload chance \\+#", "gauge needed: -#", "action skill adds #", "every # s one hit counts",
            "refill their gauge with #", "gauge refills, up to #", "recharge by #", "#.* stamina spent", "stamina spent .*#",
        ]),
        ("A shield zone and a plate swallow hits without a trace",
        [
            "zone (size|strength) \\+#", "zone drains #", "#% of its (radius|strength)", "^strength: #", "^drain per s: #",
            "#% chance of a new zone", "^plate \\(.*#",
        ]),
        ("Nobody counts what is in flight or lies about",
        [
            "# bolts", "bolts .* jump #", "# chasing bullets", "# burning patches", "patches for #", "# hunting particles",
            "next # drone shots", "plates \\+#", "fire # bullets", "boosts.* \\+#", "\\+# bounce", "marks.* \\+#",
            "leave # more mark", "more mark with #", "pierces # more", "pierce with #", "^shots: #", "# parasites",
            "# enemies on fire", "lightning jumps \\+#", "that jumps #", "# smaller explosions", "shells:? \\+?#",
            "#% of the shells", "drops mines: #%", "#% chance to spray once more",
        ]),
        ("How wide an area is shows only where somebody stands",
        [
            "(bash|spray|parasite blast) size \\+#", "^(damage .*, )?size \\+#", "reloading .* # m circle",
            "gaining a shield .* # m circle", "enemies in a # m circle lose", "plates whirl .* # m circle", "under the laser .*#",
            "troopers in a #", "^# m blast", "# m circle around", "kills .* # m circle", "pool, # m wide", "skulls in a #",
            "tornado, # m wide", "appears in a #", "heals allies in a #", "releases toxic gas in a #", "landing .* # m circle",
            "blood sprays a #", "second within #", "beyond #", "out of a # m circle",
        ]),
        ("Who is drawn in stops in the middle, and who is thrown at the wall",
        [
            "pull \\+#", "yanking enemies in #", "pulls every enemy #", "circle # m closer", "inward, #",
            "follows enemies at speed #", "(stagger or throw|rifle hits throw enemies|attacker) back #", "back # m when",
            "strike back and throw #", "leaps #", "pushing .* for #",
        ]),
        ("Nobody of the squad falls in the drill", ["drops # to", "to # live", "dies as a turret .*#", "# more berserker"]),
        ("It takes longer than the drill to get there",
            ["up to \\+?#", "\\+#% (each|every) time", "#% for every effect", "full stacks, .*#"]),
        ("The drill's own clock gives the occasions, and they come less often",
        [
            "once every #", "(after|every) # (hits|pulses)", "injured #% sooner", "scream too, #", "^# s after .* bursts",
            "after # s", "heats up #", "^· #% chance", "#% chance per plate left",
        ]),
        ("Blows end it before its time", ["shield of .* for # s", "debuff duration: -#"]),
        ("Hardly anybody dies in the drill, nor is he hurt when he can take anything",
        [
            "\\(HP .*#.*\\)", "each kill gives .* for #", "kill adds #", "kill heals #% of the victim", "(dies|kill) .* last #",
            "dies in the gravity field: \\+#", "^#% of laser damage", "#% for every step", "step of injury .* adds #",
            "each gives base HP \\+#", "devoured .*#", "#% chance to eat", "# enemies or fewer", "invincible .* at #% HP",
        ]),
        ("The hit or the state doesn't tell how far, how long or in what condition its victim was",
        [
            "#% while in counter stance", "gaining a shield .* staggers .* with #", "#% at full range", "cloud duration \\+#",
            "lose .*#% attack", "#% after .* on one enemy", "damage .* within #", "taken within #", "heals #% HP when its shield",
            "#% against bleeding", "#% to marked", "heal dogs by #", "heals #% of the damage it did", "every # m walked",
            "#% per meter to", "next # attacks", "at # debuffs", "debuffs: .*#", "standing still: .* every #", "frighten .*#",
            "feeding #", "any hit of #", "#% chance to (shake|become)", "cloud last #",
        ]),
        ("Several of them add up before they can be told apart",
        [
            "cuts? the action skill cooldown by #", "^#% blast damage", "#%, twice over", "highest chance \\+#",
            "(steps in|spree hits|skin|but) burns? for #", "#% of the hit over",
        ]),
        ("It is rolled anew each time, so that no value comes back", ["one at random: .* reduction \\+#", "anything from .*#"]),
        ("One chance hangs on another, and all of a moment share one throw",
            ["critical hits stagger with #", "stagger or throw .* with #", "#% of staggers", "#% chance to keep the stacks"]),
    ];

    /// <summary>The drill shows it of others. These patterns begin with the name of the card.</summary>
    private static readonly (string Reason, string[] Patterns)[] _byCard =
    [
        ("Its enemies have come nearer before it strikes",
            ["^(InterceptionLaser|ParasiticBurstShot|HighDensityBullet): Range: #", "^KineticCannon: Base range: #"]),
        ("It hurts nobody by itself, or all around at once",
            ["^(ShieldGenerator|DrugDustingKit): Width: #", "^FlyingExplosiveArmor: Blast width: #", "^AreaShelling: Blast radius: #"]),
        ("It works beside other things that do the same",
        [
            "^HeavySlashStance: .*#", "^(PortableDroneFactory|NanoDroneHiveSpawn): Every #", "^InternalPenetrate: .*#",
            "^(NanoDroneHiveMoveSpeedUp|BarrierRegenerator): .*#", "^MissileLauncher: .* every #", "^ShockBoost: .* for #",
            "^HugeMachineGun: .* back #", "^EnergyDevourer: #% chance",
        ]),
        ("A cool-down that something else has shortened already loses less", ["^BombDroneHiveCDDown: .*#"]),
        ("A plate swallows hits without a trace", ["^FlyingExplosiveArmorHpUp: .*#"]),
        ("It is given anew before it ends", ["^FullLoadDog: .*#"]),
        ("It begins or ends with blows of the drill", ["^ShieldingField: Starts .*#", "^AreaShelling: Duration: #"]),
    ];

    /// <returns>null when a battle can show it</returns>
    public static string? FindReason(Promise promise) => Find(_never, promise.Marked);

    /// <param name="promise">what isn't seen</param>
    /// <param name="card">whose it is: some are a matter of one thing alone</param>
    /// <returns>null when the drill should have shown it</returns>
    public static string? FindExcuse(Promise promise, string card) =>
        Find(_seldom, promise.Marked) ?? Find(_byCard, $"{card}: {promise.Marked}");

    /// <summary>
    /// Patterns are searched for anywhere in the text, whatever the case, unless they begin with ^:
    /// "Fires # bolts" fits "# bolts" and gets the reason about things in flight. In _byCard the ^
    /// stands before the card's name, while in the other tables it stands before the line itself,
    /// so a pattern moved from one table to another must be rewritten. A literal plus or bracket
    /// needs its backslashes. When nothing fits, Array.Find returns the default tuple, whose Reason
    /// is null in spite of its type, and both public methods pass that null on.
    /// </summary>
    private static string? Find((string Reason, string[] Patterns)[] reasons, string marked) =>
        Array.Find(reasons, reason => Array.Exists(reason.Patterns, pattern =>
            Regex.IsMatch(marked, pattern, RegexOptions.IgnoreCase))).Reason;
}
