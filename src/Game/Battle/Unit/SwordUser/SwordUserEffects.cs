/*
 * Registers the looks of the sword user's cuts, his counter stance and his dash. The quick and
 * heavy slashes share one builder, Slash, and differ in size, line and added sparks. The stance
 * and the wake keep emitting until they are stopped, whereas the road's cuts play once. The mark
 * on a held enemy lives 1.95 seconds, so it is gone just before the cut that falls after 2.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>The sword's cuts.</summary>
internal static class SwordUserEffects
{
    /// <summary>
    /// Strike multiplies the arc's scale as it spawns, with a negative x for a target on the left,
    /// so FixScaleRotation is off here and on the heavy slash.
    /// </summary>
    [Template("effect_sworduser_attack_normal")]
    private static void BuildSlash(GameObject effect) =>
        Show(effect, Slash(1f, 0.11f)).FixScaleRotation = false;

    /// <summary>
    /// The sparks sit 1.2 along x, on the side the blade strikes, and change sides with it when the
    /// arc is mirrored.
    /// </summary>
    [Template("effect_sworduser_attack_heavy")]
    private static void BuildHeavySlash(GameObject effect) => Show(
        effect,
        [
            .. Slash(1.5f, 0.14f),
            Sparks(8, [White, PaleLime, Lime], (0.25f, 0.5f), (3f, 6f), 0.22f) with { Offset = new Vector3(1.2f, -0.2f, 0f) },
        ])
        .FixScaleRotation = false;

    /// <summary>Blades circle him as long as he is ready to counter.</summary>
    [Template("effect_sworduser_stance")]
    private static void BuildStance(GameObject effect) => Show(
        effect,
        Aura(Figure.Glow, Lime, 1.5f, 0.25f),
        Lasting(Figure.Sword, PaleLime, 0.55f).AsSign() with
        {
            Count = 4,
            Flight = Flight.Ground,
            Radius = 0.72f,
            Angle = -25f,
            IsEven = true,
            Orbit = 200f,
        });

    /// <summary>The streak that the dash leaves.</summary>
    [Template("effect_slashroad_wake")]
    private static void BuildWake(GameObject effect)
    {
        // A new glow starts each 0.1 seconds and lives 0.16, so neighbours overlap and the light
        // doesn't break off during the dash.
        Show(
            effect,
            Aura(Figure.Light, Lime, 1.8f, 0.6f) with { Every = 0.1f, Life = 0.16f },
            new Emitter(Figure.Needle)
            {
                Count = 0,
                Rate = 50f,
                Colors = [PaleLime, Lime, 0x6FD60A],
                PicksColor = true,
                Size = (1.2f, 2.4f),
                Thickness = 0.04f,
                Radius = (0f, 0.5f),
                Life = (0.25f, 0.45f),
                FadeOut = 0.7f,
            });
        // The trail is a component of its own, not an emitter, so it is added to the object beside
        // what Show builds.
        effect.Add(new TrailView { Colors = [Lime, 0x6FD60A], Width = 0.3f, Life = 0.4f, IsLight = false });
    }

    /// <summary>One of the many cuts along the sword user's road.</summary>
    [Template("effect_slashroad_slash")]
    private static void BuildRoadSlash(GameObject effect) => Show(
        effect,
        Flash(Lime, 1.8f, 0.16f, 0.5f),
        Glow(Lime, 1.8f, 0.18f, 0.5f),
        Cut(0x6FD60A, 2.6f, 0.22f) with { Angle = 35f },
        Cut(0xF2FFDC, 2.3f, 0.1f) with { Angle = 35f },
        Cut(0x6FD60A, 2f, 0.18f) with { Angle = -50f, Delay = 0.06f },
        Cut(0xF2FFDC, 1.8f, 0.08f) with { Angle = -50f, Delay = 0.06f },
        Sparks(8, [White, PaleLime, Lime], (0.2f, 0.4f), (3f, 6f), 0.22f));

    /// <summary>Holds an enemy for two seconds before the cut.</summary>
    [Template("effect_area_sword_user_roadofslash")]
    private static void BuildHeldForSlash(GameObject effect) => Show(
        effect,
        Rim(Bone),
        Cut(0x6FD60A, 1.5f, 0.09f) with
        {
            Angle = 35f,
            Life = 1.95f,
            FadeOut = 0.1f,
            Offset = new Vector3(0f, 0.4f, 0f),
            Growth = new Curve((0f, 0f), (0.1f, 1f), (1f, 1f)),
            IsCarried = true,
        },
        Cut(PaleLime, 1.4f, 0.035f) with
        {
            Angle = 35f,
            Life = 1.95f,
            FadeOut = 0.1f,
            Offset = new Vector3(0f, 0.4f, 0f),
            Growth = new Curve((0f, 0f), (0.1f, 1f), (1f, 1f)),
            IsCarried = true,
        },
        Within(Figure.Needle, 8f, [PaleLime, Lime], (0.08f, 0.16f), 0.5f) with { Angle = 90f, Thickness = 0.15f });

    /// <summary>
    /// Size scales the flash, the glow and the blade, while line sets only the blade's thickness.
    /// The heavy slash, with 1.5 and 0.14, gets a crescent of size 3 and a paler one of 2.955 whose
    /// line is 0.077.
    /// </summary>
    private static Emitter[] Slash(float size, float line)
    {
        // Both crescents are copied from this one, so they swell and fade in step: from 0.8 to
        // full size in the first 0.064 seconds, then slightly beyond.
        var blade = new Emitter(Figure.Crescent) { Life = 0.16f, FadeOut = 0.4f, Growth = new Curve((0f, 0.8f), (0.4f, 1f), (1f, 1.05f)) };
        return
        [
            Flash(Lime, 1.6f * size, 0.14f, 0.35f),
            Glow(Lime, 1.5f * size, 0.16f, 0.45f) with { Offset = new Vector3(0.55f * size, -0.2f, 0f) },
            blade with { Colors = [0x6FD60A], Size = 2f * size, Line = line },
            blade with { Colors = [PaleLime], Size = 1.97f * size, Line = line * 0.55f },
        ];
    }
}
