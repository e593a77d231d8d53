namespace Quarnel;

/// <summary>Whether the actor has come to a place.</summary>
public sealed class UnitNode_IsApproachPoint : UnitNode_Base
{
    private const float NearEnough = 0.1f;

    public required SharedVector3 TargetPoint { get; init; }

    protected override NodeStatus OnUpdate() => SuccessIf(Vector3.Distance(Actor.Position, TargetPoint.Value) < NearEnough);
}
