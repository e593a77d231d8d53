/*
 * Builds the muzzle flash, shots, spit and hits of plain enemies from EffectKit's parts. Each
 * builder is registered under a name, and projectiles ask for it by that name, as DrifterShots
 * does in Look and DestroyEffect. Renaming one here means renaming it there.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>What plain enemies shoot.</summary>
internal static class DrifterEffects
{
    [Template("effect_muzzle_enemy")]
    private static void BuildEnemyMuzzle(GameObject effect) =>
        Show(effect, Muzzle(Danger, 0xFFD0D0, EdgeWidth)).FixScaleRotation = false;

    [Template("effect_line_shot_enemy")]
    private static void BuildEnemyShot(GameObject effect) => ShowHostileShot(effect, 1f, 0.13f);

    [Template("effect_projectile_spit")]
    private static void BuildSpit(GameObject effect)
    {
        // The core in the particle view below is a copy of this gob, so it keeps the spin and life
        // set here and differs only in colour, size and edge.
        var gob = Lasting(Figure.Puddle, Danger, 0.4f) with { Spin = 540f, Edge = EdgeWidth * 1.3f, Life = 0.1f };
        effect.Add(HostileTrail());
        effect.Add(new ParticleView(gob, gob with { Colors = [0xFFD0D0], Size = 0.14f, Edge = 0f }) { Order = 1 });
        effect.Add(new InGame.Effect.Effect());
    }

    /// <summary>
    /// Uses the same helper as the line shot, with its own measures.
    /// </summary>
    [Template("effect_projectile_shot_enemy")]
    private static void BuildFlyingEnemyShot(GameObject effect) => ShowHostileShot(effect, 0.62f, 0.16f);

    /// <summary>An enemy's bullet ends.</summary>
    [Template("effect_hit_enemy")]
    private static void BuildEnemyHit(GameObject effect) => Show(
        effect, Sparks(5, [Danger], (0.25f, 0.4f), (2.5f, 4.5f), 0.18f).AsSign() with { Thickness = 0.2f, Edge = EdgeWidth / 2f })
        .LimitSpawnCount = MostHits;

    /// <summary>
    /// Gravity pulls the drops down, which the bullet's sparks don't ask for; nor is a spawn limit
    /// set here.
    /// </summary>
    [Template("effect_hit_spit")]
    private static void BuildSpitHit(GameObject effect) => Show(
        effect,
        Burst(Figure.Disc, 8, [Danger, 0xB0303A], (0.08f, 0.18f), (1.2f, 2.8f), 0.35f).AsSign() with { Gravity = 8f });
}
