namespace Quarnel;

/// <summary>An order to move that was given in the middle of the fight begins the unit's rest anew.</summary>
public sealed class UnitNode_MoveCoolTime : UnitNode_Base<Unit>
{
    public required SharedMoveCommand Command { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (Command.Value is { IsModePlay: true })
            Actor.Info.MoveCoolTime = 0f;
        return NodeStatus.Success;
    }
}
