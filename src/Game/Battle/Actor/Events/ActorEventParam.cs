namespace Quarnel;

/// <summary>Something that happened to an actor, or that it did.</summary>
/// <param name="ActorId">The actor it is about.</param>
public abstract record ActorEventParam(int ActorId);
