/*
 * Adds an optional slow to an area that deals damage in ticks. OnCreate makes a second effect for
 * the nerve gas, so it has to run before OnBeforeInit, which looks up the attacker's values and
 * shows or hides that effect. OnAction then uses the stored values on the targets it is given.
 */
namespace InGame.AOE;

public record AoeToxicAdditives : BaseAoeTickDamageInfo;

/// <summary>The poison that a grenade leaves. As nerve gas it slows, too.</summary>
public sealed class AOE_ToxicAdditives : AOE_TickDamage
{
    private const float SlowSeconds = 1f;

    private GameObject _goNerveGas = null!;
    private IReadOnlyList<float>? _nerveGasEffectValues;

    public AoeToxicAdditives? Info => _info as AoeToxicAdditives;

    [Template("aoe_toxicadditives")]
    private static void Build(GameObject area) => area.Add(new AOE_ToxicAdditives { Look = "effect_area_toxicadditives" });

    protected override void OnCreate()
    {
        base.OnCreate();
        _goNerveGas = AddInnerEffect("effect_area_nervegas").Object;
    }

    protected override void OnBeforeInit(ref BaseAoeTickDamageInfo info)
    {
        _nerveGasEffectValues = GameSystem.ActionActorContainer.Get(info.AttackerId).FindValues(SquadModuleType.NerveGas);
        _goNerveGas.SetActive(_nerveGasEffectValues != null);
    }

    protected override void OnAfterInit() => BattleSound.Play("rifleman_toxicadditives_spawn");

    protected override void OnAction(bool hasTarget, Physics2D.IShape shape, List<IActionActor> targets)
    {
        // The pattern fails for null as well as for an empty list; of the values, only the first
        // is used, as the percent.
        if (_nerveGasEffectValues is not [var percent, ..])
            return;
        var slow = BuffInfoFactory.Slow(percent, SlowSeconds) with { CanOverlapStatValue = false };
        foreach (var target in targets)
            target.ActorSystems.BuffSystem.AddBuff(_info.AttackerId, slow, 0);
    }
}
