/*
 * Reports that a skill takes effect, on which target and of which type.
 */
namespace Quarnel;

/// <summary>A skill takes effect.</summary>
public record ActorEventRunSkill(int ActorId, string SkillId, Target Target) : ActorEventParam(ActorId)
{
    /// <summary>
    /// Looked up once at construction, so a "with" copy that changes SkillId keeps the old type.
    /// </summary>
    public SkillType SkillType { get; } = Table.UnitSkills.ItemMap[SkillId].SkillType;
}
