namespace Quarnel;

/// <summary>Notes in the actor that something happens now.</summary>
public sealed class UnitNode_SetCurrentTimeStamp : UnitNode_Base
{
    public required SharedString TimeStampKey { get; init; }

    protected override NodeStatus OnUpdate()
    {
        Actor.TimeStamp.SetCurrentTimeStamp(TimeStampKey.Value!);
        return NodeStatus.Success;
    }
}
