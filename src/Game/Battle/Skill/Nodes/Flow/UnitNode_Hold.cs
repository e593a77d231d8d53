namespace Quarnel;

/// <summary>Does nothing, for as long as it is let.</summary>
public sealed class UnitNode_Hold : ActionNode
{
    protected override NodeStatus OnUpdate() => NodeStatus.Running;
}
