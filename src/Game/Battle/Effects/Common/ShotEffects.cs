/*
 * Builds the shots, hits and explosions that weapons have in common, each under the template name
 * by which it is spawned. The methods choose numbers and colours and leave the drawing to
 * EffectKit: Show for bursts, ShowLine and ShowBullet for shots in flight, Explode for blasts.
 * Where a spawn setting differs from the usual, it is set on what Show returns.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>Shots, hits and blasts that many share.</summary>
internal static class ShotEffects
{
    /// <summary>
    /// FixScaleRotation belongs to the object that Show returns, so it can only be set after the
    /// emitters have been handed over.
    /// </summary>
    [Template("effect_muzzle")]
    private static void BuildMuzzle(GameObject effect) =>
        Show(effect, Muzzle(0xFFA030, 0xFFF6C8)).FixScaleRotation = false;

    /// <summary>An empty magazine leaves the gun.</summary>
    [Template("effect_reload")]
    private static void BuildReload(GameObject effect) => Show(
        effect,
        Puffs(3, [0xB9BCAF, 0x8B958F], (0.12f, 0.2f), 0.08f, 0.4f) with { Opacity = 0.5f },
        Splinters(4, [0xFFD65C, Amber], (0.18f, 0.22f), (2.2f, 3.4f)).AsSign() with { Figure = Figure.Bar, Thickness = 0.4f, Life = 0.65f },
        Halo(Bone, 0.8f, 0.25f, 0.06f) with { IsInFront = true });

    /// <summary>One unit long at scale 1, centred; a shot in flight.</summary>
    [Template("effect_line_shot")]
    private static void BuildShot(GameObject effect) => ShowLine(effect, White, 0xFFA030, 0.07f, 0.42f);

    /// <summary>
    /// The smallest hit, with 6 passed to Hit; the stronger ones pass 9, 12 and 13. MostHits limits
    /// how many are spawned, since hits come in great numbers.
    /// </summary>
    [Template("effect_hit_1")]
    private static void BuildHit(GameObject effect) =>
        Show(effect, Hit(6)).LimitSpawnCount = MostHits;

    /// <summary>
    /// Not limited by MostHits, unlike the plain hit.
    /// </summary>
    [Template("effect_hit_1_large")]
    private static void BuildLargeHit(GameObject effect) => Show(
        effect, 1.6f, [.. Hit(13), Halo(0xFFD9A0, 2.2f, 0.2f, 0.07f), Splinters(7, [Ash, 0x66707D], (0.07f, 0.14f), (2.5f, 4.5f))]);

    /// <summary>
    /// Limited like the plain hit; the two differ only in the 1.4 and in 9 instead of 6.
    /// </summary>
    [Template("effect_hit_2")]
    private static void BuildStrongHit(GameObject effect) =>
        Show(effect, 1.4f, Hit(9)).LimitSpawnCount = MostHits;

    /// <summary>
    /// Adds a halo to the hit and, like the large one, sets no limit.
    /// </summary>
    [Template("effect_hit_3")]
    private static void BuildHeavyHit(GameObject effect) => Show(effect, 1.8f, [.. Hit(12), Halo(Amber, 0.9f, 0.14f, 0.07f)]);

    /// <summary>
    /// Shares the limit of the plain hits, though it is built from bolts and sparks and not from
    /// Hit.
    /// </summary>
    [Template("effect_hit_electric")]
    private static void BuildElectricHit(GameObject effect) => Show(
        effect,
        Flash(Spark, 1.3f, 0.14f, 0.5f),
        Glow(Spark, 1.2f, 0.16f),
        Bolts(3, (0.5f, 0.9f), 0.14f),
        Sparks(5, [White, PaleSpark], (0.15f, 0.3f), (2.5f, 5f), 0.2f))
        .LimitSpawnCount = MostHits;

    /// <summary>Struck down at once, whatever life was left.</summary>
    [Template("effect_instantkill")]
    private static void BuildInstantKill(GameObject effect) => Show(
        effect,
        [
            Flash(Red, 1.8f, 0.2f, 0.7f),
            Glow(Red, 2.6f, 0.35f, 0.7f),
            .. Cross(Red, 3.4f, 0.32f, 45f),
            .. Cross(White, 3.8f, 0.2f, 45f),
            Burst(Figure.Shard, 14, [0x1F172B, 0x32264A, 0x8E1F2F], (0.15f, 0.32f), (3f, 6f), 0.4f),
        ]);

    /// <summary>
    /// Takes the same two colours as the line shot, so that both look like the same ammunition.
    /// </summary>
    [Template("effect_projectile_shot")]
    private static void BuildFlyingShot(GameObject effect) => ShowBullet(effect, 0.9f, White, 0xFFA030);

    /// <summary>Any spark that jumps from body to body.</summary>
    [Template("effect_projectile_lightning")]
    private static void BuildFlyingLightning(GameObject effect)
    {
        // The bolts are renewed every 0.07 s and carried along; otherwise they would stay behind
        // the moving spark.
        Show(
            effect,
            Aura(Figure.Glow, Spark, 0.9f, 0.8f),
            Bolts(2, (0.4f, 0.7f), 0.08f) with { Every = 0.07f, IsCarried = true });
        // The trail is a component of its own beside the particles. A point of it lives 0.16 s, so
        // a faster spark draws a longer tail.
        effect.Add(new TrailView { Colors = [White, PaleSpark, Spark], Width = 0.16f, Life = 0.16f });
    }

    /// <summary>As wide as a plain grenade's blast.</summary>
    [Template("effect_explosion_grenade")]
    private static void BuildGrenadeBlast(GameObject effect) => Explode(effect, 0.6f, SteelBlast(Fire, 0xFF7A20));

    /// <summary>
    /// The grenade's blast with 0.38 in place of 0.6, a little under two thirds of it.
    /// </summary>
    [Template("effect_explosion_grenade_small")]
    private static void BuildSmallBlast(GameObject effect) => Explode(effect, 0.38f, SteelBlast(Fire, 0xFF7A20));

    /// <summary>
    /// Uses RocketBlast where the grenades use SteelBlast, in the same colours.
    /// </summary>
    [Template("effect_explosion_missile")]
    private static void BuildMissileBlast(GameObject effect) => Explode(effect, 0.45f, RocketBlast(Fire, 0xFF7A20));
}
