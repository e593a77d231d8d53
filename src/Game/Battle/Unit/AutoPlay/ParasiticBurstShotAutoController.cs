/*
 * Aims at whatever CollectEnemies leaves within 60% of the skill's range, 6 at a range of 10; with
 * nobody left it returns false and no command is made.
 */
namespace InGame.Actor.System;

/// <summary>Shoots at every enemy that is near enough.</summary>
public class ParasiticBurstShotAutoController(Unit actor, ActionSkillStatus actionSkill) : TargetingActionSkillAutoController(actor,
    actionSkill)
{
    private const float ShareOfRange = 0.6f;

    protected override bool TryGetTargets(Candidates targetActors)
    {
        CollectEnemies(targetActors, ShareOfRange * ActionSkill.ATKRange);
        return targetActors.Count > 0;
    }
}
