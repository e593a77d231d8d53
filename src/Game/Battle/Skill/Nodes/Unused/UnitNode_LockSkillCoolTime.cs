namespace Quarnel;

/// <summary>Halts the cool-downs of all the actor's skills of one type, or lets them go on.</summary>
public sealed class UnitNode_LockSkillCoolTime : UnitNode_Base
{
    public required SharedBool IsLock { get; init; }

    public required SkillType SkillType { get; init; }

    protected override NodeStatus OnUpdate()
    {
        foreach (var skill in Actor.ActorSystems.SkillSystem.GetSkillStatusList(SkillType))
            skill.IsLockCoolTime = IsLock.Value;
        return NodeStatus.Success;
    }
}
