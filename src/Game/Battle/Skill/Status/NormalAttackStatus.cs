namespace Quarnel;

/// <summary>A plain attack.</summary>
public class NormalAttackStatus(string key, IActionActor actor, Table.UnitSkills row, int level)
    : SkillStatus<BaseSkillData>(key, actor, new BaseSkillData(row), level)
{
    /// <summary>What each use adds to the gauges of the actor's automatic skills.</summary>
    public int AutoSkillGauge { get; set; } = 1;
}
