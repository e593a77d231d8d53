namespace Quarnel;

/// <summary>The actor begins a skill.</summary>
public record ActorEventStartSkill(int ActorId, string SkillId, Target Target) : ActorEventParam(ActorId)
{
    public SkillType SkillType { get; } = Table.UnitSkills.ItemMap[SkillId].SkillType;
}
