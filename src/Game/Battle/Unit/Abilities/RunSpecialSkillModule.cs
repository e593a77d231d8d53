/*
 * On a hit, goes through the actor's skills and reserves a command for each BeHit skill that is
 * usable and finds a target in range. One hit can therefore set off several skills.
 */
namespace InGame.Actor;

/// <summary>Answers each hit with the skills that are meant for it.</summary>
public class RunSpecialSkillModule : SpecialAbilityModule
{
    protected override void OnMyActorEvent(ActorEventParam param, object[] args) => CheckAndRunSkill(param);

    private void CheckAndRunSkill(ActorEventParam param)
    {
        if (param is not ActorEventBeHit)
            return;
        var systems = Actor.ActorSystems;
        var skills = systems.SkillSystem.GetSkillStatusList();
        for (var i = 0; i < skills.Count; i++) // each hit comes by here
        {
            var skill = skills[i];
            if (skill.Data.SkillCondition != SkillCondition.BeHit || !skill.CanUseSkill()
                || ActorHelper.SkillTargetSearch.SearchTarget(skill, skill.ATKRange, Actor, Actor.Position) is not { } found)
                continue;
            var order = new UserSkillCommandData { SelectedSkillKey = skill.Data.Id, Target = new Target(found) };
            systems.CommandSystem.ReserveCommand(new SkillCommand(order));
            // Cooldown and gear gauge are reset together with the reservation, without waiting for
            // the command to run.
            skill.ResetCoolTime();
            (skill as AutoSkillStatus)?.ResetGearGauge();
        }
    }
}
