/*
 * Shows heavy blows on the ground and fits them to the area that they strike. ShowSlam spawns one
 * of the slam templates at the circle's origin and scales it; the Template methods build what is
 * spawned, all three on top of Crater. They draw for a radius of DrawnRadius, and the scale does
 * the rest.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>A heavy blow on the ground, seen also when it hits nobody: who has dodged is to know what he was spared.</summary>
internal static class SlamEffects
{
    /// <summary>
    /// The radius for which the templates are drawn at scale 1. Only Crater's wave is reckoned from
    /// it (2.3 * 1.5 = 3.45); the thorns, dust and scorch have fixed numbers, so a change here
    /// means redrawing them too.
    /// </summary>
    private const float DrawnRadius = 1.5f;

    /// <summary>
    /// A circle of radius 3 gives a scale of 3 / 1.5 = 2, one of 0.75 gives 0.5. If the spawn
    /// yields no object, the scaling is skipped. Any effect passed here must be drawn for
    /// DrawnRadius.
    /// </summary>
    public static void ShowSlam(Physics2D.CircleShape area, string effect = "effect_slam") =>
        GameSystem.Instance.EffectService.SpawnWithHolder(effect, area.Origin.XOY())
            .GetResult()?.Transform.LocalScale = new Vector3(area.Radius / DrawnRadius);

    /// <summary>The ground cracks, and throws up a wall of dust and stones.</summary>
    [Template("effect_slam")]
    private static void BuildSlam(GameObject effect) => Show(
        effect,
        [
            .. Crater(2.7f),
            Glow(0xFF5A3A, 3f, 0.22f, 1f) with { Offset = new Vector3(0f, 0.3f, 0f) },
            new Emitter(Figure.Ball)
            {
                Count = 14,
                Colors = [0xA39B82, 0x77705E],
                Opacity = 0.85f,
                Size = (0.3f, 0.85f),
                Offset = new Vector3(0f, 0.15f, 0f),
                Flight = Flight.Ground,
                Radius = (0.7f, 1.2f),
                Speed = (2f, 5f),
                Drag = 6f,
                Gravity = -1.5f,
                Life = (0.35f, 0.6f),
                Growth = Popping,
                IsEven = true,
                IsShaded = true,
                FadeOut = 0.2f,
            },
            Splinters(12, [Ash, 0x5E5058, 0xA39B82], (0.18f, 0.4f), (4f, 7f)) with { Radius = (0.2f, 1f), Cone = 35f },
        ]);

    /// <summary>Thorns break out of the ground, from the middle outwards.</summary>
    [Template("effect_slam_thorns")]
    private static void BuildThorns(GameObject effect) =>
        Show(effect, [.. Crater(2.4f), Thorns(7, 0.55f, 0f), Thorns(12, 0.95f, 0.04f), Thorns(18, 1.35f, 0.08f)]);

    /// <summary>Where one of many heavy shots strikes.</summary>
    [Template("effect_slam_shell")]
    private static void BuildShellHit(GameObject effect) => Show(
        effect,
        [
            .. Crater(2.2f),
            Burst(Figure.Ball, 6, [0xFFD0D0, 0xFF6A4A, Danger, 0x571A33], (0.8f, 1.3f), (1f, 2.5f), 0.35f) with { Offset = BlastMiddle },
            Splinters(5, [Ash], (0.25f, 0.45f), (7f, 11f)) with { Gravity = 24f },
        ]);

    /// <summary>
    /// The scorch takes its width from the caller, but the wave doesn't: it marks the same reach
    /// under every kind of slam.
    /// </summary>
    private static Emitter[] Crater(float wide) =>
    [
        Flash(Red, 2.6f, 0.25f),
        new Emitter(Figure.Scorch) { Colors = [0x24080E], Size = wide, Opacity = 0.55f, Life = 1.3f, FadeOut = 0.6f, IsFlat = true },
        Wave(Danger, 2.3f * DrawnRadius, 0.3f, 0.05f) with { IsLight = false },
    ];

    /// <summary>
    /// One ring of thorns. The count grows with the radius to keep them equally dense: 7 at 0.55
    /// and 12 at 0.95 both stand about 0.5 apart. The widest ring reaches 1.35 + 0.12 = 1.47, just
    /// inside DrawnRadius. Growth shoots up to 1.15, settles at 1 and ends at 0, so no FadeOut is
    /// needed.
    /// </summary>
    private static Emitter Thorns(int count, float radius, float delay) => new(Figure.Spike)
    {
        Count = count,
        Colors = [Danger, 0xB0303A, 0x571A33],
        PicksColor = true,
        Size = (0.36f, 0.58f),
        Edge = EdgeWidth,
        Angle = (-16f, 16f),
        Flight = Flight.Ground,
        Radius = (radius - 0.12f, radius + 0.12f),
        IsEven = true,
        Delay = delay,
        Life = (0.55f, 0.7f),
        Growth = new Curve((0f, 0.2f), (0.1f, 1.15f), (0.2f, 1f), (0.7f, 1f), (1f, 0f)),
        FadeOut = 0f,
    };
}
