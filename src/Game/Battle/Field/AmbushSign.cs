using static Quarnel.EffectKit;

namespace InGame;

/// <summary>Arrows at the left edge, where an enemy is about to come in behind the squad.</summary>
public static class AmbushSign
{
    public const string EffectName = "effect_ambush";

    private const float Inset = 0.3f;
    private const float Seconds = 3.6f;
    private const float Beat = 0.6f;

    public static bool ShowIfBehind(Vector3 place)
    {
        var game = GameSystem.Instance;
        var edge = game.InGameModeBase?.Map?.ClampPositionToFightArea(place, Inset) ?? place;
        if (edge.X <= place.X + Inset)
            return false;
        if (game.EffectService.SpawnedEffects.GetValueOrDefault(EffectName) is not { Count: > 0 })
            BattleSound.Play("warning");
        game.EffectService.Show(EffectName, edge);
        return true;
    }

    [Template(EffectName)]
    private static void Build(GameObject effect) => Show(
        effect,
        Glow(Danger, 3.4f, Beat, 1f) with { Every = Beat, Duration = Seconds, IsFlat = true },
        Arrow(0),
        Arrow(1),
        Arrow(2));

    /// <summary>They light up one after the other, the way he will come.</summary>
    private static Emitter Arrow(int number) => new Emitter(Figure.Chevron)
    {
        Colors = [Danger],
        Size = 0.62f,
        Offset = new Vector3(0.42f * number, 0.3f, 0f),
        Delay = 0.1f * number,
        Every = Beat,
        Duration = Seconds,
        Life = Beat,
        Growth = Stamping,
        FadeOut = 0.15f,
    }.AsSign();
}
