namespace Quarnel;

/// <summary>Looks for a target as the skill <c>SkillId</c> does. Finding none, it leaves the actor without one and fails.</summary>
public sealed class UnitNode_SetTargetOfCurrentSkill : UnitNode_Base
{
    public required SharedFloat SearchRange { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (!TryGetSkill(out var skill))
            return NodeStatus.Failure;
        var found = ActorHelper.SkillTargetSearch.SearchTarget(skill, SearchRange.Value, Actor, Actor.Transform.Position);
        Actor.Target = found?.Self ?? Target.Empty;
        return SuccessIf(found != null);
    }
}
