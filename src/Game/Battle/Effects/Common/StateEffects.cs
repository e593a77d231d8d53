using Quarnel.Engine.World;
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>What a body wears as long as something holds for it. Each must be told apart in a crowd.</summary>
internal static class StateEffects
{
    [Template("effect_buff_special")]
    private static void BuildBuff(GameObject effect) => Show(effect, Mark(Figure.Chevron, 90f, PaleLime, Lime));

    [Template("effect_debuff_special")]
    private static void BuildDebuff(GameObject effect) => Show(effect, Mark(Figure.Chevron, -90f, 0xE2B4FF, Violet));

    /// <summary>Stays as long as the shield holds; the cells show themselves at once and then now and again.</summary>
    [Template("effect_shield_on")]
    private static void BuildShield(GameObject effect) => Show(
        effect,
        [
            Flash(Spark, 1.5f, 0.2f, 0.5f),
            Glow(Spark, 1.7f, 0.25f, 0.75f),
            .. Cells(1f),
            Aura(Figure.Ring, Spark, 1.55f, 0.4f) with { Line = 0.16f, Thickness = 1.1f },
            Aura(Figure.Glow, Spark, 1.5f, 0.16f),
            new Emitter(Figure.Hexagon)
            {
                Count = 0,
                Rate = 3.5f,
                Colors = [PaleSpark],
                Size = (0.26f, 0.36f),
                Line = 0.07f,
                Radius = (0.35f, 0.62f),
                Life = 0.45f,
                FadeIn = 0.3f,
                FadeOut = 0.5f,
                Opacity = 0.8f,
                IsCarried = true,
            },
        ]);

    [Template("effect_debuff_poisoned")]
    private static void BuildPoison(GameObject effect) => Show(
        effect,
        Rising(Figure.Ball, 12f, [0xD9A8FF, Violet, 0x7A3FB0], (0.12f, 0.25f), 0.8f),
        Rising(Figure.Spike, 7f, [0xD9A8FF, Violet], (0.2f, 0.38f), 0.55f) with { Speed = (0.2f, 0.6f) },
        Aura(Figure.Glow, 0x8A3FD0, 1.3f, 0.4f));

    [Template("effect_debuff_burning")]
    private static void BuildBurning(GameObject effect) => Show(effect, Flames(26f, 0.28f));

    [Template("effect_debuff_bleeding")]
    private static void BuildBleeding(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Ball)
        {
            Count = 0,
            Rate = 14f,
            Colors = [0xFF5A4C, 0xD82A34, 0xA01F2F],
            PicksColor = true,
            Size = (0.11f, 0.19f),
            Flight = Flight.Up,
            Cone = 50f,
            Radius = (0.05f, 0.25f),
            Speed = (0.8f, 1.8f),
            Gravity = 7f,
            Life = (0.35f, 0.55f),
            IsCarried = true,
            FadeOut = 0.2f,
        },
        Cut(0xF04A3C, 0.6f, 0.07f) with { Angle = (20f, 60f), Every = 0.6f, Radius = (0f, 0.12f), IsCarried = true });

    /// <summary>Shots go through: cracks of light in the armour.</summary>
    [Template("effect_debuff_internalpenetrate")]
    private static void BuildPenetrable(GameObject effect) => Show(
        effect,
        Aura(Figure.Glow, 0xFF7A20, 1f, 0.35f),
        new Emitter(Figure.Bolt)
        {
            Count = 2,
            Every = 0.4f,
            Colors = [0xFFD65C],
            Size = (0.45f, 0.7f),
            Thickness = 0.4f,
            Line = 0.09f,
            Angle = (0f, 360f),
            Radius = (0f, 0.15f),
            Life = 0.3f,
            FadeOut = 0.4f,
            IsCarried = true,
        });

    [Template("effect_stun_head")]
    private static void BuildStun(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Star)
        {
            Count = 0,
            Rate = 7f,
            Colors = [0xFFE66B, Amber],
            Size = (0.15f, 0.21f),
            Flight = Flight.Ground,
            Radius = 0.3f,
            Life = 0.5f,
            Spin = 400f,
            Growth = Popping,
            IsCarried = true,
            FadeOut = 0f,
        },
        new Emitter(Figure.Ring)
        {
            Colors = [0xFFE66B],
            Size = 0.72f,
            Line = 0.12f,
            Life = 0.5f,
            Every = 0.4f,
            FadeIn = 0.3f,
            FadeOut = 0.4f,
            Opacity = 0.5f,
            IsLight = true,
            IsCarried = true,
            Thickness = 0.5f,
        });

    /// <summary>Faster and faster: streaks along the body.</summary>
    [Template("effect_overdrive")]
    private static void BuildOverdrive(GameObject effect) => Show(
        effect,
        Aura(Figure.Glow, Amber, 1.6f, 0.55f),
        Rising(Figure.Chevron, 11f, [0xFFF3B0, 0xFFD65C, Amber], (0.2f, 0.3f), 0.45f) with { Angle = 90f, Speed = (1.6f, 2.4f) },
        Bolts(1, (0.4f, 0.7f), 0.08f, 0xFFE9A0) with { Every = 0.18f, Radius = (0f, 0.3f), IsCarried = true });

    /// <summary>Who strikes this body hurts himself.</summary>
    [Template("effect_thorns")]
    private static void BuildThorns(GameObject effect)
    {
        var thorn = new Emitter(Figure.Needle)
        {
            Count = 9,
            Every = 0.8f,
            Size = (0.34f, 0.5f),
            Thickness = 0.22f,
            Radius = (0.55f, 0.62f),
            Speed = 0.12f,
            Life = 0.85f,
            IsEven = true,
            IsCarried = true,
            FollowsFlight = true,
            FadeIn = 0.2f,
            FadeOut = 0.25f,
        };
        Show(effect, Aura(Figure.Ring, 0x6FD60A, 1.05f, 0.35f), thorn with { Colors = [PaleLime, 0x6FD60A], PicksColor = true });
    }

    /// <summary>A blow comes back.</summary>
    [Template("effect_counter")]
    private static void BuildCounter(GameObject effect) => Show(
        effect,
        [
            Flash(Lime, 1.6f, 0.2f, 0.6f),
            Halo(PaleLime, 1.9f, 0.22f, 0.1f),
            .. Cross(White, 2.4f, 0.16f, 45f),
            Sparks(9, [White, PaleLime, Lime], (0.25f, 0.45f), (3f, 6f), 0.22f),
        ]);

    [Template("effect_buff_heal_small")]
    private static void BuildHeal(GameObject effect) =>
        Show(effect, Healing(6, 1.5f, [PaleLime, Lime])).LimitSpawnCount = MostHits;

    [Template("effect_levelup")]
    private static void BuildLevelUp(GameObject effect) => Show(
        effect,
        Flash(0xFFE66B, 2.4f, 0.7f, 0.7f),
        Wave(0xFFE66B, 2f, 0.5f, 0.1f) with { Every = 0.18f, Duration = 0.5f, IsCarried = true },
        new Emitter(Figure.Beam)
        {
            Colors = [0xFFE9A0],
            Size = 3f,
            Thickness = 0.5f,
            Angle = 90f,
            Offset = new Vector3(0f, 1f, 0f),
            Life = 0.55f,
            FadeIn = 0.1f,
            FadeOut = 0.7f,
            IsLight = true,
            IsCarried = true,
            Opacity = 0.8f,
        },
        Rising(Figure.Chevron, 12f, [0xFFFBE8, 0xFFD65C], (0.2f, 0.3f)) with { Duration = 0.5f, Angle = 90f, Speed = (1.8f, 2.6f) });

    [Template("effect_boss_aura")]
    private static void BuildBossAura(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Ring)
        {
            Colors = [0xFF2A3A],
            Size = 3.6f,
            Line = 0.2f,
            Life = 1.2f,
            Every = 0.6f,
            FadeIn = 0.5f,
            FadeOut = 0.5f,
            Opacity = 0.75f,
            IsFlat = true,
            IsLight = true,
            IsCarried = true,
        },
        new Emitter(Figure.Light)
        {
            Colors = [0xFF2A3A],
            Size = 2.2f,
            Life = 1.2f,
            Every = 0.6f,
            FadeIn = 0.5f,
            FadeOut = 0.5f,
            Opacity = 0.5f,
            IsCarried = true,
        },
        Rising(Figure.Spike, 11f, [0xB0303A, 0x2A1826, 0x571A33], (0.35f, 0.6f), 1.3f) with
        {
            Angle = (-16f, 16f),
            Flight = Flight.Ground,
            Radius = (1f, 1.35f),
            Speed = 0f,
            Growth = new Curve((0f, 0f), (0.15f, 1.1f), (0.25f, 1f), (0.75f, 1f), (1f, 0f)),
        });

    /// <summary>Over the head: one sign that nods, in the direction in which things go.</summary>
    private static Emitter[] Mark(Figure figure, float angle, uint pale, uint color)
    {
        var step = angle > 0f ? 1f : -1f;
        var sign = new Emitter(figure)
        {
            Colors = [pale, color],
            Size = 0.3f,
            Angle = angle,
            Life = 0.7f,
            Every = 0.55f,
            Speed = 0f,
            Gravity = -1.4f * step,
            FadeIn = 0.2f,
            FadeOut = 0.35f,
            IsCarried = true,
        };
        return [Aura(Figure.Glow, color, 0.9f, 0.4f), sign, sign with { Offset = new Vector3(0f, -0.16f * step, 0f), Delay = 0.1f }];
    }
}
