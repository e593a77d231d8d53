/*
 * Builds what shows on or around a body when its state changes: poison, burning, stun, healing, a
 * shield, a level gained, arrival and death. Poison, burning and stun use a Rate or an Every
 * without a Duration and so go on, while the others are bursts that run out. Parts marked
 * IsCarried belong to the body; the dust of death and of the drop is not carried. The two colours
 * declared here are also used by the shot and squad effects.
 */
using System.Numerics;
using Quarnel.Engine;
using Quarnel.Engine.World;

namespace Quarnel;

internal static partial class EffectLooks
{
    /// <summary>
    /// The blue of electricity and shields in all three groups of effects. It is plain red, green
    /// and blue; opacity is set apart from it. Paler tints written as hex values do not follow a
    /// change here.
    /// </summary>
    private const uint Spark = 0x59D7FF;
    /// <summary>
    /// Colours the poison here and the gravity zone among the squad effects, so a new value changes
    /// both.
    /// </summary>
    private const uint Violet = 0xB96BFF;

    [Template("effect_death_machine_electric")]
    private static void BuildElectricity(GameObject effect)
    {
        // New bolts come at 0, 0.12, 0.24, 0.36 and 0.48 seconds, each before the last ones are
        // gone after 0.2, so the body crackles without a pause. No fade: a bolt cuts out at full
        // strength.
        var bolt = new Emitter(Figure.Bolt) { Colors = [0xE8FBFF], Life = 0.2f, Every = 0.12f, Duration = 0.6f, FadeOut = 0f, Offset = new Vector3(0f, 0.5f, 0f) };
        Show(
            effect,
            Flash(Spark, 2.2f, 0.6f, 0.6f),
            Glow(Spark, 2f, 0.6f, 0.7f) with { Offset = new Vector3(0f, 0.5f, 0f) },
            bolt with { Count = 4, Size = (0.8f, 1.3f), Thickness = 0.45f, Line = 0.07f, Angle = (0f, 360f) },
            Sparks(8, [White, Spark], (0.15f, 0.3f), (2f, 4f), 0.3f) with { Offset = new Vector3(0f, 0.5f, 0f) });
    }

    [Template("effect_shield_on")]
    private static void BuildShield(GameObject effect)
    {
        // One cell for three copies. It snaps from 0.7 of its size, 0.35, to the full 0.5 within
        // 30% of its life, then swells slightly while it fades.
        var cell = new Emitter(Figure.Hexagon) { Colors = [0xB8F4FF], Size = 0.5f, Line = 0.06f, Life = 0.25f, FadeOut = 0.5f, Growth = new Curve((0f, 0.7f), (0.3f, 1f), (1f, 1.05f)) };
        // The middle cell comes first, the upper 0.03 and the lower 0.05 seconds later, so the
        // wall seems to build itself. It is gone after 0.3 seconds.
        Show(
            effect,
            Flash(Spark, 1.5f, 0.2f, 0.5f),
            Glow(Spark, 1.7f, 0.25f, 0.75f),
            cell,
            cell with { Offset = new Vector3(0.05f, 0.44f, 0f), Delay = 0.03f },
            cell with { Offset = new Vector3(0.05f, -0.44f, 0f), Delay = 0.05f });
    }

    /// <summary>
    /// The puddle is renewed after 0.6 seconds, just before the old one starts to fade at 0.63, so
    /// it never leaves a gap. At rate 9 and about 0.55 seconds of life, some five spikes stand at
    /// once.
    /// </summary>
    [Template("effect_debuff_poisoned")]
    private static void BuildPoison(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Disc) { Colors = [0x5F3C72], Size = 1.1f, IsFlat = true, IsCarried = true, Life = 0.9f, Every = 0.6f, FadeIn = 0.3f, FadeOut = 0.3f, Opacity = 0.5f },
        new Emitter(Figure.Spike)
        {
            Count = 0,
            Rate = 9f,
            Colors = [Violet, 0x7A3FB0],
            Size = (0.2f, 0.42f),
            Flight = Flight.Up,
            Radius = (0.1f, 0.45f),
            Speed = (0.2f, 0.6f),
            Life = (0.4f, 0.7f),
            Growth = Popping,
            IsCarried = true,
            FadeOut = 0f,
        },
        new Emitter(Figure.Ball) { Count = 0, Rate = 5f, Colors = [0xD9A8FF, Violet], Size = (0.06f, 0.12f), Flight = Flight.Up, Radius = (0f, 0.4f), Speed = (0.5f, 1f), Life = (0.5f, 0.9f), IsCarried = true });

    /// <summary>
    /// Light and glow live 0.3 seconds and restart after 0.2; the overlap of their fades gives a
    /// flicker without darkness. The flames, about eleven at a time, shrink away through Popping
    /// and so need no fade.
    /// </summary>
    [Template("effect_debuff_burning")]
    private static void BuildBurning(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Light) { Colors = [0xFF8A2B], Size = 1.6f, Life = 0.3f, Every = 0.2f, FadeIn = 0.4f, FadeOut = 0.5f, Opacity = 0.35f, IsCarried = true },
        new Emitter(Figure.Glow) { Colors = [0xFF7A20], Size = 1.3f, Life = 0.3f, Every = 0.2f, FadeIn = 0.4f, FadeOut = 0.5f, Opacity = 0.35f, IsLight = true, IsCarried = true, Offset = new Vector3(0f, 0.3f, 0f) },
        new Emitter(Figure.Ball)
        {
            Count = 0,
            Rate = 26f,
            Colors = Fire,
            Size = (0.16f, 0.3f),
            Flight = Flight.Up,
            Cone = 12f,
            Radius = (0f, 0.28f),
            Speed = (0.9f, 1.7f),
            Life = (0.3f, 0.55f),
            Angle = (0f, 360f),
            Growth = Popping,
            IsCarried = true,
            FadeOut = 0f,
        });

    [Template("effect_buff_heal_small")]
    private static void BuildHeal(GameObject effect) => Show(
        effect,
        Flash(Lime, 1.5f, 0.5f, 0.4f),
        new Emitter(Figure.Ring) { Colors = [Lime], Size = 1.5f, Line = 0.12f, Life = 0.6f, IsFlat = true, IsLight = true, IsCarried = true, Growth = new Curve((0f, 0.5f), (0.5f, 1f), (1f, 1.05f)) },
        new Emitter(Figure.Plus)
        {
            Count = 6,
            Colors = [0xD8FF9E, Lime],
            Size = (0.16f, 0.27f),
            Flight = Flight.Up,
            Radius = (0.15f, 0.5f),
            Speed = (1f, 1.5f),
            Drag = 1f,
            Life = (0.45f, 0.7f),
            Growth = Popping,
            IsEven = true,
            IsCarried = true,
            FadeOut = 0f,
        });

    /// <summary>
    /// A single Radius value keeps the stars on a circle, three or four at a time. The ring's
    /// Thickness of 0.5 makes it half as high as wide, 0.62 by 0.31, like a circle seen at a slant.
    /// </summary>
    [Template("effect_stun_head")]
    private static void BuildStun(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Star)
        {
            Count = 0,
            Rate = 7f,
            Colors = [0xFFE66B, 0xFFB23E],
            Size = (0.1f, 0.14f),
            Flight = Flight.Ground,
            Radius = 0.26f,
            Life = 0.5f,
            Spin = 400f,
            Growth = Popping,
            IsCarried = true,
            FadeOut = 0f,
        },
        new Emitter(Figure.Ring) { Colors = [0xFFE66B], Size = 0.62f, Line = 0.08f, Life = 0.5f, Every = 0.4f, FadeIn = 0.3f, FadeOut = 0.4f, Opacity = 0.5f, IsLight = true, IsCarried = true, Thickness = 0.5f });

    /// <summary>
    /// Smoke and shards part ways: the balls have drag but no gravity and hang in the air, while
    /// gravity 9 pulls the shards back down within their life.
    /// </summary>
    [Template("effect_death_dust")]
    private static void BuildDeathDust(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Ball)
        {
            Count = 9,
            Colors = [0x6A5A72, 0x4A3F5A],
            Size = (0.2f, 0.45f),
            Flight = Flight.Up,
            Cone = 60f,
            Radius = (0.05f, 0.4f),
            Speed = (0.5f, 1.2f),
            Drag = 2f,
            Life = (0.4f, 0.75f),
            Growth = new Curve((0f, 0.4f), (0.4f, 1f), (1f, 0.7f)),
            Opacity = 0.7f,
            FadeOut = 0.7f,
            IsShaded = true,
        },
        new Emitter(Figure.Shard) { Count = 8, Colors = [0x32264A, 0x1F172B], PicksColor = true, Size = (0.1f, 0.22f), Flight = Flight.Up, Cone = 55f, Speed = (1.5f, 3.2f), Gravity = 9f, Spin = (-600f, 600f), Life = (0.4f, 0.7f) });

    /// <summary>
    /// Three rings start, at 0, 0.18 and 0.36 seconds, and about six chevrons rise (12 × 0.5). The
    /// beam is turned upright and centred at height 1, so its 3 units reach from -0.5 to 2.5.
    /// </summary>
    [Template("effect_levelup")]
    private static void BuildLevelUp(GameObject effect) => Show(
        effect,
        Flash(0xFFE66B, 2.4f, 0.7f, 0.7f),
        new Emitter(Figure.Ring) { Count = 1, Every = 0.18f, Duration = 0.5f, Colors = [0xFFE66B, Lime], Size = 2f, Line = 0.1f, Life = 0.5f, IsFlat = true, IsLight = true, IsCarried = true, Growth = Spreading },
        new Emitter(Figure.Beam) { Colors = [0xFFE9A0], Size = 3f, Thickness = 0.5f, Angle = 90f, Offset = new Vector3(0f, 1f, 0f), Life = 0.55f, FadeIn = 0.1f, FadeOut = 0.7f, IsLight = true, IsCarried = true, Opacity = 0.8f },
        new Emitter(Figure.Chevron) { Count = 0, Rate = 12f, Duration = 0.5f, Colors = [0xFFFBE8, 0xFFD65C], Size = (0.2f, 0.3f), Angle = 90f, Flight = Flight.Up, Radius = (0.1f, 0.5f), Speed = (1.8f, 2.6f), Life = (0.4f, 0.6f), IsCarried = true, Growth = Popping, FadeOut = 0f });

    /// <summary>
    /// The dust races outwards and is soon stopped by a drag of 5; its negative gravity then lets
    /// it lift a little, while the shards fall under 10.
    /// </summary>
    [Template("effect_spawn_drop")]
    private static void BuildDrop(GameObject effect) => Show(
        effect,
        Flash(0xFFE3B8, 2f, 0.2f, 0.4f),
        new Emitter(Figure.Ring) { Colors = [0xEDE3CB], Size = 3f, Line = 0.08f, Life = 0.35f, IsFlat = true, IsLight = true, Opacity = 0.7f, Growth = Spreading },
        new Emitter(Figure.Ball)
        {
            Count = 16,
            Colors = [0xA39B82, 0x8E866F],
            Size = (0.25f, 0.5f),
            Flight = Flight.Ground,
            Radius = (0.2f, 0.5f),
            Speed = (2f, 3.5f),
            Drag = 5f,
            Gravity = -0.6f,
            Life = (0.4f, 0.7f),
            Growth = new Curve((0f, 0.4f), (0.4f, 1f), (1f, 0.6f)),
            IsEven = true,
            IsShaded = true,
            Opacity = 0.75f,
            FadeOut = 0.6f,
        },
        new Emitter(Figure.Shard) { Count = 8, Colors = [0x6E7563, 0x8E866F], PicksColor = true, Size = (0.08f, 0.16f), Flight = Flight.Up, Cone = 50f, Speed = (2f, 4f), Gravity = 10f, Spin = (-600f, 600f), Life = (0.4f, 0.7f) });
}
