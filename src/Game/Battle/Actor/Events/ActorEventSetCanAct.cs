namespace Quarnel;

/// <summary>An actor can act again, or no longer.</summary>
public record ActorEventSetCanAct(int ActorId, bool CanAct) : ActorEventParam(ActorId);
