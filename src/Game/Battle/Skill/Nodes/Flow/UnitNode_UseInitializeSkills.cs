namespace Quarnel;

/// <summary>Sets the skills going that begin with the actor's life, and doesn't wait for them.</summary>
public sealed class UnitNode_UseInitializeSkills : UnitNode_Base
{
    protected override NodeStatus OnUpdate()
    {
        var skills = Actor.ActorSystems.SkillSystem.GetSkillStatusList();
        for (var i = 0; i < skills.Count; i++)
        {
            if (skills[i] is not { Data.SkillType: SkillType.Initialize } skill)
                continue;
            Actor.TimeStamp.SetCurrentTimeStamp(skill.Data.Id); // its waits measure from here
            ActorHelper.Action.RunSkill(skill);
        }
        return NodeStatus.Success;
    }
}
