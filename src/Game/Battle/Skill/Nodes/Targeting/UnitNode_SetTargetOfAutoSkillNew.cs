namespace Quarnel;

/// <summary>
/// Chooses the first of the actor's own skills that is ready and has somebody to go for. Runs while the first that is ready
/// waits between two uses.
/// </summary>
public sealed class UnitNode_SetTargetOfAutoSkillNew : UnitNode_Base
{
    private const float WholeField = 999f;
    private const float RangeAllowance = 0.1f;

    /// <summary>Gets the chosen skill.</summary>
    public required SharedString CurrentSkillId { get; init; }

    public SharedSearchActorType SearchActor { get; init; } = SearchActorType.Default;

    /// <summary>How the actor stands between two uses; idle if its model has no such clip.</summary>
    public AnimationState WaitingState { get; init; } = AnimationState.Idle;

    protected override NodeStatus OnUpdate()
    {
        if (System.InGameModeBase is not { IsPlayAndPause: true })
            return NodeStatus.Failure;
        foreach (var skill in Actor.ActorSystems.SkillSystem.AutoSkillList)
        {
            if (!skill.CanUseSkill())
                continue;
            if (skill.RemainNextWaitTime > 0f)
            {
                ShowWaiting();
                return NodeStatus.Running;
            }
            var (center, range) = GetSearchArea(skill);
            if (ActorHelper.SkillTargetSearch.SearchTarget(skill, range, Actor, center) is not { } found || !CanReach(found, skill))
                continue;
            Actor.Target = found.Self;
            CurrentSkillId.Value = skill.Data.Id;
            return NodeStatus.Success;
        }
        Actor.Target = Target.Empty;
        return NodeStatus.Failure;
    }

    /// <summary>Whoever has just come into the picture would slide on, with his weapon up.</summary>
    private void ShowWaiting()
    {
        ActorHelper.Action.EndWalk(Actor);
        if (Actor.View.ActorAnimationPlayer is not { } player)
            return;
        var state = player.FindLength(WaitingState) != null ? WaitingState : AnimationState.Idle;
        if (player.AnimationState != state)
            player.SetAnimationState(state, 1f);
    }

    private (Vector3 Center, float Range) GetSearchArea(ISkillStatus skill)
    {
        switch (SearchActor.Value)
        {
            case SearchActorType.Playable when System.InGameModeBase is InGameModeRiftInfiltration { LimitMove.CanMove: true }:
                return (Actor.Position, WholeField);
            case SearchActorType.Playable when skill.Data.CanMoveInSearchRange && System.InGameModeBase is InGameModeRiftInfiltration rift:
                return (rift.GetPost(Actor), Actor.Info.SearchRange);
            case SearchActorType.Default or SearchActorType.Playable:
                return (Actor.Position, skill.Data.CanMoveInSearchRange ? Actor.Info.SearchRange : skill.ATKRange);
            case SearchActorType.Supporter:
                var owner = Actor.ActorSystems.FamilySystem.GetParent() ?? Actor;
                return (owner.Position, owner.Info.SearchRange);
            default:
                throw new NotSupportedException($"There is no search for {SearchActor.Value}");
        }
    }

    private bool CanReach(IActionActor target, ISkillStatus skill) =>
        Actor is not Unit { ActorSystems.PhysicsSystem.CanMove: false }
        || Actor.Position.GroundDistance(target.Position) - Actor.SizeRadius - target.SizeRadius - RangeAllowance <= skill.ATKRange;
}
