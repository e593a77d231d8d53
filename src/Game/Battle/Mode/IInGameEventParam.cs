namespace Quarnel;

/// <summary>What the battle's bus carries about a single thing.</summary>
public interface IInGameEventParam;

/// <summary>An actor has begun its life.</summary>
public record InGameEventActorSpawn(int ActorId) : IInGameEventParam;

/// <summary>An actor is being destroyed; it can still be found.</summary>
public record InGameEventActorDestroy(int ActorId) : IInGameEventParam;

/// <summary>A dead actor wants to be destroyed.</summary>
public record InGameEventRequestActorDestroy(int ActorId) : IInGameEventParam;
