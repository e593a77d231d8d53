namespace Quarnel;

/// <summary>The moment at which a skill counts as used: its cool-down, the gauges and whoever listens go by it.</summary>
public sealed class UnitNode_SetRunSkillState : UnitNode_Base
{
    /// <summary>Serves again while the target stays.</summary>
    private ActorEventRunSkill? _run;

    protected override NodeStatus OnUpdate()
    {
        if (!TryGetSkill(out var skill))
            return NodeStatus.Failure;
        skill.SkillState = SkillState.Run;
        if (skill is NormalAttackStatus attack && Actor is Unit unit)
            unit.IncreaseAutoSkillGauge(AutoSkillChargeCondition.NormalSkill, attack.AutoSkillGauge);
        else if (skill is AutoSkillStatus automatic)
            automatic.ResetGearGauge();
        skill.SkillUseCount++;
        skill.RestartClocks(at: Table.SkillCoolTimeResetCondition.RunSkill);
        if (_run?.ActorId != Actor.Id || _run.SkillId != skill.Data.Id || !ReferenceEquals(_run.Target, Actor.Target))
            _run = new ActorEventRunSkill(Actor.Id, skill.Data.Id, Actor.Target);
        System.ActorEvent.DispatchEvent(_run);
        return NodeStatus.Success;
    }
}
