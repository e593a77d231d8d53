/*
 * Builds the war machine's effects, each bound to its name by the Template attribute. The names of
 * the launch, the machine's blast and the scorch must match the strings that the skill nodes
 * spawn, odd spelling included. In the launch, flash, glow and needles share one beat of 0.15 s
 * over 1.3 s, so change them together; the smoke streams by rate and lasts slightly longer. The
 * landing mark takes its delay from the missile area's FallSeconds, less half a second, and so
 * moves along when the fall time changes.
 */
using InGame.AOE;
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>The war machine's salvo and its end.</summary>
internal static class WarMachineEffects
{
    /// <summary>The missiles leave their tubes, upwards.</summary>
    [Template("effect_shootingfire_luanching")]
    private static void BuildMissileLaunch(GameObject effect) => Show(
        effect,
        Flash(0xFF7A20, 2.2f, 0.3f, 0.7f) with { Every = 0.15f, Duration = 1.3f },
        new Emitter(Figure.Glow)
        {
            Colors = [0xFF7A20],
            Size = 1.8f,
            Life = 0.2f,
            Every = 0.15f,
            Duration = 1.3f,
            IsLight = true,
            Opacity = 0.8f,
        },
        new Emitter(Figure.Needle)
        {
            Colors = [Danger],
            Edge = EdgeWidth,
            Size = 1.1f,
            Thickness = 0.12f,
            Flight = Flight.Up,
            Cone = 9f,
            Speed = (13f, 16f),
            Life = 0.7f,
            Every = 0.15f,
            Duration = 1.3f,
            FollowsFlight = true,
            FadeOut = 0.1f,
        },
        new Emitter(Figure.Ball)
        {
            Count = 0,
            Rate = 30f,
            Colors = [0xFFD65C, 0xA0826E, 0x7A665F, 0x5E5058],
            Size = (0.2f, 0.5f),
            Radius = (0f, 0.3f),
            Speed = (0.4f, 1.2f),
            Gravity = -1f,
            Life = (0.5f, 0.9f),
            Duration = 1.4f,
            Growth = Swelling,
            Opacity = 0.75f,
            FadeOut = 0.6f,
            IsShaded = true,
        });

    /// <summary>
    /// The spread puts the emitters of the shared Blast and one Wave into a single list. A change
    /// to Blast in EffectKit therefore shows here and in the machine's own blast alike.
    /// </summary>
    [Template("effect_explosion_shootingfire")]
    private static void BuildMissileBlast(GameObject effect) => Explode(
        effect, 0.9f, [.. Blast(Fire, 0xFF5A2A), Wave(Red, 4.6f, 0.35f, 0.06f)]);

    /// <summary>
    /// Layers more over the shared Blast, in steps: the splinters get no delay here, the pale ring
    /// waits 0.08 s and the dark puffs 0.12 s, so the smoke comes in after the flash. The explosion
    /// node passes the radius of its damage circle to ReachTo on the effect built here, which ties
    /// the picture to the area that was really hit.
    /// </summary>
    [Template("effect_explosion_warmachine_selfbomb_body")]
    private static void BuildWarMachineBlast(GameObject effect) => Explode(
        effect,
        1.5f,
        [
            .. Blast(Fire, 0xFF7A20),
            Wave(0xFFD9A0, 8f, 0.6f, 0.05f) with { Delay = 0.08f },
            Puffs(14, [0x7A665F, 0x4A3F46, 0x34313D], (0.6f, 1.1f), 1.3f, 1.3f) with { Delay = 0.12f, Offset = BlastMiddle },
            Splinters(16, [0x34313D, 0x4E4956, 0x93392A], (0.2f, 0.45f), (5f, 9f)),
        ]);

    /// <summary>The scorched ground that stays for a while.</summary>
    [Template("effect_warmachine_selfbomb_trace")]
    private static void BuildScorch(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Scorch)
        {
            Colors = [0x2A2228],
            Size = 5.4f,
            Life = 5f,
            IsFlat = true,
            Opacity = 0.45f,
            FadeIn = 0.02f,
            FadeOut = 0.5f,
        },
        new Emitter(Figure.Scorch)
        {
            Colors = [0x1A1418],
            Size = 3.2f,
            Life = 4.6f,
            IsFlat = true,
            Opacity = 0.5f,
            FadeIn = 0.02f,
            FadeOut = 0.5f,
        },
        new Emitter(Figure.Glow)
        {
            Colors = [0xFF7A20, 0x8A2010],
            Size = 3.4f,
            Life = 2.2f,
            IsFlat = true,
            IsLight = true,
            Opacity = 0.7f,
            FadeOut = 0.9f,
        },
        Rising(Figure.Ball, 9f, [0x5E5058, 0x4A3F46], (0.2f, 0.42f), 1.1f) with
        {
            Duration = 3f,
            Radius = (0f, 1.6f),
            Opacity = 0.55f,
            FadeOut = 0.6f,
            IsShaded = true,
            Growth = Swelling,
        },
        Tongues(9f, 1.6f, (0.25f, 0.5f)) with { Duration = 2.4f });

    /// <summary>One missile of the war machine comes down here.</summary>
    [Template("effect_area_warmachine_missile")]
    private static void BuildMissileTarget(GameObject effect) => Show(
        effect, Falling(Danger, Danger) with { Edge = EdgeWidth, Delay = AOE_WarMachineMissile.FallSeconds - 0.5f });
}
