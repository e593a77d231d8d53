/*
 * Narrows the enemies in range to a single target, and gives none when the range is empty.
 */
namespace InGame.Actor.System;

/// <summary>Shoots at the enemy with the most HP.</summary>
public class HighDensityBulletAutoController(Unit actor, ActionSkillStatus actionSkill) : TargetingActionSkillAutoController(actor,
    actionSkill)
{
    protected override bool TryGetTargets(Candidates targetActors)
    {
        CollectEnemies(targetActors, ActionSkill.ATKRange);
        if (targetActors.Count == 0)
            return false;
        // Sorted by negative HP, so the greatest comes first and the rest can be cut off.
        targetActors.OrderBy(0, static (enemy, _) => -enemy.Info.Hp);
        targetActors.RemoveRange(1, targetActors.Count - 1);
        return true;
    }
}
