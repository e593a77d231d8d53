namespace InGame.AOE;

/// <summary>Deals the damage that a mutant has countered once more, spread over its seconds.</summary>
public sealed class AOE_TornadoOfRageness : AOE_TickDamage
{
    private const string _hitEffectName = "effect_hit_1";

    [Template("aoe_tornadoofrageness")]
    private static void Build(GameObject area) => area.Add(new AOE_TornadoOfRageness { Look = "effect_area_tornadoofrageness" });

    protected override void OnDoDamage(IActionActor target) =>
        GameSystem.EffectService.SpawnWithHolder(_hitEffectName, target, ViewLocation.Middle);
}
