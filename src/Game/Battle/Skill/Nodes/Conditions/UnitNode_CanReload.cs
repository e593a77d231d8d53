namespace Quarnel;

/// <summary>Whether the magazine is empty. An automatic skill that is ready and has somebody in reach comes first.</summary>
public sealed class UnitNode_CanReload : UnitNode_Base
{
    protected override NodeStatus OnUpdate() => SuccessIf(Actor.Info.MaxATKCount >= 1 && Actor.Info.ATKCount <= 0 && !IsAutoSkillReady());

    private bool IsAutoSkillReady()
    {
        var skills = Actor.ActorSystems.SkillSystem.AutoSkillList; // not those that wait for an order, as a drone's do
        for (var i = 0; i < skills.Count; i++)
        {
            if (skills[i] is AutoSkillStatus skill && skill.CanUseSkill()
                && ActorHelper.SkillTargetSearch.SearchTarget(skill, skill.ATKRange, Actor, Actor.Position) != null)
                return true;
        }
        return false;
    }
}
