namespace Quarnel;

/// <summary>The actor has got a pet.</summary>
public record ActorEventSpawnPet(int ActorId, int PetId, int PetDataId) : ActorEventParam(ActorId);
