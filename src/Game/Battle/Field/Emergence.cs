using static Quarnel.EffectKit;

namespace InGame;

/// <summary>Somebody climbs out of the scenery, beside or behind the squad: he leaps over its edge instead of appearing from nothing.</summary>
public static class Emergence
{
    public const string EffectName = "effect_emerge";

    private const float LeapSeconds = 0.55f;
    private const float LeapHeight = 1.1f;

    private static readonly uint[] Spray = [0xC8DCD8, 0x8FB0B0, 0x5C7C80];

    public static void Show(IActionActor actor)
    {
        GameSystem.Instance.EffectService.Show(EffectName, actor.Position);
        actor.View.StartJumpMotion(LeapSeconds, LeapHeight);
    }

    [Template(EffectName)]
    private static void Build(GameObject effect) => EffectKit.Show(
        effect,
        Wave(0xC8DCD8, 1.8f, 0.4f, 0.12f),
        Puffs(7, Spray, (0.2f, 0.4f), 0.7f, 0.5f),
        Splinters(9, Spray, (0.08f, 0.15f), (2f, 4f)));
}
