/*
 * Assembles the effects of the rifleman's weapons from the emitters and helpers of EffectKit. Each
 * method fills the object it is given under the name in its Template attribute. Other code finds
 * an effect by that string alone, as the projectiles do with Look and DestroyEffect, so a name has
 * to change on both sides at once. Nothing here deals damage or knows the reach of a weapon; sizes
 * are fixed numbers.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>What the rifleman throws, and how his upgrades strike.</summary>
internal static class RiflemanEffects
{
    /// <summary>At the muzzle, as long as the rifle fires all it has; looks along x.</summary>
    [Template("effect_bulletspree")]
    private static void BuildBulletSpree(GameObject effect)
    {
        // A pattern that is not shown itself: it has no colours or size until the two copies below
        // set them. At 22 a second and a life of 0.05, about one star is alive at a time, which
        // makes the muzzle flicker.
        var ray = new Emitter(Figure.Star)
        {
            Count = 0,
            Rate = 22f,
            Life = 0.05f,
            FadeOut = 0f,
            IsCarried = true,
            Growth = Shrinking,
        };
        // The emitters have Count 0 and a Rate, so they stream for as long as the effect lives
        // instead of bursting once. Rate times life gives how many are visible: 44 needles a
        // second living 0.12 to 0.2 make about 5 to 9. The light comes every 0.1 and lives 0.16,
        // so one overlaps the next without a gap. The shards leave 0.55 behind the muzzle, against
        // the x axis, and fall as spent cases would.
        Show(
            effect,
            Aura(Figure.Light, Amber, 2f, 0.55f) with { Every = 0.1f, Life = 0.16f },
            new Emitter(Figure.Glow)
            {
                Count = 0,
                Rate = 22f,
                Colors = [0xFFA030],
                Size = 1.2f,
                Life = 0.07f,
                IsLight = true,
                IsCarried = true,
                Opacity = 0.7f,
            },
            new Emitter(Figure.Needle)
            {
                Count = 0,
                Rate = 44f,
                Colors = [White, 0xFFE9A0],
                Size = (0.8f, 1.5f),
                Thickness = 0.05f,
                Flight = Flight.Forward,
                Cone = 24f,
                Speed = (16f, 24f),
                Life = (0.12f, 0.2f),
                FollowsFlight = true,
                FadeOut = 0.3f,
            },
            ray with { Colors = [Amber], Size = (0.55f, 0.75f) },
            ray with { Colors = [0xFFF3B0], Size = (0.35f, 0.5f) },
            new Emitter(Figure.Shard)
            {
                Count = 0,
                Rate = 18f,
                Colors = [0xFFD65C, 0xBF9A4A],
                PicksColor = true,
                Size = (0.07f, 0.1f),
                Flight = Flight.Up,
                Cone = 30f,
                Offset = new Vector3(-0.55f, 0f, 0f),
                Speed = (1.8f, 2.8f),
                Gravity = 9f,
                Life = 0.5f,
                Spin = (-800f, 800f),
            });
    }

    /// <summary>
    /// Discharge, spokes and wave are all given the same 4; change them together, or the parts no
    /// longer match in size.
    /// </summary>
    [Template("effect_shockmac")]
    private static void BuildShockMagazine(GameObject effect) => Show(
        effect, Discharge(4f, Spokes(9, 4f) with { IsFlat = true, Flight = Flight.Ground }, Wave(PaleSpark, 4f, 0.26f, 0.03f)));

    /// <summary>A gravity zone in its last second.</summary>
    [Template("effect_gravityzone_spacesinking")]
    private static void BuildSinking(GameObject effect) => Show(
        effect,
        [
            Aura(Figure.Light, Violet, 3f, 0.8f) with { Duration = 0.9f },
            new Emitter(Figure.Ring)
            {
                Colors = [0xF6E9FF, Violet],
                Size = 5.6f,
                Line = 0.07f,
                Life = 0.5f,
                Every = 0.16f,
                Duration = 0.6f,
                IsFlat = true,
                IsLight = true,
                Growth = Closing,
                FadeIn = 0.2f,
                FadeOut = 0.1f,
            },
            Drawn(60, [0xF6E9FF, 0xD9A8FF, Violet], 2.6f, 0.4f, 0.65f) with { Offset = BlastMiddle },
            new Emitter(Figure.Ball)
            {
                Colors = [0x140824],
                Size = 1.3f,
                Life = 1f,
                Offset = BlastMiddle,
                Growth = new Curve((0f, 0.2f), (0.8f, 1f), (0.92f, 1.15f), (1f, 0f)),
                FadeOut = 0f,
            },
            .. Later(0.95f, [Glow(0xF6E9FF, 4.5f, 0.25f) with { Offset = BlastMiddle }, Wave(0xD9A8FF, 6f, 0.4f)]),
        ]);

    /// <summary>
    /// GravityGrenade names this as its DestroyEffect, so it plays as the shell ends and its zone
    /// opens. Glow is lifted to BlastMiddle, while flash, wave and splinters keep their default
    /// place.
    /// </summary>
    [Template("effect_gravityzone_open")]
    private static void BuildGravityOpening(GameObject effect) => Show(
        effect,
        Flash(Violet, 2.6f, 0.3f),
        Glow(Violet, 2.2f, 0.3f) with { Offset = BlastMiddle },
        Wave(0xF6E9FF, 4.8f, 0.3f, 0.06f),
        Splinters(8, Dust, (0.08f, 0.16f), (2f, 4f)));

    /// <summary>Struck by a weapon that the area shield has charged.</summary>
    [Template("effect_shieldgenerator_energyspreeshield_hit")]
    private static void BuildChargedHit(GameObject effect) => Show(
        effect,
        Glow(Spark, 1.3f, 0.18f),
        new Emitter(Figure.Hexagon) { Colors = [PaleSpark], Size = 0.62f, Line = 0.09f, Life = 0.2f, FadeOut = 0.5f, Growth = Spreading },
        Sparks(8, [White, PaleSpark, Spark], (0.2f, 0.4f), (2.5f, 5f), 0.2f));

    /// <summary>
    /// Spreads the parts of the common Hit into its own list and adds a halo and splinters, so a
    /// change to Hit shows here too.
    /// </summary>
    [Template("effect_hit_heavybulletspree")]
    private static void BuildHeavyBulletHit(GameObject effect) => Show(
        effect,
        1.3f,
        [.. Hit(8), Halo(White, 1.5f, 0.14f, 0.1f), Splinters(5, [0x66707D, 0x363B45, 0xFFD65C], (0.08f, 0.16f), (2f, 4f))]);

    /// <summary>
    /// The burst's colours run from yellow through orange to a dark red, which sets this hit apart
    /// from the plain one.
    /// </summary>
    [Template("effect_hit_overheatbullet")]
    private static void BuildHotHit(GameObject effect) => Show(
        effect,
        Flash(0xFF7A20, 1.6f, 0.25f, 0.5f),
        Glow(0xFF7A20, 1.5f, 0.28f),
        Burst(Figure.Ball, 10, [0xFFD65C, 0xFFA030, 0xF26A1E, 0xB53A1E], (0.14f, 0.3f), (1.2f, 2.6f), 0.32f),
        Sparks(6, [White, 0xFFD65C], (0.2f, 0.35f), (2.5f, 4.5f), 0.25f));

    /// <summary>
    /// Split grenades look the same, as they spawn from the same projectile template by default.
    /// </summary>
    [Template("effect_projectile_grenade")]
    private static void BuildGrenade(GameObject effect) => ShowThing(effect, "grenade", 1.5f, Lime, 0.16f);

    /// <summary>
    /// Takes the same path as the grenade above, with its own model name, size and colour.
    /// </summary>
    [Template("effect_projectile_gravitygrenade")]
    private static void BuildGravityGrenade(GameObject effect) => ShowThing(effect, "gravitygrenade", 1.6f, Violet, 0.24f);

    /// <summary>Finds its way; its ribbon shows the curves.</summary>
    [Template("effect_projectile_smartbullet")]
    private static void BuildSmartBullet(GameObject effect)
    {
        // The bullet and its ribbon sit on one object and share two colours. A ribbon life of 0.35
        // at the bullet's speed of 18 leaves a trail of about 6.3 units, so a change of speed also
        // changes its length.
        ShowBullet(effect, 0.5f, PaleLime, Lime);
        effect.Add(new TrailView { Colors = [PaleLime, Lime], Width = 0.12f, Life = 0.35f });
    }

    /// <summary>
    /// Uses the shared Blast in the dark and violet tones of the gravity weapon.
    /// </summary>
    [Template("effect_explosion_gravityparticle")]
    private static void BuildGravityCrumbBlast(GameObject effect) => Explode(effect, 0.55f, Blast(Abyss, Violet));
}
