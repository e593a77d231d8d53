namespace Quarnel;

/// <summary>An ordered skill begins or is cancelled.</summary>
public record ActorEventCommandSkill(int ActorId, UserSkillCommandData CommandData, ActorCommandSkillState State)
    : ActorEventParam(ActorId);
