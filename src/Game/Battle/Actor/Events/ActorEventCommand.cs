namespace Quarnel;

/// <summary>The actor carries out an order.</summary>
public record ActorEventCommand(int ActorId, BaseActorCommand Command) : ActorEventParam(ActorId);
