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
        effect.Add(HostileTrail(0.24f));
    }
}
