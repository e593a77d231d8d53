namespace Quarnel;

/// <summary>Harder for each mark on the victim, and for the first bite after the tracker has sent it. Fails without a victim.</summary>
public sealed class AttackDog_Bite : UnitNode_Base<DogUnit>
{
    private const string _markingTraceSkillId = "attackdog_markingtrace";

    protected override NodeStatus OnUpdate()
    {
        if (Actor.Target.GetActor() is not { } victim)
            return NodeStatus.Failure;

        var bonusPercent = FangTracker.CountMarks(victim) * Skill.EffectValues[0];
        var isSent = Actor.SetMarkingTrace;
        if (isSent)
        {
            Actor.SetMarkingTrace = false;
            bonusPercent += Actor.FindSkill(_markingTraceSkillId)!.EffectValues[0];
            victim.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.Stagger());
        }
        System.EffectService.SpawnWithHolder(isSent ? "effect_hit_3" : "effect_hit_2", victim.MiddlePosition);
        Actor.Attack(Skill.Damage * (1f + (bonusPercent / 100f)), new ActorHelper.SkillDamageFrom(Skill.Data.Id), victim.Self);
        return NodeStatus.Success;
    }
}
