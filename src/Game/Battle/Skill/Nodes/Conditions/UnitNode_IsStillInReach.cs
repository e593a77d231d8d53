namespace Quarnel;

/// <summary>
/// Whether a blow that began within reach can land on the target: on who has only shifted meanwhile, not on who has dashed away.
/// </summary>
public sealed class UnitNode_IsStillInReach : UnitNode_Base
{
    /// <summary>From edge to edge: the crowd jostles whoever strikes, and he would miss even what can't move.</summary>
    private const float Allowance = 0.5f;

    protected override NodeStatus OnUpdate()
    {
        if (Actor.Target.GetActor() is not { } target)
            return NodeStatus.Failure;
        var gap = Actor.Position.GroundDistance(target.Position) - Actor.SizeRadius - target.SizeRadius;
        return SuccessIf(gap <= ActorHelper.GetInfo.GetReach(Actor, Skill) + Allowance);
    }
}
