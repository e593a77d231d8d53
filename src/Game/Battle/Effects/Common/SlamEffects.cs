using Quarnel.Engine.World;
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>A heavy blow on the ground, seen also when it hits nobody: who has dodged is to know what he was spared.</summary>
internal static class SlamEffects
{
    private const float DrawnRadius = 1.5f;

    public static void ShowSlam(Physics2D.CircleShape area, string effect = "effect_slam") =>
        GameSystem.Instance.EffectService.SpawnWithHolder(effect, area.Origin.XOY())
            .GetResult()?.Transform.LocalScale = new Vector3(area.Radius / DrawnRadius);

    [Template("effect_slam")]
    private static void BuildSlam(GameObject effect) => Show(
        effect,
        Wave(Bone, 3.2f, 0.28f, 0.07f),
        Puffs(9, Dust, (0.3f, 0.6f), 1.1f, 0.55f),
        Splinters(10, Dust, (0.14f, 0.3f), (3f, 6f)));

    /// <summary>Thorns break out of the ground.</summary>
    [Template("effect_slam_thorns")]
    private static void BuildThorns(GameObject effect) => Show(
        effect,
        Wave(Violet, 3f, 0.35f, 0.04f),
        new Emitter(Figure.Spike)
        {
            Count = 44,
            Colors = [Danger, 0x8E1F2F, 0x3B2562],
            PicksColor = true,
            Size = (0.22f, 0.42f),
            Angle = (-18f, 18f),
            Flight = Flight.Ground,
            Radius = (0.3f, DrawnRadius),
            Life = (0.4f, 0.6f),
            Growth = Popping,
            FadeOut = 0f,
        });
}
