/*
 * Chooses which effect a buff shows on its bearer, and builds the badges for the kinds that have
 * one. LookOf is the way in: it looks the kind up in ByBuffType when the buff has no look of its
 * own, or only a plain arrow, and otherwise gives back the buff's own effect and location. The
 * names in the table must equal those in the Template attributes below. A badge's place is made up
 * of the location in the table and the offset in its builder, so both must be read together.
 */
using static Quarnel.EffectKit;
using Id = Quarnel.GlobalNames.BuffTypeNames;

namespace Quarnel;

/// <summary>The badge that names a kind of buff, whoever gave it. Kinds that drive each other out share a place.</summary>
internal static class StateMarks
{
    /// <summary>
    /// Shared by the exposed and invincible badges, which hang at different locations.
    /// </summary>
    private const uint Gold = 0xFFD65C;

    /// <summary>
    /// A kind that is missing here is no error: LookOf then returns the buff's own name, which may
    /// be empty. For a new kind, add both a row and a builder.
    /// </summary>
    private static readonly Dictionary<string, (string Effect, ViewLocation Location)> ByBuffType = new()
    {
        [Id.Fear] = ("effect_state_fear", ViewLocation.HP),
        [Id.Madness] = ("effect_state_madness", ViewLocation.HP),
        [Id.Vulnerable] = ("effect_state_vulnerable", ViewLocation.HP),
        [Id.Exposed] = ("effect_state_exposed", ViewLocation.Middle),
        [Id.Slow] = ("effect_state_slow", ViewLocation.Middle),
        [Id.Bound] = ("effect_state_bound", ViewLocation.Middle),
        [Id.Stagger] = ("effect_state_stagger", ViewLocation.Top),
        [Id.DamageUp] = ("effect_state_damage_up", ViewLocation.HP),
        [Id.Unstoppable] = ("effect_state_unstoppable", ViewLocation.HP),
        [Id.Immuned] = ("effect_state_immune", ViewLocation.HP),
        [Id.Invincible] = ("effect_state_invincible", ViewLocation.HP),
        [Id.Hide] = ("effect_state_hidden", ViewLocation.HP),
    };

    /// <summary>Its kind's badge, unless the buff brings a look of its own that says more than a plain arrow.</summary>
    public static (string? Effect, ViewLocation Location) LookOf(BuffInfo buff) =>
        buff.EffectName is null or "" or BuffInfoFactory.SpecialBuff or BuffInfoFactory.SpecialDebuff
        && ByBuffType.TryGetValue(buff.BuffTypeId, out var mark)
            ? mark
            : (buff.EffectName, buff.EffectLocation);

    /// <summary>
    /// Has the same location and offset as madness, so the two would cover each other if they were
    /// ever worn together.
    /// </summary>
    [Template("effect_state_fear")]
    private static void BuildFear(GameObject effect) => ShowBadge(effect, Badge(Figure.Ghost, 0xF2F4FF, 0.22f, 0.36f, 0.4f));

    /// <summary>
    /// A dark disc as backing and a spiral that turns on it, once in 360 / 300 = 1.2 s. The spiral
    /// has no edge of its own; the disc sets it off.
    /// </summary>
    [Template("effect_state_madness")]
    private static void BuildMadness(GameObject effect) => ShowBadge(
        effect,
        Badge(Figure.Disc, 0x3B1238, 0.22f, 0.36f, 0.4f),
        Badge(Figure.Spiral, 0xFF9BEA, 0.22f, 0.36f, 0.4f) with { Edge = 0f, Spin = 300f });

    /// <summary>
    /// Shares its place, 0.62 and 0.36, with the shield of immunity.
    /// </summary>
    [Template("effect_state_vulnerable")]
    private static void BuildVulnerable(GameObject effect) => ShowBadge(effect, Badge(Figure.BrokenHeart, 0xFF9BB8, 0.62f, 0.36f));

    /// <summary>
    /// A crosshair: one bar twice, the second turned by 90 degrees. The bars are 0.62 long and the
    /// ring 0.42 wide, so they stick out by 0.1 on each side.
    /// </summary>
    [Template("effect_state_exposed")]
    private static void BuildExposed(GameObject effect) => ShowBadge(
        effect,
        Badge(Figure.Ring, Gold, 0f, 0.1f, 0.42f) with { Line = 0.1f },
        Badge(Figure.Bar, Gold, 0f, 0.1f, 0.62f) with { Thickness = 0.05f, Edge = 0f },
        Badge(Figure.Bar, Gold, 0f, 0.1f, 0.62f) with { Thickness = 0.05f, Edge = 0f, Angle = 90f });

    /// <summary>
    /// Mirrors the padlock of a bound body, -0.3 against 0.3, so both can be seen at once.
    /// </summary>
    [Template("effect_state_slow")]
    private static void BuildSlow(GameObject effect) => ShowBadge(effect, Badge(Figure.Hourglass, 0xA9CBFF, -0.3f, -0.4f));

    [Template("effect_state_bound")]
    private static void BuildBound(GameObject effect) => ShowBadge(effect, Badge(Figure.Padlock, Bone, 0.3f, -0.4f));

    /// <summary>Half a stun: one star, which reels.</summary>
    [Template("effect_state_stagger")]
    private static void BuildStagger(GameObject effect) => ShowBadge(
        effect,
        Badge(Figure.Ring, Bone, 0f, -0.12f, 0.62f) with { Line = 0.08f, IsFlat = true },
        Badge(Figure.Spangle, Amber, 0f, -0.12f, 0.34f) with { Flight = Flight.Ground, Radius = 0.3f, Orbit = 720f });

    /// <summary>
    /// Takes the place of the plain buff arrow, -0.22 and 0.36.
    /// </summary>
    [Template("effect_state_damage_up")]
    private static void BuildDamageUp(GameObject effect) =>
        ShowBadge(effect, Badge(Figure.Sword, Amber, -0.22f, 0.36f, 0.42f) with { Angle = -35f });

    /// <summary>
    /// The centres are 0.18 apart and each chevron is 0.26 in size, so they overlap into one double
    /// sign.
    /// </summary>
    [Template("effect_state_unstoppable")]
    private static void BuildUnstoppable(GameObject effect) => ShowBadge(
        effect, Badge(Figure.Chevron, Bone, -0.72f, 0.36f, 0.26f), Badge(Figure.Chevron, Bone, -0.54f, 0.36f, 0.26f));

    /// <summary>
    /// The plus lies 0.02 above the shield's centre and has no edge, so it reads as part of the
    /// shield.
    /// </summary>
    [Template("effect_state_immune")]
    private static void BuildImmune(GameObject effect) => ShowBadge(
        effect,
        Badge(Figure.Shield, White, 0.62f, 0.36f, 0.38f),
        Badge(Figure.Plus, 0x2E9E3A, 0.62f, 0.38f, 0.22f) with { Edge = 0f });

    /// <summary>
    /// Sits at 0.76, a row above the badges at 0.36, and can be worn with them.
    /// </summary>
    [Template("effect_state_invincible")]
    private static void BuildInvincible(GameObject effect) => ShowBadge(
        effect,
        Badge(Figure.Shield, Gold, 0f, 0.76f, 0.42f),
        Badge(Figure.Spangle, Ash, 0f, 0.77f, 0.25f) with { Edge = 0f });

    /// <summary>
    /// In the upper row beside the invincible shield: 0.46 between the centres leaves a narrow gap.
    /// </summary>
    [Template("effect_state_hidden")]
    private static void BuildHidden(GameObject effect) => ShowBadge(effect, Badge(Figure.BlindEye, PaleSpark, 0.46f, 0.76f, 0.4f));
}
