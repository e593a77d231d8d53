/*
 * The common course of automatic skill use: OnUpdate checks the time, then CanUseSkill, then asks
 * the subclass for a target, and passes the command to the unit's CommandSystem. Subclasses narrow
 * CanUseSkill and supply TryGetSkillCommandData.
 */
namespace InGame.Actor.System;

/// <summary>Decides when and at whom one action skill is fired.</summary>
public abstract class ActionSkillAutoController(Unit actor, ActionSkillStatus actionSkill) : GameSystemClass
{
    private const float SecondsBetweenShots = 1f;

    /// <summary>
    /// Starts at 0, so a new controller may fire on its first update.
    /// </summary>
    private double _nextSearchTime;

    public ActionSkillStatus ActionSkill { get; } = actionSkill;

    public Unit Actor { get; } = actor;

    protected ActionActorContainer ActionActorContainer => GameSystem.ActionActorContainer;

    protected bool HasEnemy => ActionActorContainer.HasEnemy(Actor.Info.Team);

    public virtual void OnUpdate()
    {
        // The checks run from left to right, so the search for targets comes last. When one fails
        // no pause is set, and the next update tries again.
        if (_nextSearchTime > Time.Now || !CanUseSkill() || !TryGetSkillCommandData(out var commandData))
            return;
        RunSkill(commandData);
        _nextSearchTime = Time.Now + SecondsBetweenShots;
    }

    /// <summary>The player's orders come first.</summary>
    protected virtual bool CanUseSkill() => ActionSkill.CanUseSkill() && Actor.ActorSystems.CommandSystem.IsFree;

    protected virtual void RunSkill(UserSkillCommandData commandData) =>
        Actor.ActorSystems.CommandSystem.ReserveCommand(new SkillCommand(commandData));

    /// <summary>False while there is nobody worth it.</summary>
    protected abstract bool TryGetSkillCommandData(out UserSkillCommandData commandData);
}
