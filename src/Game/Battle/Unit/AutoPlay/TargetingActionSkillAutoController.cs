/*
 * Turns a list of actors into a skill command with one target for each. TryGetSkillCommandData
 * rents the list, has the subclass fill it through TryGetTargets, and builds the command only if
 * that returns true. Subclasses can fill it with CollectEnemies.
 */
namespace InGame.Actor.System;

/// <summary>Aims a skill at actors.</summary>
public abstract class TargetingActionSkillAutoController(Unit actor, ActionSkillStatus actionSkill) : ActionSkillAutoController(actor,
    actionSkill)
{
    protected override bool TryGetSkillCommandData(out UserSkillCommandData commandData)
    {
        commandData = default;
        using var targetActors = Candidates.Rent();
        if (!TryGetTargets(targetActors))
            return false;
        // The targets go into a collection of their own, because the rented list is given back
        // when the method ends.
        commandData = new UserSkillCommandData
        {
            SelectedSkillKey = ActionSkill.Data.Id,
            Targets = [.. targetActors.Select(static found => new Target(found))],
        };
        return true;
    }

    /// <param name="targetActors">empty; gets those to aim at</param>
    protected abstract bool TryGetTargets(Candidates targetActors);

    protected void CollectEnemies(Candidates into, float range)
    {
        ActionActorContainer.Collect(Actor.Info.Team, isAlly: false, into);
        ActorHelper.SkillTargetSearch.InSearchRange(into, Actor.Position, range);
    }
}
