namespace Quarnel;

/// <summary>Gives the actor a pet, from now on.</summary>
public sealed class UnitNode_RegistPet : UnitNode_Base
{
    /// <summary>Its row of <c>Table.Actors</c>.</summary>
    public required SharedInt PetId { get; init; }

    protected override NodeStatus OnUpdate()
    {
        Actor.ActorSystems.PetSystem.AddPet(PetId.Value);
        return NodeStatus.Success;
    }
}
