namespace Quarnel;

/// <summary>Drops what the actor does and lets an order take effect.</summary>
public sealed class UnitNode_DispatchCommand : UnitNode_Base
{
    public required SharedDispatchCommand DispatchCommand { get; init; }

    protected override NodeStatus OnUpdate()
    {
        Actor.CancelSkills();
        DispatchCommand.Value?.Command.SendCommand(Actor);
        return NodeStatus.Success;
    }
}
