namespace Quarnel;

/// <summary>The actor was pushed or pulled.</summary>
public record ActorEventBePushed(int ActorId, int PusherId, float Force, float Duration, PushType PushType) : ActorEventParam(ActorId);
