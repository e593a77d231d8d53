namespace Quarnel;

/// <summary>Whether the actor bears a buff of that kind.</summary>
public sealed class UnitNode_HasBuffType : UnitNode_Base
{
    public required string BuffTypeId { get; init; }

    protected override NodeStatus OnUpdate() => SuccessIf(Actor.ActorSystems.BuffSystem.HasBuffType(BuffTypeId));
}
