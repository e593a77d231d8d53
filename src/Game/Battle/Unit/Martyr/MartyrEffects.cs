using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>What a martyr leaves.</summary>
internal static class MartyrEffects
{
    /// <summary>What a martyr leaves: the void's own filth.</summary>
    [Template("effect_area_martyr_remnantofsacrifice")]
    private static void BuildRemnant(GameObject effect) => Show(
        effect, ToxicGround([0x9A5FD0, 0x7A4FA0, 0x5F3C72], Violet));
}
