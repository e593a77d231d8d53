namespace Quarnel;

/// <summary>Whether its death has not begun.</summary>
public sealed class UnitNode_IsAllive : UnitNode_Base
{
    protected override NodeStatus OnUpdate() => SuccessIf(!Actor.IsDyingOnBt);
}
