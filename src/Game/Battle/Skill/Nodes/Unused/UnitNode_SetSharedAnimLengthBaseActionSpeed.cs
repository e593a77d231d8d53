namespace Quarnel;

/// <summary>How long a stretch of a clip takes at a speed.</summary>
public sealed class UnitNode_SetSharedAnimLengthBaseActionSpeed : UnitNode_Base
{
    public required SharedFloat WaitTime { get; init; }

    public required SharedFloat AnimationSpeed { get; init; }

    public required SharedFloat Result { get; init; }

    protected override NodeStatus OnUpdate()
    {
        Result.Value = WaitTime.Value / AnimationSpeed.Value;
        return NodeStatus.Success;
    }
}
