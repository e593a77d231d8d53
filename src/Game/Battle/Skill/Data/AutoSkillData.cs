namespace Quarnel;

/// <summary>A skill that fires by itself when its gauge is full.</summary>
public record AutoSkillData(Table.UnitSkills TableData) : BaseSkillData(TableData)
{
    /// <summary>Whose attacks fill the gauge.</summary>
    public AutoSkillChargeCondition AutoSkillChargeCondition => TableData.AutoSkillChargeCondition;

    public float AutoSkillGauge => TableData.AutoSkillGauge;
}
