/*
 * Adds an answer to the common barrier: when a living attacker hits it while it is raised, a roll
 * against the skill's chance decides whether he takes damage and, if he is a unit, is knocked
 * back.
 */
namespace InGame.Actor;

/// <summary>May answer a blow, and throws off who dealt it.</summary>
[Template]
public class RepulsiveBarrier : MiningMachineBarrier
{
    protected override void Build() => BuildBody("repulsivebarrier", 0x59D7FF, 0xDFF7FF);

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        // Comes before the return, so that unanswered blows make the dome flare too.
        base.OnMyActorEvent(param, args);
        if (param is not ActorEventBeHit { Info.Attacker: { IsDie: false } attacker } || !IsRaised
            || Skill.EffectValues is not [var chance, var damagePercent, var force, ..] || !Utility.IsPassProbability(chance))
        {
            return;
        }

        GameSystem.EffectService.Show("effect_repulsivebarrier_counter", attacker.MiddlePosition);
        Attack(Info.MaxHp * damagePercent / 100f, ActorHelper.EmptyDamageFrom.Nameless, attacker);
        if (attacker.TryGetActor<Unit>(out var unit))
            ActorHelper.Behaviour.KnockBack(unit, Position, force, Id);
    }
}
