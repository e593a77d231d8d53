using Quarnel.Engine.World;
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
        Border(Spark, 0.8f),
        Aura(Figure.Ring, Spark, 1f, 0.35f) with { Line = 0.05f, Thickness = 0.92f, Offset = new Vector3(0f, 0.1f, 0f) },
        Within(Figure.Hexagon, 12f, [PaleSpark, Spark], (0.07f, 0.13f), 0.8f) with { Line = 0.1f, Speed = (0.05f, 0.16f) });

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

    [Template("effect_area_burningsea")]
    private static void BuildBurningGround(GameObject effect) => Show(effect, BurningGround(34f));

    /// <summary>One short burst, as wide as the area.</summary>
    [Template("effect_area_explosionbullet")]
    private static void BuildBulletBlast(GameObject effect) => Explode(effect, 0.2f, Blast(Fire, 0xFF7A20));

    /// <summary>Where all things fall to.</summary>
    [Template("effect_area_gravitygrenade")]
    private static void BuildGravityZone(GameObject effect)
    {
        var middle = new Vector3(0f, 0.14f, 0f);
        Show(
            effect,
            Ground(0x3B2562, 0.35f),
            Border(Violet, 0.7f),
            Aura(Figure.Light, Violet, 0.7f, 0.8f),
            new Emitter(Figure.Ring)
            {
                Colors = [Violet, 0xF6E9FF],
                Size = 1f,
                Line = 0.05f,
                Life = 0.8f,
                Every = 0.3f,
                IsFlat = true,
                IsLight = true,
                IsCarried = true,
                Growth = Closing,
                FadeIn = 0.3f,
                FadeOut = 0.1f,
            },
            Drawn(40, [0xF6E9FF, 0xD9A8FF, Violet], 0.5f, 0.45f, float.PositiveInfinity) with
            {
                Size = (0.06f, 0.13f),
                Flight = Flight.Ground,
                Offset = new Vector3(0f, 0.05f, 0f),
            },
            Aura(Figure.Glow, Violet, 0.55f, 0.7f) with { Offset = middle },
            new Emitter(Figure.Ball)
            {
                Colors = [0x140824],
                Size = 0.2f,
                Life = 0.6f,
                Every = 0.5f,
                Offset = middle,
                Spin = 120f,
                IsCarried = true,
                FadeOut = 0.1f,
            },
            new Emitter(Figure.Ring)
            {
                Colors = [0xF6E9FF],
                Size = 0.25f,
                Line = 0.08f,
                Life = 0.6f,
                Every = 0.5f,
                Offset = middle,
                IsLight = true,
                IsCarried = true,
                FadeIn = 0.1f,
                FadeOut = 0.1f,
            });
    }

    /// <summary>A crumb of gravity that will burst.</summary>
    [Template("effect_area_gravitygrenadeparticle")]
    private static void BuildGravityCrumb(GameObject effect) => Show(
        effect,
        Aura(Figure.Glow, Violet, 1f, 0.8f),
        new Emitter(Figure.Ball)
        {
            Colors = [0x1F0E38],
            Size = 0.5f,
            Life = 0.6f,
            Every = 0.5f,
            Spin = 200f,
            IsCarried = true,
            FadeOut = 0.1f,
        },
        Drawn(14, [0xF6E9FF, Violet], 0.8f, 0.3f, float.PositiveInfinity) with { Size = (0.2f, 0.35f) });

    [Template("effect_area_toxicadditives")]
    private static void BuildToxicCloud(GameObject effect) => Show(effect, ToxicGround([0xA8C060, 0x7F9A48, 0x5F7A50], 0xB8E04A));

    /// <summary>Lies over the poison when that slows, too.</summary>
    [Template("effect_area_nervegas")]
    private static void BuildNerveGas(GameObject effect) => Show(
        effect,
        Within(Figure.Ball, 9f, [0xE6E04A, 0xBFC85A], (0.16f, 0.28f), 1.3f) with
        {
            Speed = (0.03f, 0.1f),
            Growth = Swelling,
            Opacity = 0.4f,
            FadeIn = 0.3f,
            FadeOut = 0.5f,
            IsShaded = true,
        });
}
