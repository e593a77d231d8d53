/*
 * Builds the looks of the rover's cannon hit and of its field that pushes everything away. The two
 * fields share Repulsion, which derives widths and speeds from one number, and the stronger one
 * adds lightning to the list before Show gets it. Parts in the air are raised by BlastMiddle,
 * while waves and dust stay on the ground.
 */
using Quarnel.Engine.World;

namespace Quarnel;

internal static partial class EffectLooks
{
    /// <summary>A heavy shell's pressure, not its fire.</summary>
    [Template("effect_kinetic_cannon_shock")]
    private static void BuildCannonShock(GameObject effect) => Show(
        effect,
        [
            Flash(0xFFE3B8, 2.8f, 0.25f, 0.8f),
            Glow(0xFFD9A0, 2.8f, 0.22f, 0.8f) with { Offset = BlastMiddle },
            Halo(White, 3f, 0.24f, 0.12f) with { Offset = BlastMiddle },
            Wave(Bone, 4.2f, 0.4f, 0.07f),
            Burst(Figure.Ball, 9, [0xFFFBE8, 0xFFD65C, 0xFFA030, 0x7A665F], (0.35f, 0.6f), (0.8f, 1.6f), 0.3f) with { Offset = BlastMiddle },
            Puffs(8, Dust, (0.35f, 0.6f), 0.8f, 0.7f),
            Splinters(12, [0x8E866F, 0x4E4E5C], (0.12f, 0.26f), (3f, 6f)),
        ]);

    /// <summary>The rover pushes everything away; seven units wide.</summary>
    [Template("effect_shieldingfield")]
    private static void BuildShieldingField(GameObject effect) => Show(effect, Repulsion(7f, Spark, PaleSpark));

    /// <summary>
    /// The bolts strike at 0, 0.18 and 0.36 s, three volleys within the 0.5 s, and start no further
    /// out than 3.5 units, inside the field's half width of 5.
    /// </summary>
    [Template("effect_shieldingfield_overpower")]
    private static void BuildStrongShieldingField(GameObject effect) => Show(
        effect, [.. Repulsion(10f, 0x7A8CFF, 0xD6DCFF), Bolts(10, (1.6f, 2.8f), 0.16f) with { Every = 0.18f, Duration = 0.5f, Radius = (1f, 3.5f), Flight = Flight.Ground, IsEven = true, Offset = BlastMiddle }]);

    private static Emitter[] Repulsion(float wide, uint color, uint pale)
    {
        // Three quarters of the width are reached in the first quarter of the life, so the push
        // starts hard and then slows. For a width of 7 the white wave goes from 1.05 to 5.25 in
        // 0.125 s. The coloured one uses the same curve but starts later and lives longer, so it
        // lags behind.
        var wave = new Curve((0f, 0.15f), (0.25f, 0.75f), (1f, 1f));
        return
        [
            Flash(color, wide * 0.6f, 0.6f),
            Glow(color, wide * 0.75f, 0.4f, 0.6f) with { Offset = BlastMiddle },
            Wave(White, wide, 0.5f, 0.05f) with { Growth = wave },
            Wave(color, wide, 0.7f, 0.1f) with { Growth = wave, Delay = 0.06f },
            new Emitter(Figure.Hexagon) { Count = 18, Colors = [White, pale, color], Size = (0.4f, 0.75f), Line = 0.08f, Radius = (0.6f, 1f), Speed = (wide * 0.9f, wide * 1.15f), Drag = 3.2f, Life = (0.35f, 0.55f), IsEven = true, FadeOut = 0.5f, Offset = BlastMiddle },
            new Emitter(Figure.Ball) { Count = 18, Colors = Dust, Size = (0.3f, 0.55f), Flight = Flight.Ground, Radius = (0.6f, 1.2f), Speed = (wide * 0.7f, wide), Drag = 3.5f, Gravity = -0.5f, Life = (0.4f, 0.7f), IsEven = true, IsShaded = true, Opacity = 0.6f, FadeOut = 0.6f, Growth = Swelling },
        ];
    }
}
