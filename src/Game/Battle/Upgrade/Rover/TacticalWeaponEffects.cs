/*
 * Draws what belongs to the rover's tactical weapons: target marks, fire, mines, and covers on
 * their way down, landing and blowing up. Each Template name is the key by which an effect is
 * spawned, so renaming one means changing its users as well. Most of the layers come from
 * EffectKit; Column is the helper of its own here, used for the cover's impact. In the orbital
 * mark the flash, the beam and the steady ring all live 1.9 s, so a change to the length of the
 * warning has to touch all three.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>What the rover calls down: shells, mines and covers.</summary>
internal static class TacticalWeaponEffects
{
    /// <summary>Shells of our own come down here.</summary>
    [Template("effect_area_areshelling")]
    private static void BuildShellingTarget(GameObject effect) => Show(effect, [.. Target(Amber, 0xFFE9A0), Falling(0xFFE9A0, 0xFFA030)]);

    /// <summary>
    /// The flash and the wave have no Every, so they mark only the moment the fire starts; what
    /// burns on comes from BurningGround.
    /// </summary>
    [Template("effect_area_firebomb")]
    private static void BuildFireBomb(GameObject effect) => Show(
        effect, [.. BurningGround(44f), Flash(0xFF7A20, 0.9f, 0.4f), Wave(0xFFD65C, 1.1f, 0.35f)]);

    /// <summary>Lies there and blinks.</summary>
    [Template("effect_area_mine")]
    private static void BuildMine(GameObject effect)
    {
        // AOE_Mine hides this whole object until the mine has come down, then activates and plays
        // it, so model and rings appear together.
        ShowModel(effect, "mine", "idle", 2f);
        // The blinking comes from the wave: it lives 0.6 s and returns each second, which leaves
        // 0.4 s of rest. The rim stays in between.
        Show(effect, Rim(Bone, 1.5f) with { Line = 0.04f }, Wave(Lime, 2.4f, 0.6f, 0.05f) with { Every = 1f, IsCarried = true });
    }

    /// <summary>
    /// AOE_Mine spawns this by its constant ExplosionEffectName, fits it to the blast radius
    /// through ReachTo and plays a sound itself. The size given here is therefore only where that
    /// fitting starts.
    /// </summary>
    [Template("effect_explosion_areshelling_minebomb")]
    private static void BuildMineBlast(GameObject effect) => Explode(effect, 0.85f, EarthBlast(Fire, 0xFF7A20));

    /// <summary>
    /// The splinters in bone, green and grey are added to the ordinary blast as the pieces of the
    /// cover. The sound is bound to the effect here, unlike the mine's, which is played by the code
    /// that spawns it.
    /// </summary>
    [Template("effect_explosion_dropcover")]
    private static void BuildCoverBlast(GameObject effect) => Explode(
        effect, 1.2f, [.. Blast(Fire, 0xFF7A20), Splinters(12, [Bone, 0x93A63F, 0x66707D], (0.15f, 0.32f), (4f, 7f))])
        .Sounding("heshelllauncher_hit");

    /// <summary>
    /// Column turns its height into speed, 2 to 4.5 for a height of 1. Against its gravity of 11
    /// the fastest ball rises 4.5² / 22, about 0.9 units. Rise grows with the square of speed, so a
    /// height of 2 would give about 3.7, not double.
    /// </summary>
    [Template("effect_dropcover_impact")]
    private static void BuildCoverImpact(GameObject effect) => Show(
        effect, [.. Landing(1.35f), Wave(Lime, 3.6f, 0.4f, 0.05f), Column(Dust, 1f)]);

    /// <summary>The mark in the sky before a cover falls from orbit.</summary>
    [Template("effect_coverdrop_orbital_drop")]
    private static void BuildOrbitalDrop(GameObject effect) => Show(
        effect,
        Flash(Lime, 2f, 1.9f, 0.5f),
        new Emitter(Figure.Beam)
        {
            Colors = [PaleLime, Lime],
            Size = 12f,
            Thickness = 0.05f,
            Angle = 90f,
            Offset = new Vector3(0f, 8.4f, 0f),
            Life = 1.9f,
            FadeIn = 0.15f,
            FadeOut = 0.2f,
            IsLight = true,
        },
        new Emitter(Figure.Ring)
        {
            Colors = [Lime],
            Size = 2.6f,
            Line = 0.06f,
            Life = 0.65f,
            Every = 0.6f,
            Duration = 1.7f,
            IsFlat = true,
            IsLight = true,
            Growth = Closing,
            FadeIn = 0.2f,
            FadeOut = 0.2f,
        },
        new Emitter(Figure.Ring)
        {
            Colors = [Lime],
            Size = 1.7f,
            Line = 0.09f,
            Life = 1.9f,
            IsFlat = true,
            IsLight = true,
            Opacity = 0.6f,
            FadeIn = 0.1f,
            FadeOut = 0.1f,
        });

    /// <summary>Follows a cover on its way from the rover.</summary>
    [Template("effect_trail_cover")]
    private static void BuildCoverTrail(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Ball)
        {
            Count = 0,
            Rate = 40f,
            Colors = [0xFFD65C, 0xA39B82, 0x77705E],
            Size = (0.16f, 0.34f),
            Radius = (0f, 0.12f),
            Speed = (0f, 0.4f),
            Life = (0.3f, 0.6f),
            Growth = Swelling,
            Opacity = 0.8f,
            FadeOut = 0.7f,
            IsShaded = true,
        },
        new Emitter(Figure.Glow)
        {
            Count = 0,
            Rate = 30f,
            Colors = [0xFFA030],
            Size = 0.8f,
            Life = 0.15f,
            IsLight = true,
            IsCarried = true,
            Opacity = 0.4f,
        });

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
