/*
 * Builds the looks of the rover's own weapons: the cannon's shell and shock, the shielding field
 * with its variants, and the toxic armour. Each method is bound to an effect name by its Template
 * attribute and fills the object it is given with emitters from EffectKit; code elsewhere asks for
 * the effect by that name, so the strings must stay in step. Both shielding fields share
 * Repulsion, which derives its layers from one width. These methods only draw: damage and reach
 * are decided elsewhere, as AOE_ExternalArmorToxic does for the armour's cloud.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>The rover's own weapons.</summary>
internal static class RoverEffects
{
    /// <summary>A heavy shell's pressure, not its fire.</summary>
    [Template("effect_kinetic_cannon_shock")]
    private static void BuildCannonShock(GameObject effect) => Show(
        effect,
        [
            Flash(0xFFE3B8, 2.8f, 0.25f, 0.8f),
            Glow(0xFFD9A0, 2.8f, 0.22f, 0.8f) with { Offset = BlastMiddle },
            Halo(White, 1.7f, 0.24f, 0.12f) with { Offset = BlastMiddle },
            Wave(Bone, 4.2f, 0.4f, 0.07f),
            Burst(Figure.Ball, 9, [0xFFFBE8, 0xFFD65C, 0xFFA030, 0x7A665F], (0.35f, 0.6f), (0.8f, 1.6f), 0.3f) with
            {
                Offset = BlastMiddle,
            },
            Puffs(8, Dust, (0.35f, 0.6f), 0.8f, 0.7f),
            Splinters(12, [0x8E866F, 0x4E4E5C], (0.12f, 0.26f), (3f, 6f)),
        ]);

    /// <summary>The rover's cannon: slow, heavy, seen by everybody.</summary>
    [Template("effect_projectile_kineticcannon")]
    private static void BuildCannonShell(GameObject effect)
    {
        ShowBullet(effect, 1.3f, White, 0xFFD65C);
        // The tail's length follows from speed and Life: a shell flying 10 units a second would
        // draw about 1.3 units behind it.
        effect.Add(new TrailView { Colors = [0xFFC04A, 0xF26A1E], Width = 0.2f, Life = 0.13f, Opacity = 0.8f });
    }

    /// <summary>The rover pushes everything away; seven units wide.</summary>
    [Template("effect_shieldingfield")]
    private static void BuildShieldingField(GameObject effect) => Show(effect, Repulsion(7f, Spark, PaleSpark));

    /// <summary>
    /// The same push as the plain field, but 10 wide instead of 7 and in blue, with bolts along the
    /// ground on top. The bolts' Radius is set by hand and doesn't follow the width given to
    /// Repulsion, so change both together.
    /// </summary>
    [Template("effect_shieldingfield_overpower")]
    private static void BuildStrongShieldingField(GameObject effect) => Show(
        effect,
        [
            .. Repulsion(10f, 0x7A8CFF, 0xD6DCFF),
            Bolts(10, (1.6f, 2.8f), 0.16f) with
            {
                Every = 0.18f,
                Duration = 0.5f,
                Radius = (1f, 3.5f),
                Flight = Flight.Ground,
                IsEven = true,
                Offset = BlastMiddle,
            },
        ]);

    /// <summary>Lies over the field while it hurts.</summary>
    [Template("effect_area_shieldingfield_cracks")]
    private static void BuildCracks(GameObject effect) =>
        Show(effect, Bolts(3, (0.3f, 0.5f), 0.2f) with { Every = 0.25f, Flight = Flight.Ground, Radius = (0.1f, 0.4f), IsCarried = true });

    /// <summary>Stones lift off the ground around the rover.</summary>
    [Template("effect_area_shieldingfield_antigravityfield")]
    private static void BuildAntiGravity(GameObject effect) => Show(
        effect,
        Ground(0x7A8CFF, 0.16f),
        Rim(Bone),
        Wave(0xD6DCFF, 1f, 0.7f, 0.04f) with { Every = 0.45f, IsCarried = true },
        Within(Figure.Shard, 16f, [0x8E866F, 0x6E7563, 0x4E4E5C], (0.03f, 0.07f), 1.1f) with
        {
            Speed = (0.12f, 0.35f),
            Spin = (-200f, 200f),
        },
        new Emitter(Figure.Bolt)
        {
            Count = 0,
            Rate = 5f,
            Colors = [0xD6DCFF],
            Size = (0.2f, 0.4f),
            Thickness = 0.3f,
            Line = 0.05f,
            Flight = Flight.Ground,
            Radius = (0.1f, 0.4f),
            Angle = (0f, 360f),
            Life = 0.16f,
            IsFlat = true,
            IsCarried = true,
        });

    /// <summary>Around the rover; carried along.</summary>
    [Template("effect_area_external_armor_toxic")]
    private static void BuildToxicArmour(GameObject effect) => Show(effect, ToxicGround());

    /// <summary>
    /// Only the flash and the dust are scaled down from the width: at 7 the flash is 3.5 and the
    /// dust gets 4.9 to 7, at 10 they are 5 and 7 to 10. Times and the number of dust puffs stay
    /// the same, so a wider field also spreads faster and looks thinner.
    /// </summary>
    private static Emitter[] Repulsion(float wide, uint color, uint pale)
    {
        // Pairs of time and size, both as shares: fast at first, then slowing down. A dome 7 wide
        // that lives 0.5 s has reached 5.25 after 0.125 s.
        var wave = new Curve((0f, 0.15f), (0.25f, 0.75f), (1f, 1f));
        // Dome and pale wave share size, life and curve, so their edges run together. The coloured
        // wave starts 0.06 s later and lives 0.7 s, so it trails behind and is over at 0.76 s.
        return
        [
            Flash(color, wide * 0.5f, 0.5f, 0.6f),
            new Emitter(Figure.Dome) { Colors = [pale, color], Size = wide, Thickness = 0.6f, Life = 0.5f, Growth = wave, FadeOut = 0.7f },
            Wave(pale, wide, 0.5f, 0.02f) with { Growth = wave },
            Wave(color, wide, 0.7f, 0.04f) with { Growth = wave, Delay = 0.06f },
            BlownDust(18, (0.3f, 0.55f), (wide * 0.7f, wide)) with { Drag = 3.5f },
        ];
    }
}
