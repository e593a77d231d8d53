namespace Quarnel;

/// <summary>The actor has pushed or pulled somebody.</summary>
public record ActorEventPush(int ActorId, int TargetId, float Force, float Duration, PushType PushType) : ActorEventParam(ActorId);
