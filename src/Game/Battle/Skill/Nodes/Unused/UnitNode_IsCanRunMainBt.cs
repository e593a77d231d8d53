namespace Quarnel;

/// <summary>Whether it decides for itself, and not a script for it.</summary>
public sealed class UnitNode_IsCanRunMainBt : UnitNode_Base
{
    protected override NodeStatus OnUpdate() => SuccessIf(!Actor.IsLockMainBt);
}
