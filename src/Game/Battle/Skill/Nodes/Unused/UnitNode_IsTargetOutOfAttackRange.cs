namespace Quarnel;

/// <summary>Whether the edge of the actor's target is beyond the reach of the skill <c>SkillId</c>. Without a skill it is.</summary>
public sealed class UnitNode_IsTargetOutOfAttackRange : UnitNode_Base
{
    protected override NodeStatus OnUpdate() => SuccessIf(
        string.IsNullOrEmpty(SkillId.Value)
        || (TryGetSkill(out var skill) && skill.ATKRange < Actor.Position.GroundDistance(Actor.Target.Position) - Actor.Target.SizeRadius));
}
