using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>What the bombard drone drops.</summary>
internal static class BombardDroneEffects
{
    /// <summary>The war machine's and the bombard drone's.</summary>
    [Template("effect_projectile_bomb")]
    private static void BuildBomb(GameObject effect)
    {
        ShowModel(effect, "enemymissile", "idle", 1.2f);
        effect.Add(HostileTrail());
    }

    [Template("effect_explosion_bomb")]
    private static void BuildBombBlast(GameObject effect) => Explode(effect, 0.42f, [.. Blast(Fire, 0xFF5A2A), Wave(Red, 4.6f, 0.35f, 0.06f)]);
}
