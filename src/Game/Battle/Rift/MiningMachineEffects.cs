using Quarnel.Engine.World;
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>What the mining machine's turrets shoot.</summary>
internal static class MiningMachineEffects
{
    [Template("effect_projectile_shell")]
    private static void BuildShell(GameObject effect) => ShowRocket(effect, "missile", 1f, 0xFFA030);

    /// <summary>Goes through steel; leaves a straight line in the air.</summary>
    [Template("effect_projectile_antimaterialround")]
    private static void BuildAntiMaterialRound(GameObject effect)
    {
        ShowBullet(effect, 1.6f, White, Spark);
        effect.Add(new TrailView { Colors = [White, PaleSpark, Spark], Width = 0.14f, Life = 0.3f });
    }
}
