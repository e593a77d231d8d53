namespace Quarnel;

/// <summary>Tells how far the squad has got with taking this object.</summary>
public sealed class UnitNode_SetSharedCaptureState : UnitNode_Base<CaptureObject>
{
    public required SharedCaptureState CaptureState { get; init; }

    protected override NodeStatus OnUpdate()
    {
        CaptureState.Value = Actor.ActorSystems.CaptureSystem.CurrentState;
        return NodeStatus.Success;
    }
}
