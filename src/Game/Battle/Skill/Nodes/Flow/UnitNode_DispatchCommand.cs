namespace Quarnel;

/// <summary>Drops what the actor does and lets an order take effect.</summary>
public sealed class UnitNode_DispatchCommand : UnitNode_Base
{
    public required SharedDispatchCommand DispatchCommand { get; init; }

    protected override NodeStatus OnUpdate()
    {
        Actor.CancelSkills();
        if (DispatchCommand.Value is not { Command: var command })
            return NodeStatus.Success;

        // A blow may have come in between, and no branch would hear of it any more.
        if (command.CanSendCommand(Actor))
            command.SendCommand(Actor);
        else
            command.Refuse(Actor);
        return NodeStatus.Success;
    }
}
