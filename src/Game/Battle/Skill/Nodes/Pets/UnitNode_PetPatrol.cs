/*
 * Looks up the pet's owner on each update, weighs distance, time and prey in ShouldPatrol, and on
 * success writes a spot from the owner's PetSystem to Destination. NextPatrolTime carries the plan
 * between updates and is drawn anew after each success. The node itself moves nobody.
 */
namespace Quarnel;

/// <summary>Succeeds with a spot near its owner when a pet should go there: it has strayed, or has stood about for a while.</summary>
public sealed class UnitNode_PetPatrol : UnitNode_Base
{
    public required SharedFloat MinPatrolInterval { get; init; }

    public required SharedFloat MaxPatrolInterval { get; init; }

    /// <summary>In game time.</summary>
    public SharedFloat NextPatrolTime { get; init; } = 0f;

    /// <summary>Gets the spot.</summary>
    public required SharedVector3 Destination { get; init; }

    protected override void OnAwake()
    {
        base.OnAwake();
        PlanNextPatrol();
    }

    protected override NodeStatus OnUpdate()
    {
        if (Actor.ActorSystems.FamilySystem.GetParent() is not { } owner || !ShouldPatrol(owner))
            return NodeStatus.Failure;
        Destination.Value = owner.ActorSystems.PetSystem.GetPetNearestPosition(Actor, owner.Position);
        PlanNextPatrol();
        return NodeStatus.Success;
    }

    private bool ShouldPatrol(IActionActor owner)
    {
        var distance = Actor.Position.GroundDistance(owner.Position);
        // Beyond the owner's search range the pet goes even with prey in reach.
        if (distance > owner.Info.SearchRange)
            return true;
        // A time that is due stays due while the owner walks, so the pet may set off once he
        // stops.
        var isRestless = NextPatrolTime.Value <= Time.Now && owner.State.CurrentState != ActorStateType.Move;
        return (distance > PetSystem.PatrolRange || isRestless) && !HasPrey();
    }

    private bool HasPrey()
    {
        foreach (var skill in Actor.ActorSystems.SkillSystem.AutoSkillList)
        {
            // A skill still waiting between two uses doesn't count, so an enemy nearby needn't
            // hold the pet.
            if (skill.CanUseSkill() && skill.RemainNextWaitTime <= 0f
                && ActorHelper.SkillTargetSearch.SearchTarget(skill, skill.ATKRange, Actor, Actor.Position) != null)
                return true;
        }
        return false;
    }

    /// <summary>
    /// With 2 and 5 at time 10, the next falls between 12 and 15.
    /// </summary>
    private void PlanNextPatrol() => NextPatrolTime.Value = (float)Time.Now + Dice.Range(MinPatrolInterval.Value, MaxPatrolInterval.Value);
}
