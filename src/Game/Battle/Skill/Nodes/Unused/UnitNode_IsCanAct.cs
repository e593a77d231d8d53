namespace Quarnel;

/// <summary>Whether it is neither dead nor held, as by a stun.</summary>
public sealed class UnitNode_IsCanAct : UnitNode_Base
{
    protected override NodeStatus OnUpdate() => SuccessIf(Actor.CanAct);
}
