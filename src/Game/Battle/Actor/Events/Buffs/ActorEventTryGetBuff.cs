namespace Quarnel;

/// <summary>Somebody tried to give the actor a buff.</summary>
public record ActorEventTryGetBuff(Buff Buff, bool IsSuccess) : ActorEventParam(Buff.TargetId);
