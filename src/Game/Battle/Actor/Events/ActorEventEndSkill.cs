/*
 * Reports a skill's end together with the skill's type, taken from its table row.
 */
namespace Quarnel;

/// <summary>A skill is over.</summary>
public record ActorEventEndSkill(int ActorId, string SkillId) : ActorEventParam(ActorId)
{
    public SkillType SkillType { get; } = Table.UnitSkills.ItemMap[SkillId].SkillType;
}
