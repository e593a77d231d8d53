/*
 * Listens to its actor's attacks and turns those that killed into a timed critical chance buff.
 */
namespace InGame;

/// <summary>Each kill makes critical hits likelier for a while.</summary>
[ModuleFor(SquadModuleType.ConcentrationDrug)]
public sealed class ConcentrationDrugRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    private float Duration => EffectValues[0];

    private float CriticalChanceStat => EffectValues[1];

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is not ActorEventAttack { HasKill: true } attack)
            return;

        // One attack can kill several: with a value of 5, two dead among its hits give a single
        // buff of 10.
        var chance = CriticalChanceStat * attack.Infos.Count(static hit => hit.IsDie);
        Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.CriticalChanceUp(chance, Duration, BuffEndConditionType.Time));
    }
}
