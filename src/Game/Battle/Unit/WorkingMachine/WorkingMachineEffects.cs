/*
 * Builds the effects for full speed, for the shredder and for the chase, each bound to its name by
 * the Template attribute. WorkingMachine_Attack spawns them by the same strings, so a name has to
 * change on both sides. The two chase effects belong together: they are spawned in one go and
 * attached to the machine, one at its middle and one at its bottom. Both also clear
 * FixScaleRotation on what Show returns, which the other two leave as it is.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>The working machine's saw and tracks.</summary>
internal static class WorkingMachineEffects
{
    /// <summary>The saw reached its full speed.</summary>
    [Template("effect_maxspeed")]
    private static void BuildFullSpeed(GameObject effect) => Show(
        effect,
        Flash(Red, 2.2f, 0.35f, 0.7f),
        Halo(0xFF9A8A, 2.4f, 0.3f, 0.1f),
        Sparks(18, [White, 0xFFD65C, 0xFF7A20], (0.3f, 0.6f), (4f, 8f), 0.3f),
        new Emitter(Figure.Crescent)
        {
            Count = 3,
            Colors = [0xFF9A8A, Red],
            Size = (1.6f, 2.2f),
            Line = 0.09f,
            Angle = (0f, 360f),
            Spin = 1200f,
            Life = 0.3f,
            FadeOut = 0.4f,
        });

    /// <summary>
    /// Shown on the victim, in the same update in which the machine itself shows its full speed, so
    /// the two are seen side by side.
    /// </summary>
    [Template("effect_perfectshredder_poping")]
    private static void BuildShredder(GameObject effect) => Show(
        effect,
        Flash(Red, 1.6f, 0.2f, 0.6f),
        Glow(0xC02434, 1.8f, 0.25f, 0.7f),
        Cut(0xFF9A8A, 2f, 0.14f) with { Count = 4, Angle = (0f, 180f) },
        Burst(Figure.Ball, 14, [0xF04A3C, 0xC02434, 0x8E1F2F], (0.1f, 0.24f), (2f, 5f), 0.35f) with { Gravity = 8f },
        Sparks(8, [White, 0xFFD65C], (0.2f, 0.4f), (4f, 7f), 0.2f));

    /// <summary>The machine runs on its tracks: smoke from the body, stones from below.</summary>
    [Template("effect_chainsawcaterpillar_mid")]
    private static void BuildCaterpillarBody(GameObject effect) => Show(
        effect,
        Aura(Figure.Glow, Red, 1.8f, 0.35f),
        Rising(Figure.Ball, 12f, [0x5E5058, 0x4A3F46], (0.2f, 0.4f), 0.7f) with
        {
            Offset = new Vector3(-0.4f, 0.3f, 0f),
            IsCarried = false,
            IsShaded = true,
            Opacity = 0.6f,
            FadeOut = 0.6f,
            Growth = Swelling,
        },
        Rising(Figure.Needle, 16f, [0xFFD65C, 0xFF7A20], (0.2f, 0.4f), 0.3f) with { Thickness = 0.13f, Angle = 90f, Speed = (2f, 4f) })
        .FixScaleRotation = false;

    /// <summary>
    /// Both emitters stream by Rate, with Count at 0. The dust flies Forward at a negative speed,
    /// which sends it out behind, and its negative gravity lets it rise. The stones go up and are
    /// pulled down again: one that starts straight up at 3 turns after 0.3 s of its 0.45 s.
    /// </summary>
    [Template("effect_chainsawcaterpillar_bottom")]
    private static void BuildCaterpillarTracks(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Ball)
        {
            Count = 0,
            Rate = 22f,
            Colors = Dust,
            Size = (0.18f, 0.4f),
            Flight = Flight.Forward,
            Cone = 30f,
            Offset = new Vector3(-0.5f, 0.1f, 0f),
            Speed = (-2.5f, -1f),
            Drag = 3f,
            Gravity = -0.8f,
            Life = (0.3f, 0.6f),
            Growth = Swelling,
            Opacity = 0.7f,
            FadeOut = 0.6f,
            IsShaded = true,
        },
        new Emitter(Figure.Shard)
        {
            Count = 0,
            Rate = 14f,
            Colors = [0x6E7563, 0x4E4E5C],
            PicksColor = true,
            Size = (0.07f, 0.15f),
            Flight = Flight.Up,
            Cone = 50f,
            Offset = new Vector3(-0.4f, 0f, 0f),
            Speed = (2f, 3.5f),
            Gravity = 10f,
            Spin = (-700f, 700f),
            Life = 0.45f,
        })
        .FixScaleRotation = false;
}
