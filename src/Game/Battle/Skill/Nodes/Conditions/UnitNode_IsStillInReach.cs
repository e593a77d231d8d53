namespace Quarnel;

/// <summary>
/// Whether a blow that began within reach can land on the target: on who has only shifted meanwhile, not on who has dashed away.
/// </summary>
public sealed class UnitNode_IsStillInReach : UnitNode_Base
{
    private const float Allowance = 0.5f;

    protected override NodeStatus OnUpdate() => SuccessIf(
        Actor.Target.GetActor() is { } target
        && Actor.Position.GroundDistance(target.Position) - target.SizeRadius <= ActorHelper.GetInfo.GetReach(Actor, Skill) + Allowance);
}
