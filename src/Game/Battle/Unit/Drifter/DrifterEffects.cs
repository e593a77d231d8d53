using Quarnel.Engine.World;
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>What plain enemies shoot.</summary>
internal static class DrifterEffects
{
    [Template("effect_muzzle_enemy")]
    private static void BuildEnemyMuzzle(GameObject effect) =>
        Show(effect, Muzzle(0xFF2A4A, 0xFF8A98)).FixScaleRotation = false;

    [Template("effect_line_shot_enemy")]
    private static void BuildEnemyShot(GameObject effect) => ShowLine(effect, 0xFF8A98, 0xFF2A4A, 0.07f, 0.42f);

    [Template("effect_projectile_spit")]
    private static void BuildSpit(GameObject effect)
    {
        Show(
            effect,
            Aura(Figure.Glow, 0xFF7A20, 0.7f, 0.5f),
            new Emitter(Figure.Ball)
            {
                Colors = [0xFF9A3C],
                Size = 0.24f,
                Spin = 540f,
                Life = 0.5f,
                Every = 0.45f,
                IsCarried = true,
                FadeOut = 0f,
            });
        effect.Add(new TrailView { Colors = [0xFF9A3C, 0xC9563F], Width = 0.2f, Life = 0.25f, IsLight = false });
    }

    [Template("effect_projectile_shot_enemy")]
    private static void BuildFlyingEnemyShot(GameObject effect) => ShowBullet(effect, 0.8f, 0xFF8A98, 0xFF2A4A);

    /// <summary>An enemy's bullet ends.</summary>
    [Template("effect_hit_enemy")]
    private static void BuildEnemyHit(GameObject effect) => Show(
        effect, Glow(0xFF2A4A, 0.9f, 0.14f), Sparks(5, [White, 0xFF8A98, 0xFF2A4A], (0.18f, 0.34f), (2.5f, 4.5f), 0.18f))
        .LimitSpawnCount = MostHits;

    [Template("effect_hit_spit")]
    private static void BuildSpitHit(GameObject effect) => Show(
        effect,
        Glow(0xFF7A20, 1f, 0.2f, 0.5f),
        Burst(Figure.Ball, 8, [0xFF9A3C, 0xC9563F], (0.08f, 0.18f), (1.2f, 2.8f), 0.35f) with { Gravity = 8f });
}
