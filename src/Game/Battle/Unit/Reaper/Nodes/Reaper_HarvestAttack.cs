/*
 * Strikes once and then rolls for bleeding; Failure can therefore also mean that the blow landed
 * but drew no blood.
 */
namespace Quarnel;

/// <summary>Strikes the target. Succeeds only when it bleeds of that.</summary>
public sealed class Reaper_HarvestAttack : UnitNode_Base<Reaper>
{
    protected override NodeStatus OnUpdate()
    {
        if (Actor.Target.GetActor() is not { } victim)
            return NodeStatus.Failure;
        // Kept from before the strike, so that the bleeding goes to the one who was struck.
        var (target, values) = (Actor.Target, Skill.EffectValues);
        System.EffectService.SpawnWithHolder("effect_hit_2", victim, ViewLocation.Middle);
        var hits = Actor.Attack(SkillId.Value!, target);
        BattleSound.Play("reaper_attack");
        if (hits is not [var hit, ..] || !Utility.IsPassProbability(values[1]))
            return NodeStatus.Failure;
        // Reckoned from the damage of the first hit: 300 at 20 percent gives 60.
        target.AddBuff(Actor.Id, BuffInfoFactory.Bleeding(values[3] / 100f * hit.Damage, values[2]));
        return NodeStatus.Success;
    }
}
