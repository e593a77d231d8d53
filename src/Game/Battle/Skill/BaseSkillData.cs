namespace Quarnel;

/// <summary>What the tables say of a skill.</summary>
public partial class BaseSkillData(Table.UnitSkills row)
{
    public string Id => row.Id;

    public SkillType SkillType => row.SkillType;
}
