namespace Quarnel;

/// <summary>The actor was hit, or has avoided it.</summary>
public record ActorEventBeHit(int ActorId, HitInfo Info) : ActorEventParam(ActorId);
