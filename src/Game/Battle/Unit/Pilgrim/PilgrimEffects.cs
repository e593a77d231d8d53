/*
 * Builds the violet flash, wave and puffs that accompany both the risen boss's waves and the
 * corpse summoned by PilgrimNode_SummonCorpse.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

internal static class PilgrimEffects
{
    /// <summary>The void gives somebody up.</summary>
    [Template("effect_pilgrim_summon")]
    private static void BuildSummoning(GameObject effect) => Show(
        effect,
        Flash(Violet, 4f, 0.5f, 0.8f),
        Wave(Violet, 4.5f, 0.5f, 0.06f),
        Puffs(16, Abyss[2..], (0.5f, 1f), 1.2f, 0.9f));
}
