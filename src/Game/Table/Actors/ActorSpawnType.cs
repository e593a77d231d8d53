namespace Quarnel;

/// <summary>How an actor gets into the battle.</summary>
public enum ActorSpawnType { Normal, Field, Air }
