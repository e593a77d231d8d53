/*
 * Builds the looks for move orders and for supplies and covers on their way down. The methods
 * marked with Template pass their emitters to Show, and the two impacts share Landing, which only
 * returns emitters. Most looks run out by themselves; the cover's trail has a Rate and no
 * Duration, so it goes on for as long as its effect does. In the orbital mark the times hang
 * together: rings start at 0, 0.6 and 1.2 s and live 0.65 s, so the last closes at 1.85 s, just
 * before beam and outer ring end at 1.9 s.
 */
using Quarnel.Engine.World;

namespace Quarnel;

/// <summary>What answers the player's hand, and what arrives because he called it.</summary>
internal static partial class EffectLooks
{
    /// <summary>Where a troop was sent.</summary>
    [Template("effect_move_ping")]
    private static void BuildPing(GameObject effect) => Show(
        effect,
        Flash(Lime, 1.2f, 0.35f, 0.5f),
        new Emitter(Figure.Ring) { Colors = [Lime], Size = 1.3f, Line = 0.14f, Life = 0.4f, IsFlat = true, IsLight = true, Growth = Closing, FadeIn = 0.2f, FadeOut = 0.2f },
        new Emitter(Figure.Disc) { Colors = [PaleLime], Size = 0.2f, Life = 0.55f, IsFlat = true, FadeOut = 0.4f, Growth = Popping },
        new Emitter(Figure.Chevron) { Colors = [PaleLime, Lime], Size = 0.36f, Angle = -90f, Offset = new Vector3(0f, 1.5f, 0f), Gravity = 9f, Life = 0.45f, FadeIn = 0.1f, FadeOut = 0.2f });

    /// <summary>Something heavy comes down from the supply planes.</summary>
    [Template("effect_spawn_drop")]
    private static void BuildDrop(GameObject effect) => Show(effect, Landing(1f));

    /// <summary>
    /// At 1.35 the pale wave of Landing reaches 4.05 units, so the lime one of 3.6 stays inside it.
    /// Changing the factor moves the first but not the second.
    /// </summary>
    [Template("effect_dropcover_impact")]
    private static void BuildCoverImpact(GameObject effect) => Show(effect, [.. Landing(1.35f), Wave(Lime, 3.6f, 0.4f, 0.05f), Column(Dust, 1f)]);

    /// <summary>The mark in the sky before a cover falls from orbit.</summary>
    [Template("effect_coverdrop_orbital_drop")]
    private static void BuildOrbitalDrop(GameObject effect) => Show(
        effect,
        Flash(Lime, 2f, 1.9f, 0.5f),
        new Emitter(Figure.Beam) { Colors = [PaleLime, Lime], Size = 12f, Thickness = 0.05f, Angle = 90f, Offset = new Vector3(0f, 8.4f, 0f), Life = 1.9f, FadeIn = 0.15f, FadeOut = 0.2f, IsLight = true },
        new Emitter(Figure.Ring) { Colors = [Lime], Size = 2.6f, Line = 0.06f, Life = 0.65f, Every = 0.6f, Duration = 1.7f, IsFlat = true, IsLight = true, Growth = Closing, FadeIn = 0.2f, FadeOut = 0.2f },
        new Emitter(Figure.Ring) { Colors = [Lime], Size = 1.7f, Line = 0.09f, Life = 1.9f, IsFlat = true, IsLight = true, Opacity = 0.6f, FadeIn = 0.1f, FadeOut = 0.1f });

    /// <summary>Follows a cover on its way from the rover.</summary>
    [Template("effect_trail_cover")]
    private static void BuildCoverTrail(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Ball) { Count = 0, Rate = 40f, Colors = [0xFFD65C, 0xA39B82, 0x77705E], Size = (0.16f, 0.34f), Radius = (0f, 0.12f), Speed = (0f, 0.4f), Life = (0.3f, 0.6f), Growth = Swelling, Opacity = 0.8f, FadeOut = 0.7f, IsShaded = true },
        new Emitter(Figure.Glow) { Count = 0, Rate = 30f, Colors = [0xFFA030], Size = 0.8f, Life = 0.15f, IsLight = true, IsCarried = true, Opacity = 0.4f });

    /// <summary>
    /// The factor scales flash, wave and the size, speed and outer radius of the dust; counts,
    /// lives and splinters stay as they are. The inner radius is fixed at 0.2, so a factor below
    /// 0.4 would bring the outer one, 0.5 × size, below it.
    /// </summary>
    private static Emitter[] Landing(float size) =>
    [
        Flash(0xFFE3B8, 2f * size, 0.2f, 0.4f),
        Wave(Bone, 3f * size, 0.35f) with { Opacity = 0.7f },
        new Emitter(Figure.Ball)
        {
            Count = 16,
            Colors = Dust,
            Size = (0.25f * size, 0.5f * size),
            Flight = Flight.Ground,
            Radius = (0.2f, 0.5f * size),
            Speed = (2f * size, 3.5f * size),
            Drag = 5f,
            Gravity = -0.6f,
            Life = (0.4f, 0.7f),
            Growth = Swelling,
            IsEven = true,
            IsShaded = true,
            Opacity = 0.75f,
            FadeOut = 0.6f,
        },
        Splinters(8, [0x6E7563, 0x8E866F], (0.08f, 0.16f), (2f, 4f)),
    ];
}
