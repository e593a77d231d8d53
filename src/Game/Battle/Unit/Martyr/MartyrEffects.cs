using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>What a martyr leaves.</summary>
internal static class MartyrEffects
{
    /// <summary>What a martyr leaves: the void's own filth.</summary>
    [Template("effect_area_martyr_remnantofsacrifice")]
    private static void BuildRemnant(GameObject effect) => Show(
        effect,
        [
            .. Puddle(0x2A1238, 0x6A2B80),
            Bubbles(10f, [Violet]),
            Within(Figure.Spike, 12f, [Danger, Violet], (0.1f, 0.18f), 1f) with
            {
                Speed = 0f,
                Angle = (-15f, 15f),
                Edge = EdgeWidth * 0.7f,
            },
        ]);
}
