/*
 * Builds the looks of the turrets' shots, from muzzle flash to blast. Nothing here is called
 * directly: each look is found by its template name, which the projectiles give as Look or
 * DestroyEffect and the turret gives when it fires. A name changed here must be changed there too.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>What the mining machine's turrets shoot.</summary>
internal static class MiningMachineEffects
{
    [Template("effect_turret_flash")]
    private static void BuildFlash(GameObject effect) => Show(
        effect,
        Flash(0xFFA030, 1.2f, 0.1f, 0.6f),
        new Emitter(Figure.Glow) { Colors = [0xFFF6C8, 0xFFA030], Size = 0.9f, Life = 0.09f, IsLight = true });

    [Template("effect_projectile_machinegunturret")]
    private static void BuildBullet(GameObject effect) => ShowBullet(effect, 0.8f, 0xFFF6C8, 0xFFA030);

    [Template("effect_projectile_shell")]
    private static void BuildShell(GameObject effect) => ShowRocket(effect, "missile", 1f, 0xFFA030);

    [Template("effect_explosion_object_1")]
    private static void BuildShellBlast(GameObject effect) => Explode(effect, 0.8f, EarthBlast(Fire, 0xFF7A20));

    /// <summary>Goes through steel; leaves a straight line in the air.</summary>
    [Template("effect_projectile_antimaterialround")]
    private static void BuildAntiMaterialRound(GameObject effect)
    {
        // Two views on one object: the bullet itself, and a trail whose points last 0.3 seconds.
        ShowBullet(effect, 1.6f, White, Spark);
        effect.Add(new TrailView { Colors = [White, PaleSpark, Spark], Width = 0.14f, Life = 0.3f });
    }
}
