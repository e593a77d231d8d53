namespace Quarnel;

/// <summary>The actor has taken up or laid down a weapon.</summary>
public record ActorEventChangeWeapon(int ActorId) : ActorEventParam(ActorId);
