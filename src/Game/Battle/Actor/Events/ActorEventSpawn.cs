namespace Quarnel;

/// <summary>A new life has begun, with full HP.</summary>
public record ActorEventSpawn(int ActorId) : ActorEventParam(ActorId);
