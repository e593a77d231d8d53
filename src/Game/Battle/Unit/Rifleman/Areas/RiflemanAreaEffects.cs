/*
 * Builds the looks of the rifleman's areas, each in a static method bound to a template name. The
 * methods hold no state: they put layers together from EffectKit's helpers and own emitters and
 * pass them on, mostly through Show, while the bullet blast goes through Explode. The names are
 * the link to the game code, which asks for them as strings: the poison area, for example, names
 * its own look and adds the nerve gas as an inner effect. Renaming a template therefore means
 * changing its users as well.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>What lies in the rifleman's areas.</summary>
internal static class RiflemanAreaEffects
{
    /// <summary>A dome that our people stand in.</summary>
    [Template("effect_area_areashield")]
    private static void BuildAreaShield(GameObject effect) => Show(
        effect,
        Ground(0x3E9CA8, 0.16f),
        Rim(Lime),
        Lasting(Figure.Dome, 0x8FE8FF, 1f, 0.9f) with { Thickness = 0.85f, Growth = Flooding });

    /// <summary>The dome falls apart into its cells.</summary>
    [Template("effect_area_areashield_end")]
    private static void BuildDomeEnd(GameObject effect) => Show(
        effect,
        Flash(Spark, 0.7f, 0.3f, 0.6f),
        Wave(PaleSpark, 1.25f, 0.35f, 0.04f),
        new Emitter(Figure.Hexagon)
        {
            Count = 16,
            Colors = [White, PaleSpark, Spark],
            Size = (0.07f, 0.13f),
            Flight = Flight.Ground,
            Radius = (0.3f, 0.5f),
            Offset = new Vector3(0f, 0.15f, 0f),
            Speed = (0.15f, 0.5f),
            Gravity = 1.5f,
            Spin = (-300f, 300f),
            Life = (0.3f, 0.55f),
            IsEven = true,
            FadeOut = 0.6f,
        });

    /// <summary>A blow that the dome has taken.</summary>
    [Template("effect_areashield_absorb")]
    private static void BuildDomeAbsorb(GameObject effect) =>
        Show(effect, Cells(0.8f)).LimitSpawnCount = MostHits;

    /// <summary>Runs along the rim of a dome that shocks.</summary>
    [Template("effect_area_electricityshield")]
    private static void BuildElectricDome(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Bolt)
        {
            Count = 0,
            Rate = 16f,
            Colors = [White, PaleSpark],
            Size = (0.14f, 0.26f),
            Thickness = 0.4f,
            Line = 0.08f,
            Flight = Flight.Ground,
            Radius = (0.44f, 0.52f),
            Offset = new Vector3(0f, 0.04f, 0f),
            Angle = (0f, 360f),
            Life = 0.13f,
            IsCarried = true,
        });

    /// <summary>
    /// Look only: FirePatches gives the radius, damage and duration when it spawns the burning
    /// area, and none of them is set here.
    /// </summary>
    [Template("effect_area_burningsea")]
    private static void BuildBurningGround(GameObject effect) => Show(effect, BurningGround(34f));

    /// <summary>One short burst, as wide as the area.</summary>
    [Template("effect_area_explosionbullet")]
    private static void BuildBulletBlast(GameObject effect) => Explode(effect, 0.2f, Blast(Fire, 0xFF7A20));

    /// <summary>Where all things fall to.</summary>
    [Template("effect_area_gravitygrenade")]
    private static void BuildGravityZone(GameObject effect)
    {
        // Shared by the glow and both discs below, so that they stay concentric; a change to just
        // one of them would pull the core apart.
        var middle = new Vector3(0f, 0.14f, 0f);
        // The two spirals turn the same way at 150 and 260, so the thin pale one gains 110 a
        // second on the broad one, while the shards orbit with the opposite sign. The dark disc is
        // a little smaller than the pale one, 0.18 against 0.2, which leaves a narrow bright edge.
        // Each with expression copies what the helper returns and changes the named properties
        // alone, so the helper's other settings still hold.
        Show(
            effect,
            Ground(0x140824, 0.5f),
            Lasting(Figure.Spiral, 0x7A3FB0, 1f, 0.9f) with { IsFlat = true, Line = 0.1f, Spin = 150f },
            Lasting(Figure.Spiral, 0xE2C4FF, 0.9f, 0.9f) with { IsFlat = true, Line = 0.025f, Spin = 260f },
            Rim(Bone),
            Drawn(18, Dust, 0.48f, 0.8f, float.PositiveInfinity) with
            {
                Figure = Figure.Shard,
                Size = (0.03f, 0.06f),
                Thickness = 1f,
                Flight = Flight.Ground,
                Offset = new Vector3(0f, 0.08f, 0f),
                Orbit = -170f,
            },
            Aura(Figure.Glow, Violet, 0.5f, 0.9f) with { Offset = middle },
            Lasting(Figure.Disc, 0xF6E9FF, 0.2f) with { Offset = middle },
            Lasting(Figure.Disc, 0x140824, 0.18f) with { Offset = middle });
    }

    /// <summary>A crumb of gravity that will burst.</summary>
    [Template("effect_area_gravitygrenadeparticle")]
    private static void BuildGravityCrumb(GameObject effect) => Show(
        effect,
        Aura(Figure.Glow, Violet, 1f, 0.8f),
        Lasting(Figure.Spiral, 0xD9A8FF, 1.1f) with { Line = 0.08f, Spin = 420f },
        Lasting(Figure.Disc, 0xF6E9FF, 0.46f),
        Lasting(Figure.Disc, 0x140824, 0.38f),
        Drawn(14, [0xF6E9FF, Violet], 0.8f, 0.3f, float.PositiveInfinity) with { Size = (0.2f, 0.35f) });

    /// <summary>
    /// The poison area uses this as its main look. The nerve gas is a separate effect, so that the
    /// area can switch it on or off without touching this one.
    /// </summary>
    [Template("effect_area_toxicadditives")]
    private static void BuildToxicCloud(GameObject effect) => Show(effect, ToxicGround());

    /// <summary>Lies over the poison when that slows, too.</summary>
    [Template("effect_area_nervegas")]
    private static void BuildNerveGas(GameObject effect) => Show(
        effect,
        Within(Figure.Spiral, 7f, [0xFFFDD8, 0xF2F08A], (0.22f, 0.32f), 1.3f) with { Count = 3, Speed = (0.08f, 0.16f), Spin = 160f });
}
