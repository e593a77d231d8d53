namespace Quarnel;

/// <summary>A pet's place in the line that all of them form before their owner. Fails without an owner.</summary>
public sealed class UnitNode_SetSharedPetPosition : UnitNode_Base
{
    public required SharedVector3 Position { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (Actor.ActorSystems.FamilySystem.GetParent() is not { } owner)
            return NodeStatus.Failure;
        var pets = owner.ActorSystems.FamilySystem.GetChildren();
        var aside = Vector3.UnitZ * (pets.IndexOf(Actor) - ((pets.Count - 1) / 2f));
        Position.Value = owner.Position + ActorHelper.GetInfo.GetActorDirection(owner, ActorDirection.Front) + aside;
        return NodeStatus.Success;
    }
}
