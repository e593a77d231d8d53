/*
 * Builds the looks of explosions and of what comes before and after them. Most builders start from
 * Blast, which gives flash, smoke, rays and fire from one palette and one light colour, and spread
 * its array to add what sets them apart, such as splinters, waves or a column of earth. A number
 * before the emitters makes the whole blast larger or smaller; without it the sizes in Blast hold
 * as written. The magnetic explosion is split into two effects, a charge whose emitters end just
 * before three seconds and the blast itself.
 */
using Quarnel.Engine.World;

namespace Quarnel;

internal static partial class EffectLooks
{
    /// <summary>
    /// The height at which the fire sits. Flash and wave don't use it, so the fire hangs above
    /// them.
    /// </summary>
    private static readonly Vector3 BlastMiddle = new(0f, 0.55f, 0f);

    /// <summary>
    /// The plain blast at its own size: its wave is 5.4 wide. The variants below are best judged
    /// against this one.
    /// </summary>
    [Template("effect_explosion_object_1")]
    private static void BuildBlast(GameObject effect) => Show(effect, Blast(Fire, 0xFF7A20));

    /// <summary>
    /// At 1.2 the wave gets 5.4 * 1.2 = 6.48 wide. The coloured splinters come on top of Blast's
    /// own 14 of ash.
    /// </summary>
    [Template("effect_explosion_dropcover")]
    private static void BuildCoverBlast(GameObject effect) => Show(effect, 1.2f, [.. Blast(Fire, 0xFF7A20), Splinters(12, [Bone, 0x93A63F, 0x66707D], (0.15f, 0.32f), (4f, 7f))]);

    /// <summary>
    /// Column turns the height of 1.6 into speeds of 3.2 to 7.2. Against a gravity of 11 the
    /// fastest clod climbs for 0.65 seconds to about 2.4, before the factor of 0.85.
    /// </summary>
    [Template("effect_explosion_areshelling_minebomb")]
    private static void BuildMineBlast(GameObject effect) => Show(effect, 0.85f, [.. Blast(Fire, 0xFF7A20), Column(Dust, 1.6f)]);

    /// <summary>
    /// Blast returns an array already, so it goes to Show without being spread.
    /// </summary>
    [Template("effect_explosion_chainexplosion")]
    private static void BuildChainBlast(GameObject effect) => Show(effect, 0.7f, Blast(Fire, 0xFF7A20));

    /// <summary>
    /// The red wave is narrower than Blast's own, 4.6 against 5.4, and over sooner, so it runs
    /// inside it.
    /// </summary>
    [Template("effect_explosion_shootingfire")]
    private static void BuildMissileBlast(GameObject effect) => Show(effect, 0.9f, [.. Blast(Fire, 0xFF5A2A), Wave(Red, 4.6f, 0.35f, 0.06f)]);

    /// <summary>
    /// Cells gives several emitters and must be spread like Blast; Splinters gives a single one.
    /// </summary>
    [Template("effect_explosion_flyingexplosivearmor")]
    private static void BuildArmourBlast(GameObject effect) => Show(
        effect, 0.75f, [.. Blast(Fire, 0xFF8A2B), .. Cells(0.8f), Splinters(10, [Bone, 0x3E9CA8], (0.14f, 0.28f), (4f, 7f))]);

    /// <summary>
    /// Same light as BuildMissileBlast; the halo and the smaller size tell them apart.
    /// </summary>
    [Template("effect_explosion_interceptionlaser")]
    private static void BuildHeatBlast(GameObject effect) => Show(effect, 0.7f, [.. Blast(Fire, 0xFF5A2A), Halo(0xFFD65C, 3.4f, 0.25f, 0.1f)]);

    /// <summary>
    /// Blast reads five colours, so Void needs at least as many as Fire.
    /// </summary>
    [Template("effect_explosion_parasiticburstshot")]
    private static void BuildParasiteBlast(GameObject effect) => Show(
        effect, 0.75f, [.. Blast(Void, Violet), Splinters(9, [0xD9A8FF, Violet, 0x5F3C72], (0.12f, 0.25f), (4f, 7f))]);

    /// <summary>The charge draws in for three seconds, then <c>effect_explosion_magneticexplosion</c> lets go.</summary>
    [Template("effect_explosion_magneticexplosion_charge")]
    private static void BuildMagneticCharge(GameObject effect) => Show(
        effect,
        Aura(Figure.Light, Spark, 1.8f, 0.6f) with { Duration = 2.7f },
        Aura(Figure.Glow, Spark, 1.9f, 0.55f) with { Duration = 2.7f },
        Halo(PaleSpark, 3.4f, 0.6f, 0.07f) with { Growth = Closing, Every = 0.5f, Duration = 2.9f, IsCarried = true, FadeIn = 0.3f, FadeOut = 0.1f },
        Drawn(34, [White, PaleSpark, Spark], 1.7f, 0.35f, 2.75f),
        Bolts(1, (0.7f, 1.2f), 0.12f) with { Every = 0.22f, Duration = 2.9f, IsCarried = true });

    /// <summary>
    /// Three waves end one after the other: 4.2 wide after 0.3 seconds, Blast's 5.4 after 0.4 and
    /// 6.4 after 0.45. The bolts are spread evenly around the fire, beginning 0.6 to 1.4 from its
    /// middle.
    /// </summary>
    [Template("effect_explosion_magneticexplosion")]
    private static void BuildMagneticBlast(GameObject effect) => Show(
        effect,
        [
            .. Blast(Electric, Spark),
            Wave(PaleSpark, 6.4f, 0.45f, 0.14f),
            Wave(White, 4.2f, 0.3f, 0.06f),
            Bolts(9, (1.6f, 2.6f), 0.22f) with { Offset = BlastMiddle, Radius = (0.6f, 1.4f), IsEven = true },
        ]);

    /// <summary>
    /// The delays make a sequence: fire first, the wide wave after 0.08 seconds, heavy smoke after
    /// 0.12, while the fire still burns. Without them the smoke would hide the flash.
    /// </summary>
    [Template("effect_explosion_warmachine_selfbomb_body")]
    private static void BuildWarMachineBlast(GameObject effect) => Show(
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
        new Emitter(Figure.Disc) { Colors = [0x2A2228], Size = 4.6f, Life = 5f, IsFlat = true, Opacity = 0.45f, FadeIn = 0.02f, FadeOut = 0.5f },
        new Emitter(Figure.Disc) { Colors = [0x1A1418], Size = 2.8f, Life = 4.6f, IsFlat = true, Opacity = 0.5f, FadeIn = 0.02f, FadeOut = 0.5f },
        new Emitter(Figure.Glow) { Colors = [0xFF7A20, 0x8A2010], Size = 3.4f, Life = 2.2f, IsFlat = true, IsLight = true, Opacity = 0.7f, FadeOut = 0.9f },
        Rising(Figure.Ball, 9f, [0x5E5058, 0x4A3F46], (0.2f, 0.42f), 1.1f) with { Duration = 3f, Radius = (0f, 1.6f), Opacity = 0.55f, FadeOut = 0.6f, IsShaded = true, Growth = Swelling },
        Rising(Figure.Ball, 12f, [0xFFD65C, 0xFFA030, 0xF26A1E], (0.07f, 0.14f), 0.8f) with { Duration = 2.4f, Radius = (0f, 1.8f) });

    /// <summary>Hottest in the middle: every ring of balls is a shade darker than the one inside it.</summary>
    private static Emitter[] Blast(uint[] hot, uint light)
    {
        // The base of the four rings of fire, listed from the outside in. It lacks Count, Colors,
        // Size and Life, so each copy must give them. The palette runs from hot[0], the hottest,
        // to hot[4], so it needs five colours. The radii touch or overlap (0.5 to 0.78, 0.28 to
        // 0.5, 0.08 to 0.3, 0 to 0.12), which leaves no hole in the fire.
        var fire = new Emitter(Figure.Ball) { Growth = Popping, FadeOut = 0f, Angle = (0f, 360f), Drag = 5f, IsEven = true, Offset = BlastMiddle };
        return
        [
            Flash(light, 4.2f, 0.35f),
            Glow(light, 5.2f, 0.35f, 0.6f) with { Offset = BlastMiddle },
            Wave(hot[1], 5.4f, 0.4f, 0.07f) with { Colors = [hot[1], hot[2]] },
            Puffs(9, Smoke, (0.55f, 0.95f), 0.75f, 0.8f) with { Offset = new Vector3(0f, 1f, 0.3f) },
            new Emitter(Figure.Needle)
            {
                Count = 17,
                Colors = [hot[0], hot[1]],
                Size = (0.9f, 1.5f),
                Thickness = 0.055f,
                Radius = (0.7f, 0.9f),
                Speed = (4f, 7f),
                Drag = 7f,
                Life = (0.16f, 0.26f),
                Offset = BlastMiddle,
                FollowsFlight = true,
                IsEven = true,
                Growth = Popping,
                FadeOut = 0f,
            },
            fire with { Count = 11, Colors = [hot[3], hot[4]], Size = (0.5f, 0.8f), Radius = (0.5f, 0.78f), Speed = (0.6f, 1.2f), Life = (0.24f, 0.36f) },
            fire with { Count = 9, Colors = [hot[2], hot[3], hot[4]], Size = (0.5f, 0.75f), Radius = (0.28f, 0.5f), Speed = (0.4f, 0.9f), Life = (0.24f, 0.34f) },
            fire with { Count = 7, Colors = [hot[1], hot[2], hot[3]], Size = (0.45f, 0.65f), Radius = (0.08f, 0.3f), Speed = (0.2f, 0.5f), Life = (0.22f, 0.32f) },
            fire with { Count = 3, Colors = [0xFFFBE8, hot[0], hot[1]], Size = (0.4f, 0.55f), Radius = (0f, 0.12f), Life = (0.2f, 0.26f) },
            Splinters(14, [Ash], (0.08f, 0.2f), (2.5f, 5f)) with { Offset = new Vector3(0f, 0.3f, 0f), Radius = (0.3f, 0.8f) },
            Glow(hot[1], 2f, 0.25f, 0.5f) with { Offset = BlastMiddle },
        ];
    }

    /// <summary>Earth thrown straight up.</summary>
    private static Emitter Column(uint[] colors, float height) => new(Figure.Ball)
    {
        Count = 12,
        Colors = colors,
        PicksColor = true,
        Size = (0.2f, 0.45f),
        Flight = Flight.Up,
        Cone = 16f,
        Radius = (0f, 0.3f),
        Speed = (2f * height, 4.5f * height),
        Gravity = 11f,
        Life = (0.45f, 0.7f),
        Growth = Swelling,
        FadeOut = 0.4f,
        IsShaded = true,
    };
}
