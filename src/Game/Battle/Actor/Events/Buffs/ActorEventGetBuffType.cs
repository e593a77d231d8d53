namespace Quarnel;

/// <summary>The actor has a kind of buff that it did not have.</summary>
public record ActorEventGetBuffType(string BuffTypeName, int ActorId) : ActorEventParam(ActorId);
