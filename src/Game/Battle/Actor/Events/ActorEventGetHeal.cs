namespace Quarnel;

/// <summary>An actor was healed.</summary>
public record ActorEventGetHeal(int ActorId, float HealAmount) : ActorEventParam(ActorId);
